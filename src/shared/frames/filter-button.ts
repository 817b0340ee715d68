/*
 * Each tap writes the opposite of `isOpen` back through the two-way binding; the button draws no
 * filters itself, so the screen that binds the value has to show or hide them.
 */
import { Component, model } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { options } from 'ionicons/icons';

/** Shows and hides a screen's filters: `<filter-button ngProjectAs="[end]" [(isOpen)]="showFilters" />`. */
@Component({
  selector: 'filter-button',
  imports: [IonButton, IonIcon],
  template: `
    <ion-button aria-label="Filters" [attr.aria-expanded]="isOpen()" (click)="isOpen.set(!isOpen())">
      <ion-icon slot="icon-only" [icon]="icon" aria-hidden="true" />
    </ion-button>
  `,
})
export class FilterButton {
  readonly isOpen = model(false);

  protected readonly icon = options;
}
