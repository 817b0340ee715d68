import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { drawAfterFrame } from '../../core/frame-first';
import { AppIcon } from '../icons/app-icon';
import { IconName } from '../icons/icon-name';
import { FieldValue, isFigure, isMoney, words } from './format';

/** One value of a card or header: what it is, told by an icon or a label, and how much of the line it takes. */
export interface Cell {
  /** In twelfths of the line; half a line where nothing is said. A value that must not break takes what it needs. */
  width?: number;
  icon?: IconName;
  label?: string;
  text?: FieldValue;
  /** Stands out behind the text. */
  amount?: FieldValue;
  /**
   * An amount stands at the right in one piece; a text that begins with "₹" is one by itself. A card has one main
   * amount at most. A pill holds a status or a count, in the colour of its tone. A tap on a telephone number
   * dials it.
   */
  as?: 'amount' | 'main amount' | 'pill' | 'telephone';
  tone?: 'good' | 'bad' | 'waiting' | 'strong' | 'soft' | 'marked';
  italic?: boolean;
  /** Makes the cell a link at the end of its line. */
  tap?: () => void;
}

/** Cells that are not to be shown may stand as nothing. */
export type Cells = (Cell | false | null | undefined | '' | 0)[];

/** A value beside its name, on a line of its own. */
export const detailLine = (label: string | null | undefined, text: FieldValue): Cell => ({
  width: 12,
  label: label?.endsWith(':') ? label : words(label, ':'),
  text,
});

/** A line that is left out where its field is null or missing; 0 and the empty text are shown. */
export const lineIfPresent = (label: string, value: FieldValue, text = value) =>
  value != null && detailLine(label, text);

/** A line that is left out where its field is the empty text; a missing field shows the label alone. */
export const lineUnlessEmpty = (label: string, value: FieldValue) => value !== '' && detailLine(label, value);

/** How far a request has come, as a pill in its colour; nothing for a word that the app does not know. */
export function statusCell(status: string | null | undefined): Cell | undefined {
  switch (status) {
    case 'Approved':
      return { as: 'pill', icon: 'checkmark', text: status, tone: 'good' };
    case 'DisApproved':
      return { as: 'pill', icon: 'close', text: status, tone: 'bad' };
    case 'Awaiting Approval':
      return { as: 'pill', icon: 'alert-circle', text: status, tone: 'waiting' };
    default:
      return undefined;
  }
}

/** Values side by side, as cards and headers show them. */
@Component({
  selector: 'info-cells',
  imports: [AppIcon],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './info-cells.html',
  styleUrl: './info-cells.css',
  host: { '[class.with-amounts]': 'endsInAmounts()' },
})
export class InfoCells {
  readonly cells = input.required<Cells>();

  protected readonly lines = computed(() => linesOf(this.cells()));
  /** Then all that ends a line stands at the right, flush with the amounts. */
  protected readonly endsInAmounts = computed(() =>
    this.lines().some(({ cells }) => isAmount(cells[cells.length - 1])),
  );

  constructor() {
    drawAfterFrame();
  }

  /** The link alone reacts, not the card around it. */
  protected follow(event: Event, cell: Cell) {
    event.stopPropagation();
    cell.tap?.();
  }
}

const LINE = 12;
/** From here on a text reads better below its label than beside it. */
const LONG_TEXT = 60;

interface Line {
  cells: (Cell & { width: number; name: string; colon: string; isPill: boolean; classes: string[] })[];
  /** The twelfths that no cell takes. */
  rest: number;
}

function linesOf(cells: Cells): Line[] {
  const lines: Line[] = [];
  for (const cell of cells) {
    if (!cell) continue;
    const width = cell.width ?? LINE / 2;
    if (width > (lines.at(-1)?.rest ?? 0)) lines.push({ cells: [], rest: LINE });
    const line = lines[lines.length - 1];
    const isPill = cell.as === 'pill' && words(cell.text) !== '';
    const [name, colon = ''] = String(cell.label ?? '').split(/(\s+:\s*)$/);
    line.cells.push({ ...cell, width, name, colon, isPill, classes: classesOf(cell) });
    line.rest = cell.tap ? 0 : line.rest - width;
  }
  return lines.filter((line) => !line.cells.every(isBlank));
}

const isBlank = (cell: Cell) => 'text' in cell && !words(cell.label, cell.text, cell.amount).trim();
const isAmount = ({ as, text }: Cell) => (as ? as.endsWith('amount') : isMoney(text));

function classesOf(cell: Cell): string[] {
  const text = String(cell.text ?? '').trim();
  return [
    cell.tone,
    cell.italic && 'italic',
    isBlank(cell) && 'blank',
    isAmount(cell) && 'amount',
    cell.as === 'main amount' && 'main',
    cell.label && cell.width === LINE && text.length < LONG_TEXT && 'in-columns',
    // Codes, dates and numbers read wrongly in two pieces.
    (isAmount(cell) || isFigure(text) || !text.includes(' ')) && 'whole',
  ].filter((name): name is string => !!name);
}
