import { Component, input, output } from '@angular/core';
import { Cells, InfoCells } from '../cards/info-cells';
import { AppIcon } from '../icons/app-icon';

/** A row that a form has collected: a tap opens it in its editor, the cross asks to remove it. */
@Component({
  selector: 'row-card',
  imports: [AppIcon, InfoCells],
  template: `
    <button type="button" class="plain row" (click)="opened.emit()"><info-cells [cells]="cells()" /></button>
    <button type="button" class="plain cross" aria-label="Delete" (click)="removed.emit()">
      <app-icon name="close" />
    </button>
  `,
  styles: `
    :host(.card) {
      display: flex;
      align-items: start;
      margin: 0;
      padding: 0;
    }
    .row {
      flex: 1;
      min-width: 0;
      padding: 12px 0 12px 14px;
    }
    .cross {
      display: grid;
      place-items: center;
      width: 48px;
      height: 48px;
      color: var(--bad);
      font-size: 20px;
    }
  `,
  host: { class: 'card' },
})
export class RowCard {
  readonly cells = input.required<Cells>();
  readonly opened = output();
  readonly removed = output();
}
