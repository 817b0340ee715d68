import { Component, computed, inject, input, OnInit, signal } from '@angular/core';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { LoadingAnnoncmentNews } from '../../constants/texts/common';
import { loadable } from '../../core/loadable';
import { LoadOverlay } from '../../core/overlays';
import { table } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';
import { AnnouncementItem, ANNOUNCEMENTS, NEWS, NewsService, NoticeKind } from '../../services/news-service';
import { AppIcon } from '../icons/app-icon';

type Category = 'announcement' | 'news';

/** The first three announcements and the first three pieces of news, each leading to its full text. */
@Component({
  selector: 'notice-panel',
  imports: [AppIcon, IonLabel, IonSegment, IonSegmentButton],
  templateUrl: './notice-panel.html',
  styleUrl: './notice-panel.css',
})
export class NoticePanel implements OnInit {
  private readonly newsService = inject(NewsService);

  readonly screen = input.required<ScreenScope>();
  /** Adds a way on to the full lists. */
  readonly readAll = input(false);

  protected readonly categories = signal<Category>('announcement');
  private readonly announcements = this.noticesOf(ANNOUNCEMENTS, {
    text: LoadingAnnoncmentNews,
    ms: 3000,
  });
  private readonly news = this.noticesOf(NEWS);
  protected readonly shown = computed(() =>
    (this.categories() === 'announcement' ? this.announcements : this.news).rows().slice(0, 3),
  );

  ngOnInit() {
    const { EmployeeID } = this.screen().user();
    if (!EmployeeID) return;
    void this.announcements.load(EmployeeID);
    void this.news.load(EmployeeID);
  }

  /** Asks again for what has failed. */
  tryAgain() {
    this.announcements.tryAgain();
    this.news.tryAgain();
  }

  protected open({ ID }: AnnouncementItem) {
    const detail = this.categories() === 'announcement' ? 'AnnouncementDetailPage' : 'NewsDetail';
    this.screen().open(detail, { pageId: ID });
  }

  protected openAll() {
    this.screen().open(this.categories() === 'announcement' ? 'AnnouncementPage' : 'NewsPage');
  }

  /** The panel says nothing of a failure: nobody's work waits in it. */
  private noticesOf(kind: NoticeKind, overlay?: LoadOverlay) {
    return loadable({
      fetch: (employeeId: number) => this.newsService.getAnnouncements(kind, employeeId),
      read: table<AnnouncementItem>,
      overlay,
      failureToast: false,
    });
  }
}
