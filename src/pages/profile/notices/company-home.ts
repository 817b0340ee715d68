import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { NoticePanel } from '../../../shared/homes/notice-panel';

/** The notice board: the first announcements and news, and the way to all of them. */
@Component({
  selector: 'page-velmora-projects',
  imports: [NoticePanel, ScreenFrame],
  template: `
    <screen-frame title="Announcement/News">
      <notice-panel class="card" [screen]="screen" [isBoard]="true" />
    </screen-frame>
  `,
})
export default class VelmoraProjectsPage {
  protected readonly screen = screenScope('VelmoraProjectsPage');

  /** The phone's back button does nothing until this screen is first left. */
  private readonly freeBackButton = this.screen.onBackButton(() => undefined);

  ionViewWillLeave() {
    this.freeBackButton();
  }
}
