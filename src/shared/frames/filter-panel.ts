import { afterNextRender, Component, ElementRef, inject, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';

/** The further filters of a screen. Their button stands in the title bar, so they scroll into sight as they open. */
@Component({
  selector: 'filter-panel',
  template: `<h2>Filters</h2>
    <ng-content />`,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 12px;
      scroll-margin: 14px 0 48px;
    }
    h2 {
      margin: 0;
      font-size: 15px;
      font-weight: 600;
    }
  `,
})
export class FilterPanel {
  constructor() {
    const panel = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterNextRender(() => panel.scrollIntoView({ block: 'nearest' }));
  }
}

/** The last line of a panel whose choices count only once they are applied. */
@Component({
  selector: 'filter-actions',
  imports: [IonButton],
  template: `
    <ion-button expand="block" fill="outline" (click)="cleared.emit()">Clear</ion-button>
    <ion-button expand="block" (click)="applied.emit()">Apply</ion-button>
  `,
  host: { class: 'button-pair' },
})
export class FilterActions {
  readonly cleared = output();
  readonly applied = output();
}
