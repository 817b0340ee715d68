import { provideBrowserGlobalErrorListeners } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { provideIonicAngular } from '@ionic/angular/provide';
import { mdTransitionAnimation } from '@ionic/core/components';
import { MyApp } from './app/my-app';
import { provideScreens } from './app/screens';

bootstrapApplication(MyApp, {
  providers: [
    provideBrowserGlobalErrorListeners(),
    provideIonicAngular({
      mode: 'md',
      hardwareBackButton: true,
      useSetInputAPI: true,
      // The kit would look up this very animation anew at every tap, which takes it some frames.
      navAnimation: mdTransitionAnimation,
    }),
    provideScreens(),
  ],
}).catch((error: unknown) => console.error(error));
