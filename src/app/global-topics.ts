import { inject, Injectable } from '@angular/core';
import { EventBus } from '../core/event-bus';
import { Overlays } from '../core/overlays';
import { Permissions } from '../core/permissions';

/** The topics that the app itself answers, for all screens. */
@Injectable({ providedIn: 'root' })
export class GlobalTopics {
  private readonly bus = inject(EventBus);
  private readonly overlays = inject(Overlays);
  private readonly permissions = inject(Permissions);

  handle() {
    this.bus.subscribe('checkPermission', (pageFile: string) => this.permissions.checkPageListed(pageFile));
    this.bus.subscribe('toastMessage', (text: string) => this.overlays.toast(text));
    this.bus.subscribe('toastMsg', (text: string) => this.overlays.toast(text, 2500));
  }

  /** Pushes exist on a device only. */
  handlePushes() {}
}
