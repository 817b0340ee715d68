/*
 * Derives from one version row whether to show maintenance, a compulsory update or an optional
 * one, and offers the ways out: to the store page or on into the app. The states are computed from
 * the input, so they follow when another row is passed in.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { close } from 'ionicons/icons';
import { isOne, isZero } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { Session } from '../../core/session';
import { DeviceStore } from '../../device/store-page';
import { VersionRow } from '../../services/common-service';

/** Stands in the way when the store has a newer app, or while the server is being maintained. */
@Component({
  selector: 'page-UpdateModal',
  imports: [IonButton, IonContent, IonIcon],
  templateUrl: './update-modal.html',
  styleUrl: './notice.css',
})
export default class UpdateModal {
  private readonly session = inject(Session);
  private readonly store = inject(DeviceStore);
  private readonly screen = screenScope('UpdateModal');

  readonly appData = input<VersionRow>();

  protected readonly icons = { close };
  protected readonly maintenance = computed(() => isOne(this.appData()?.Maintainenace));
  protected readonly update = computed(() => isZero(this.appData()?.Maintainenace));
  /**
   * With both flags at 0 the update is optional. With UpdateComplusory at 1 it is still an update,
   * but no longer optional. During maintenance it is neither, whatever UpdateComplusory says.
   */
  protected readonly optional = computed(() => this.update() && isZero(this.appData()?.UpdateComplusory));

  protected openMarket() {
    void this.store.openStorePage('com.oskra.app');
  }

  /** Goes on to where the app would have started. */
  protected closeModal() {
    // The session is asked at the moment of closing, not when the notice opens.
    this.screen.setRoot(this.session.firstScreen());
  }
}
