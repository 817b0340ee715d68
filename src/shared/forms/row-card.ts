/*
 * Shows the cells of one row and reports taps on the row and on its cross as outputs; opening an
 * editor or taking the row off a list is left to the form that listens. A card created after
 * another screen has covered the form also scrolls itself into sight. It asks the surrounding
 * `FormFrame` for that, so it can't be created outside one.
 */
import { Component, DestroyRef, ElementRef, inject, input, output } from '@angular/core';
import { Cells, InfoCells } from '../cards/info-cells';
import { AppIcon } from '../icons/app-icon';
import { FormFrame } from './form-frame';

/** A row of a form: a tap opens it in its editor, where it has one, and the cross asks to remove it. */
@Component({
  selector: 'row-card',
  imports: [AppIcon, InfoCells],
  template: `
    @if (opens()) {
      <button type="button" class="plain row" (click)="opened.emit()">
        <info-cells [cells]="cells()" /><app-icon name="chevron-forward" />
      </button>
    } @else {
      <div class="row"><info-cells [cells]="cells()" /></div>
    }
    @if (mayRemove()) {
      <button type="button" class="plain cross" aria-label="Delete" (click)="removed.emit()">
        <app-icon name="close" />
      </button>
    }
  `,
  styles: `
    :host(.card) {
      display: grid;
      margin: 0;
      scroll-margin: 14px;
      padding: 0;
    }
    .row,
    .cross {
      grid-area: 1 / 1;
      position: relative;
    }
    div {
      align-self: center;
    }
    .row {
      padding: 12px 28px 12px 14px;
    }
    .row app-icon {
      position: absolute;
      inset: 0 5px 0 auto;
      height: 1em;
      margin-block: auto;
      color: var(--ion-color-primary);
      font-size: 15px;
    }
    /* The arrow stands below the cross. */
    .row:not(:last-child) {
      padding-right: 48px;
    }
    button.row:not(:last-child) {
      min-height: 76px;
    }
    .row:not(:last-child) app-icon {
      inset: 44px 17px 0 auto;
    }
    .cross {
      position: relative;
      display: grid;
      place-items: center;
      justify-self: end;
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
  readonly mayRemove = input(true);
  /**
   * False renders the row as a plain block, which emits no `opened`.
   */
  readonly opens = input(true);
  readonly opened = output();
  readonly removed = output();

  /** A row that comes back from its editor may lie below the fold: it is brought into sight. */
  constructor() {
    const card = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // The observer calls back once after `observe` and again when the size changes. On a page
    // still hidden the height is 0, so that call is passed over and the one that comes with the
    // page scrolls.
    const uncovered = new ResizeObserver(() => {
      if (!card.offsetHeight) return;
      uncovered.disconnect();
      card.scrollIntoView({ block: 'nearest' });
    });
    // Read once, at creation: cards that were there before the form was covered don't scroll.
    if (inject(FormFrame).hasBeenCovered) uncovered.observe(card);
    inject(DestroyRef).onDestroy(() => uncovered.disconnect());
  }
}
