import { Component, inject, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { AppIcon } from '../icons/app-icon';
import { FormFrame } from './form-frame';
import { FormAction } from './save-flow';

/** A button at the foot of a form. The second way to save, such as a draft, is `fill="outline"`. */
@Component({
  selector: 'save-button',
  imports: [IonButton],
  template: `
    <ion-button expand="block" [fill]="fill()" [disabled]="disabled() || does().isLocked()">
      <ng-content />
    </ion-button>
  `,
  styles: ':host { flex: 3 1 0; }',
  host: { class: 'tappable', 'data-final': '', '(click)': 'tap()' },
})
export class SaveButton {
  readonly does = input.required<FormAction>();
  readonly disabled = input(false);
  readonly fill = input<'solid' | 'outline'>('solid');
  private readonly frame = inject(FormFrame, { optional: true });

  /** A tap on the disabled button falls through to here, and shows what is missing. */
  protected tap() {
    if (this.disabled()) this.frame?.flow().showGap();
    else void this.does()();
  }
}

/** Closes a form without saving. An icon may stand inside. */
@Component({
  selector: 'cancel-button',
  imports: [IonButton],
  template: `
    <ion-button expand="block" fill="outline" [disabled]="flow().state() === 'busy'" (click)="flow().leave()">
      <ng-content />Cancel
    </ion-button>
  `,
  styles: ':host { flex: 2 1 0; }',
  host: { 'data-final': '' },
})
export class CancelButton {
  protected readonly flow = inject(FormFrame).flow;
}

/** Among the fields, adds a row, a photo or a file: `<add-button (tapped)="photos.add()">Add Image</add-button>`. */
@Component({
  selector: 'add-button',
  imports: [AppIcon, IonButton],
  template: `
    <ion-button expand="block" fill="outline" [disabled]="disabled()" (click)="tapped.emit()">
      <app-icon slot="start" name="add" /> <ng-content />
    </ion-button>
  `,
  styles: ':host { display: block; }',
})
export class AddButton {
  readonly disabled = input(false);
  /** A `(click)` would reach the screen from a disabled button, too. */
  readonly tapped = output();
}
