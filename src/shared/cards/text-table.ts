import {
  booleanAttribute,
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  input,
  signal,
  viewChild,
  afterNextRender,
} from '@angular/core';
import { FieldValue, isFigure } from './format';

/** A figure that stands out, in the colour of its tone. */
interface TablePill {
  pill: FieldValue;
  tone?: 'good' | 'bad' | 'waiting';
}

type TableCell = FieldValue | TablePill;

const isPill = (cell: TableCell): cell is TablePill =>
  typeof cell === 'object' && cell !== null && 'pill' in cell;
const textIn = (cell: TableCell) => (isPill(cell) ? cell.pill : cell) ?? '';

/**
 * A table whose columns are as wide as their content asks: texts at the left, figures at the right. Its headings
 * stay while the lines scroll. Where they cannot fit the screen, the first one stands above the others, so that no
 * figure is cut.
 */
@Component({
  selector: 'text-table',
  template: `
    <table #table>
      <thead>
        <tr>
          @for (heading of headings(); track $index) {
            <th scope="col" [class.figures]="holdsFigures()[$index]" [style.width.%]="widths()[$index]">
              {{ heading }}
            </th>
          }
        </tr>
      </thead>
      <tbody>
        @for (line of lines(); track line) {
          <tr [style.--tint]="colors()[$index]">
            @for (cell of line; track $index) {
              <td [class.figures]="holdsFigures()[$index]">
                @if (isPill(cell) && textIn(cell) !== '') {
                  <span class="pill" [style.--tone]="cell.tone && 'var(--' + cell.tone + ')'">{{
                    cell.pill
                  }}</span>
                } @else {
                  <ng-container>{{ textIn(cell) }}</ng-container>
                }
              </td>
            }
          </tr>
        }
      </tbody>
    </table>
  `,
  styleUrl: './text-table.css',
  styles: ':host { display: block }',
  host: {
    '[class.sheet]': 'sheet()',
    '[class.stacked]': 'isTooWide() && !sheet()',
    '[style.--others]': 'headings().length - 1',
    // Keys have to scroll a sheet.
    '[attr.tabindex]': 'sheet() ? 0 : null',
  },
})
export class TextTable {
  readonly headings = input.required<string[]>();
  readonly lines = input.required<TableCell[][]>();
  /** The columns' shares in percent, where their content is not to decide. */
  readonly widths = input<number[]>([]);
  /** The colour of each line, where it tells something. */
  readonly colors = input<(string | undefined)[]>([]);
  /** A report of many columns, which scrolls sideways. */
  readonly sheet = input(false, { transform: booleanAttribute });

  protected readonly isPill = isPill;
  protected readonly textIn = textIn;
  protected readonly holdsFigures = computed(() =>
    this.headings().map((_, column) => {
      const texts = this.lines()
        .map((line) => textIn(line[column]))
        .filter((text) => text !== '');
      return texts.length > 0 && texts.every(isFigure);
    }),
  );
  protected readonly isTooWide = signal(false);
  private readonly table = viewChild.required<ElementRef<HTMLElement>>('table');

  constructor() {
    const room = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    /** What its columns take side by side. */
    let width = 0;
    const watcher = new ResizeObserver(() => {
      if (!this.isTooWide()) width = this.table().nativeElement.offsetWidth;
      this.isTooWide.set(width > room.clientWidth + 1);
    });
    afterNextRender(() => [room, this.table().nativeElement].forEach((box) => watcher.observe(box)));
    inject(DestroyRef).onDestroy(() => watcher.disconnect());
  }
}
