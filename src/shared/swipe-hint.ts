import { Component } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { arrowDown } from 'ionicons/icons';

/** Says that pulling the content down counts again. */
@Component({
  selector: 'swipe-hint',
  imports: [IonIcon],
  template: `<ion-icon [icon]="arrowDown" aria-hidden="true" /> Swipe Down to refresh`,
  styles: `
    :host {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: 6px;
      padding: 16px;
      color: var(--ink-soft);
      font-size: 14px;
    }
  `,
})
export class SwipeHint {
  protected readonly arrowDown = arrowDown;
}
