/*
 * Sets up the shared notice-list for news, with NewsDetail as the screen that a tap opens.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { NEWS } from '../../../services/news-service';
import { NoticeList } from './notice-list';

/** What is new in the company. */
@Component({
  selector: 'page-news',
  imports: [NoticeList],
  template: `
    <notice-list title="News" icon="newspaper" detail="NewsDetail" [screen]="screen" [kind]="kind" />
  `,
})
export default class NewsPage {
  protected readonly screen = screenScope('NewsPage');
  /**
   * Decides which notices the list asks the service for.
   */
  protected readonly kind = NEWS;
}
