import { Component, provideBrowserGlobalErrorListeners } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { IonApp } from '@ionic/angular/ion-app';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { IonInput } from '@ionic/angular/ion-input';
import { provideIonicAngular } from '@ionic/angular/provide';

/** What the app's start is measured against: the UI kit, one text field and one button. */
@Component({
  selector: 'app-root',
  imports: [IonApp, IonButton, IonContent, IonInput],
  template: `
    <ion-app>
      <ion-content>
        <ion-input aria-label="Username" />
        <ion-button>LOGIN</ion-button>
      </ion-content>
    </ion-app>
  `,
})
class EmptyApp {}

bootstrapApplication(EmptyApp, {
  providers: [provideBrowserGlobalErrorListeners(), provideIonicAngular({ mode: 'md' })],
}).catch((error: unknown) => console.error(error));
