/*
 * Loads the notices of one kind for the signed-in employee and shows them as cards with their full
 * text. The same loader feeds card-list and types the row template. The text in a card is inert,
 * so a tap on a link inside it counts as a tap on the card, which open turns into the detail
 * screen.
 */
import { Component, inject, input, OnInit } from '@angular/core';
import { loadable } from '../../../core/loadable';
import { table } from '../../../core/reply';
import { ScreenScope } from '../../../core/screen-scope';
import { AnnouncementItem, NewsService, NoticeKind } from '../../../services/news-service';
import { AppIcon } from '../../../shared/icons/app-icon';
import { CardList } from '../../../shared/cards/card-list';
import { RowOf } from '../../../shared/cards/row-of';
import { IconName } from '../../../shared/icons/icon-name';
import { RichText } from './rich-text';
import { ScreenFrame } from '../../../shared/frames/screen-frame';

/** All notices of one kind in full; a tap on one opens it alone. */
@Component({
  selector: 'notice-list',
  imports: [AppIcon, CardList, RichText, RowOf, ScreenFrame],
  template: `
    <screen-frame [title]="title()">
      <app-icon start [name]="icon()" />
      <card-list [rows]="notices" [tappable]="true" (tapped)="open($event)">
        <ng-template let-notice [rowOf]="notices">
          <h2>{{ notice.ShortTitle }}</h2>
          <rich-text inert [html]="notice.DetailedDescription" />
        </ng-template>
      </card-list>
    </screen-frame>
  `,
  styleUrl: './notice.css',
  host: { class: 'whole-screen' },
})
export class NoticeList implements OnInit {
  private readonly newsService = inject(NewsService);

  readonly screen = input.required<ScreenScope>();
  readonly title = input.required<string>();
  readonly icon = input.required<IconName>();
  readonly kind = input.required<NoticeKind>();
  /**
   * Limited to the two screens that take a pageId input, the key that open passes.
   */
  readonly detail = input.required<'AnnouncementDetailPage' | 'NewsDetail'>();

  protected readonly notices = loadable({
    // Read when the load runs, so kind and screen are bound by then.
    fetch: () => this.newsService.getAnnouncements(this.kind(), this.screen().user().EmployeeID),
    // Without a table in the reply the loader gets 'nothing there' as its result.
    read: (reply) => table<AnnouncementItem>(reply) ?? 'nothing there',
    failureToast: false,
  });

  /**
   * Starts here and not in the constructor, because the fetch needs the inputs.
   */
  ngOnInit() {
    void this.notices.load();
  }

  protected open({ ID }: AnnouncementItem) {
    this.screen().open(this.detail(), { pageId: ID });
  }
}
