import { Injectable } from '@angular/core';

/** Lets the user choose one of the phone's files. */
@Injectable({ providedIn: 'root' })
export class DeviceFileChooser {
  /** Nothing when the user backs out. `photo` offers pictures only, "camera" a new one where there is a camera. */
  choose(photo?: 'camera' | 'library'): Promise<File | undefined> {
    const input = document.createElement('input');
    input.type = 'file';
    if (photo) input.accept = 'image/*';
    if (photo === 'camera') input.capture = 'environment';
    return new Promise((resolve) => {
      input.addEventListener('change', () => resolve(input.files?.[0]));
      input.addEventListener('cancel', () => resolve(undefined));
      input.click();
    });
  }
}
