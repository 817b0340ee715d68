import { Component, computed, input, OnDestroy, OnInit, signal } from '@angular/core';
import { DOWNLOAD_ENDPOINT } from '../../../constants/settings';
import { LOADING_WAIT } from '../../../constants/texts/common';
import { screenScope } from '../../../core/screen-scope';
import { ScreenFrame } from '../../../shared/frames/screen-frame';

/** One policy as pictures of its pages, three at most. */
@Component({
  selector: 'page-PolicyDetail',
  imports: [ScreenFrame],
  template: `
    <screen-frame [title]="PolicyType() + ' Policy'">
      @for (page of pages(); track page) {
        <img alt="" [src]="address() + page" (load)="removeLoader(page)" (error)="hide(page)" />
      }
    </screen-frame>
  `,
  styles: `
    img {
      display: block;
      width: 100%;
    }
  `,
})
export default class PolicyDetail implements OnInit, OnDestroy {
  readonly PolicyType = input.required<string>();

  private readonly screen = screenScope('PolicyDetail');
  protected readonly address = computed(
    () => `${DOWNLOAD_ENDPOINT}/Policypdfs/${encodeURIComponent(this.PolicyType())}`,
  );
  protected readonly pages = signal(['.jpg', '1.jpg', '2.jpg']);
  private closeLoader!: () => void;

  ngOnInit() {
    void this.screen.overlays.withOverlay(
      LOADING_WAIT,
      new Promise<void>((close) => (this.closeLoader = close)),
    );
  }

  ngOnDestroy() {
    this.closeLoader();
  }

  /** The first page alone counts. */
  protected removeLoader(page: string) {
    if (page === '.jpg') setTimeout(this.closeLoader, 4000);
  }

  protected hide(page: string) {
    this.pages.update((pages) => pages.filter((other) => other !== page));
    if (page === '.jpg') this.closeLoader();
  }
}
