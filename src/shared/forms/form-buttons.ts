import { Component, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { FormFrame } from './form-frame';
import { FormAction } from './save-flow';

/** A button at the foot of a form. The second way to save, such as a draft, is `fill="outline"`. */
@Component({
  selector: 'save-button',
  imports: [IonButton],
  template: `
    <ion-button
      expand="block"
      [fill]="fill()"
      [disabled]="disabled() || does().isLocked()"
      (click)="does()()"
    >
      <ng-content />
    </ion-button>
  `,
  styles: ':host { flex: 3 1 0; }',
})
export class SaveButton {
  readonly does = input.required<FormAction>();
  readonly disabled = input(false);
  readonly fill = input<'solid' | 'outline'>('solid');
}

/** Closes a form without saving. An icon may stand inside. */
@Component({
  selector: 'cancel-button',
  imports: [IonButton],
  template: `
    <ion-button expand="block" fill="outline" [disabled]="flow().state() === 'busy'" (click)="flow().close()">
      <ng-content />Cancel
    </ion-button>
  `,
  styles: ':host { flex: 2 1 0; }',
})
export class CancelButton {
  protected readonly flow = inject(FormFrame).flow;
}
