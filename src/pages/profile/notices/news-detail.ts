/*
 * Gives the shared notice-detail the title and icon for news, and passes on its screen scope and
 * pageId.
 */
import { Component, input } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { NoticeDetail } from './notice-detail';

/** One piece of news in full. */
@Component({
  selector: 'page-newsDetail',
  imports: [NoticeDetail],
  template: `<notice-detail title="News" icon="newspaper" [screen]="screen" [pageId]="pageId()" />`,
})
export default class NewsDetail {
  /**
   * NoticeList passes this as the ID of the tapped row.
   */
  readonly pageId = input.required<number>();
  protected readonly screen = screenScope('NewsDetail');
}
