import { inject, Injectable } from '@angular/core';
import { albums, camera } from 'ionicons/icons';
import {
  ERROR_WHILE_SAVING_FILE,
  LOAD_FROM_LIBRARY,
  SELECT_IMAGE_SOURCE,
  USE_CAMERA,
} from '../../constants/texts/common';
import { EventBus } from '../../core/event-bus';
import { Questions } from '../../core/questions';
import { DeviceCamera } from '../../device/camera';
import { DeviceFileChooser } from '../../device/file-chooser';

/** Lets the user take a photo or choose one. */
@Injectable({ providedIn: 'root' })
export class PhotoCapture {
  private readonly bus = inject(EventBus);
  private readonly camera = inject(DeviceCamera);
  private readonly chooser = inject(DeviceFileChooser);
  private readonly questions = inject(Questions);

  /** From the library comes a photo or, for "file", a file of any kind. Nothing when the user backs out. */
  async capture(kind: 'photo' | 'file', options?: { allowEditing: boolean }): Promise<File | undefined> {
    const source = await this.questions.offer(SELECT_IMAGE_SOURCE, [
      { label: LOAD_FROM_LIBRARY, icon: albums, value: 'library' as const },
      { label: USE_CAMERA, icon: camera, value: 'camera' as const },
    ]);
    if (!source) return undefined;
    if (source === 'library' && kind === 'file') return this.chooser.choose();
    try {
      return await this.camera.takePhoto(source, options);
    } catch {
      this.bus.publish('toastMessage', ERROR_WHILE_SAVING_FILE);
      return undefined;
    }
  }
}
