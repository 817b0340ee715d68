import { Component, computed, inject, signal } from '@angular/core';
import { IonToggle } from '@ionic/angular/ion-toggle';
import { ERROR_MESSAGE } from '../../constants/texts/common';
import { EventBus } from '../../core/event-bus';
import { LocalStore } from '../../core/local-store';
import { DevicePush } from '../../device/push';

/** Whether pushes make a sound on this phone: they do until the user says otherwise. */
@Component({
  selector: 'sound-switch',
  imports: [IonToggle],
  template: `
    <ion-toggle #toggle [checked]="toggleModel()" [disabled]="isTelling()" (ionChange)="choose(toggle)">
      Notification Sound
    </ion-toggle>
  `,
  styles: 'ion-toggle { flex: 1; height: 52px; }',
})
export class SoundSwitch {
  private readonly bus = inject(EventBus);
  private readonly push = inject(DevicePush);
  private readonly store = inject(LocalStore);

  protected readonly toggleModel = computed(() => this.store.get('notificationSound')?.status ?? true);
  protected readonly isTelling = signal(false);

  /** A choice of which the push service has not heard is taken back: the phone would not follow it. */
  protected async choose(toggle: IonToggle) {
    const former = this.store.get('notificationSound');
    this.store.set('notificationSound', { status: toggle.checked });
    this.isTelling.set(true);
    try {
      await this.push.setSound(toggle.checked);
    } catch {
      if (former) this.store.set('notificationSound', former);
      else this.store.remove('notificationSound');
      toggle.checked = this.toggleModel();
      this.bus.publish('toastMessage', ERROR_MESSAGE);
    } finally {
      this.isTelling.set(false);
    }
  }
}
