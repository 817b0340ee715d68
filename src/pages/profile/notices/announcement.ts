/*
 * Sets up the shared notice-list for announcements and names the screen that a tap opens; the list
 * does the loading itself.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { ANNOUNCEMENTS } from '../../../services/news-service';
import { NoticeList } from './notice-list';

/** What the company announces. */
@Component({
  selector: 'page-announcement',
  imports: [NoticeList],
  template: `
    <notice-list
      title="Announcements"
      icon="megaphone"
      detail="AnnouncementDetailPage"
      [screen]="screen"
      [kind]="kind"
    />
  `,
})
export default class AnnouncementPage {
  protected readonly screen = screenScope('AnnouncementPage');
  /**
   * Kept as a field because a template sees class members, not module imports.
   */
  protected readonly kind = ANNOUNCEMENTS;
}
