/*
 * Loads one notice by its pageId and shows its title and formatted text, while the page around it
 * supplies the heading, icon and screen scope. ngOnInit starts the load, load-notice is bound to
 * the loader, and the article appears once there is a value.
 */
import { Component, inject, input, OnInit } from '@angular/core';
import { LoadingAnnoncmentNews } from '../../../constants/texts/common';
import { loadable } from '../../../core/loadable';
import { firstList } from '../../../core/reply';
import { ScreenScope } from '../../../core/screen-scope';
import { AnnouncementItem, NewsService } from '../../../services/news-service';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { AppIcon } from '../../../shared/icons/app-icon';
import { IconName } from '../../../shared/icons/icon-name';
import { RichText } from './rich-text';
import { ScreenFrame } from '../../../shared/frames/screen-frame';

/** One notice, of whichever kind. */
@Component({
  selector: 'notice-detail',
  imports: [AppIcon, LoadNotice, RichText, ScreenFrame],
  template: `
    <screen-frame [title]="title()">
      <app-icon start [name]="icon()" />
      <load-notice [of]="notice" />
      @if (notice.value(); as notice) {
        <article class="card">
          <h2>{{ notice.ShortTitle }}</h2>
          <rich-text [html]="notice.DetailedDescription" />
        </article>
      }
    </screen-frame>
  `,
  styleUrl: './notice.css',
  host: { class: 'whole-screen' },
})
export class NoticeDetail implements OnInit {
  private readonly newsService = inject(NewsService);

  readonly screen = input.required<ScreenScope>();
  readonly title = input.required<string>();
  readonly icon = input.required<IconName>();
  readonly pageId = input.required<number>();

  protected readonly notice = loadable({
    fetch: () => this.newsService.getAnnouncementById(this.pageId()),
    // The reply is read as a list although one notice is asked for, so the first entry is taken. A
    // missing or empty list ends as 'nothing there' instead of undefined.
    read: (reply) => firstList<AnnouncementItem>(reply)?.[0] ?? 'nothing there',
    overlay: LoadingAnnoncmentNews,
    failureToast: false,
  });

  /**
   * The fetch reads pageId, which is not bound in the constructor. The load runs once; a pageId
   * that changes later does not start another.
   */
  ngOnInit() {
    void this.notice.load();
  }
}
