/*
 * Draws a card with a heading and a date in a band on top and a block of cells below it. All of it
 * comes from the inputs, and the card keeps no state of its own.
 */
import { Component, computed, input } from '@angular/core';
import { dateText } from '../../shared/cards/format';
import { Cells, InfoCells } from '../../shared/cards/info-cells';

/** The lines of a meeting, an agenda or a task under their heading and their date. */
@Component({
  selector: 'headed-card',
  imports: [InfoCells],
  template: `
    <div class="head">
      <h2>{{ heading() }}</h2>
      <strong>{{ day() }}</strong>
    </div>
    <info-cells [cells]="cells()" />
  `,
  styles: `
    :host {
      display: block;
    }
    .head {
      display: flex;
      align-items: baseline;
      justify-content: space-between;
      margin: -12px -14px 10px;
      padding: 12px 14px;
      border-radius: 11px 11px 0 0;
      background: var(--band);
    }
    h2 {
      margin: 0;
      font-size: 15px;
      font-weight: 600;
    }
    strong {
      font-size: 18px;
    }
  `,
  host: { class: 'card' },
})
export class HeadedCard {
  readonly heading = input.required<string>();
  /**
   * May be left out, unlike the heading and the cells; dateText then gets undefined to format.
   */
  readonly date = input<string | null>();
  readonly cells = input.required<Cells>();

  /**
   * Worked out again only when the date changes, not on every rendering.
   */
  protected readonly day = computed(() => dateText(this.date(), 'dd MMM yy'));
}
