import { inject, Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { DeviceFileChooser } from './file-chooser';

/** The phone's camera and photo library. A browser lets the user choose a picture. */
@Injectable({ providedIn: 'root' })
export class DeviceCamera {
  private readonly chooser = inject(DeviceFileChooser);

  /** One photo; nothing when the user backs out, or doesn't allow it. */
  async takePhoto(source: 'camera' | 'library', { allowEditing = false } = {}): Promise<File | undefined> {
    if (!Capacitor.isNativePlatform()) return this.chooser.choose(source);

    const { Camera, CameraResultType, CameraSource } = await import('@capacitor/camera');
    const photo = await Camera.getPhoto({
      source: source === 'camera' ? CameraSource.Camera : CameraSource.Photos,
      resultType: CameraResultType.Uri,
      quality: 50,
      correctOrientation: true,
      saveToGallery: true,
      allowEditing,
    }).catch((failure: Error) => {
      if (/cancel|denied/i.test(failure.message)) return undefined;
      throw failure;
    });
    if (!photo) return undefined;

    const content = await (await fetch(photo.webPath!)).blob();
    const name = decodeURIComponent(photo.path!.split('/').at(-1)!); // the path is a file: address
    return new File([content], name, { type: `image/${photo.format}` });
  }
}
