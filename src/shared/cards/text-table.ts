import { Component, input } from '@angular/core';

/** A table of texts with columns of equal width; its headings stay while the lines scroll. */
@Component({
  selector: 'text-table',
  template: `
    <table>
      <thead>
        <tr>
          @for (heading of headings(); track $index) {
            <th>{{ heading }}</th>
          }
        </tr>
      </thead>
      <tbody>
        @for (line of lines(); track line) {
          <tr>
            @for (cell of line; track $index) {
              <td>{{ cell }}</td>
            }
          </tr>
        }
      </tbody>
    </table>
  `,
  styleUrl: './text-table.css',
})
export class TextTable {
  readonly headings = input.required<string[]>();
  readonly lines = input.required<unknown[][]>();
}
