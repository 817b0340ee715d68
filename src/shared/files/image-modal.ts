import { Component, input, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { close } from 'ionicons/icons';
import { ERROR_MESSAGE } from '../../constants/texts/common';
import { screenScope } from '../../core/screen-scope';

/** The screen that shows one picture over the whole of it. Its code comes with that of the pictures. */
@Component({
  selector: 'modal-ImageModal',
  imports: [IonButton, IonIcon, IonSpinner],
  template: `
    @if (state() === 'loading') {
      <ion-spinner color="light" />
    }
    @if (state() === 'failed') {
      <p>{{ failure }}</p>
    } @else {
      <img [src]="imageData()" alt="Photo" (load)="state.set('shown')" (error)="state.set('failed')" />
    }
    <ion-button class="close" fill="clear" aria-label="Close" (click)="closeModal()">
      <ion-icon slot="icon-only" [icon]="icons.close" aria-hidden="true" />
    </ion-button>
  `,
  styleUrl: './image-modal.css',
})
export class ImageModal {
  private readonly screen = screenScope('ImageModal');

  /** The address of the picture, on the server or on the phone. */
  readonly imageData = input.required<string>();

  protected readonly icons = { close };
  protected readonly failure = ERROR_MESSAGE;
  protected readonly state = signal<'loading' | 'shown' | 'failed'>('loading');

  protected closeModal() {
    this.screen.closeSelf();
  }
}

export default ImageModal;
