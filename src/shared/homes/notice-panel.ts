import { Component, computed, inject, input, OnInit, signal } from '@angular/core';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { LoadingAnnoncmentNews } from '../../constants/texts/common';
import { loadable } from '../../core/loadable';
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
  /** On the notice board, which holds nothing else, it adds a way on to the full lists. */
  readonly isBoard = input(false);

  protected readonly categories = signal<Category>('announcement');
  private readonly announcements = this.noticesOf(ANNOUNCEMENTS);
  private readonly news = this.noticesOf(NEWS);
  protected readonly shown = computed(() =>
    (this.categories() === 'announcement' ? this.announcements : this.news).rows().slice(0, 3),
  );

  ngOnInit() {
    const { EmployeeID } = this.screen().user();
    if (!EmployeeID) return;
    // A home is soon free for its tiles; the board would look empty.
    const overlay = this.isBoard() ? LoadingAnnoncmentNews : { text: LoadingAnnoncmentNews, ms: 3000 };
    void this.announcements.loadUnder(overlay, EmployeeID);
    void this.news.load(EmployeeID);
  }

  refresh() {
    void this.announcements.refresh(0);
    void this.news.refresh(0);
  }

  protected open({ ID }: AnnouncementItem) {
    const detail = this.categories() === 'announcement' ? 'AnnouncementDetailPage' : 'NewsDetail';
    this.screen().open(detail, { pageId: ID });
  }

  protected openAll() {
    this.screen().open(this.categories() === 'announcement' ? 'AnnouncementPage' : 'NewsPage');
  }

  /** The panel says nothing of a failure: nobody's work waits in it. */
  private noticesOf(kind: NoticeKind) {
    return loadable({
      fetch: (employeeId: number) => this.newsService.getAnnouncements(kind, employeeId),
      read: table<AnnouncementItem>,
      failureToast: false,
    });
  }
}
