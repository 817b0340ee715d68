import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { AppIcon } from '../icons/app-icon';
import { IconName } from '../icons/icon-name';

/** One value of a card or header: what it is, told by an icon or a label, and how much of the line it takes. */
export interface Cell {
  /** In twelfths of the line; half a line where nothing is said. */
  width?: number;
  icon?: IconName;
  label?: string;
  text?: string | number | null;
  /** Stands out behind the text. */
  amount?: string | number | null;
  tone?: 'good' | 'bad' | 'waiting' | 'strong' | 'soft' | 'marked';
  italic?: boolean;
  /** Makes the cell a link at the end of its line. */
  tap?: () => void;
}

/** Cells that are not to be shown may stand as nothing. */
export type Cells = (Cell | false | null | undefined | '' | 0)[];

/** A value behind its name, on a line of its own. */
export const detailLine = (label: string, text: Cell['text']): Cell => ({
  width: 12,
  label: label.endsWith(':') ? label : `${label} :`,
  text,
});

/** How far a request has come, in its colour; nothing for a word that the app does not know. */
export function statusCell(status: string | null | undefined): Cell | undefined {
  switch (status) {
    case 'Approved':
      return { icon: 'checkmark', text: status, tone: 'good' };
    case 'DisApproved':
      return { icon: 'close', text: status, tone: 'bad' };
    case 'Awaiting Approval':
      return { icon: 'alert-circle', text: status, tone: 'waiting' };
    default:
      return undefined;
  }
}

/** Values side by side, as cards and headers show them. */
@Component({
  selector: 'info-cells',
  imports: [AppIcon],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (cell of shown(); track $index) {
      @if (cell.tap) {
        <button
          class="plain link"
          [style.--width]="cell.width"
          (click)="follow($event, cell)"
          (keydown.enter)="$event.stopPropagation()"
        >
          {{ cell.text }}
        </button>
      } @else {
        <div
          class="cell"
          [class]="cell.tone"
          [class.italic]="cell.italic"
          [class.number]="isNumber(cell.text)"
          [style.--width]="cell.width"
        >
          @if (cell.icon) {
            <app-icon [name]="cell.icon" />
          }
          <span>
            @if (cell.label) {
              <b>{{ cell.label }}</b>
            }
            {{ cell.text }}
            @if (cell.amount !== undefined) {
              <b>{{ cell.amount }}</b>
            }
          </span>
        </div>
      }
    }
  `,
  styleUrl: './info-cells.css',
})
export class InfoCells {
  readonly cells = input.required<Cells>();

  protected readonly shown = computed(() => this.cells().filter((cell): cell is Cell => !!cell));

  /** Numbers and amounts, which read wrongly in two pieces. */
  protected readonly isNumber = (text: Cell['text']) => /^[₹ \d.,-]+$/.test(String(text));

  /** The link alone reacts, not the card around it. */
  protected follow(event: Event, cell: Cell) {
    event.stopPropagation();
    cell.tap?.();
  }
}
