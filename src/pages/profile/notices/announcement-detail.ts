/*
 * Gives the shared notice-detail the title and icon for announcements, and passes on its screen
 * scope and pageId.
 */
import { Component, input } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { NoticeDetail } from './notice-detail';

/** One announcement in full. */
@Component({
  selector: 'page-announcement',
  imports: [NoticeDetail],
  template: `<notice-detail title="Announcement" icon="megaphone" [screen]="screen" [pageId]="pageId()" />`,
})
export default class AnnouncementDetailPage {
  /**
   * Filled from the pageId key that NoticeList passes on a tap.
   */
  readonly pageId = input.required<number>();
  protected readonly screen = screenScope('AnnouncementDetailPage');
}
