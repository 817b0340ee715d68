/*
 * Shows a policy as up to three pictures, whose addresses are built from the policy's name. The
 * loading state has no request of its own: it waits on a promise that the load or error event of
 * the first picture settles. Pictures that fail are taken off the page.
 */
import { Component, computed, input, OnDestroy, OnInit, signal } from '@angular/core';
import { DOWNLOAD_ENDPOINT } from '../../../constants/settings';
import { LOADING_WAIT } from '../../../constants/texts/common';
import { loadable } from '../../../core/loadable';
import { screenScope } from '../../../core/screen-scope';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { ScreenFrame } from '../../../shared/frames/screen-frame';

/** One policy as pictures of its pages, three at most. */
@Component({
  selector: 'page-PolicyDetail',
  imports: [LoadNotice, ScreenFrame],
  template: `
    <screen-frame [title]="PolicyType() + ' Policy'">
      <load-notice [of]="firstPage" />
      <!-- Who has no touch screen scrolls it by keys. -->
      <div tabindex="0">
        @for (page of pages(); track page) {
          <img alt="" [src]="address() + page" (load)="removeLoader(page, true)" (error)="hide(page)" />
        }
      </div>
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

  /**
   * The name is encoded because it becomes part of a path: "Leave & Travel" turns into
   * "Leave%20%26%20Travel", to which the template adds a page's ending such as "1.jpg".
   */
  protected readonly address = computed(
    () => `${DOWNLOAD_ENDPOINT}/Policypdfs/${encodeURIComponent(this.PolicyType())}`,
  );
  protected readonly pages = signal<string[]>([]);
  /**
   * Set by fetch, so a load has to begin before a picture event or the destruction of the screen
   * can call it.
   */
  private firstPageEnded!: (isShown: boolean) => void;
  protected readonly firstPage = loadable({
    fetch: () => {
      // Setting the endings makes the template request the pictures, whose events settle the
      // promise below.
      this.pages.set(['.jpg', '1.jpg', '2.jpg']);
      return new Promise((ended) => (this.firstPageEnded = ended));
    },
    // A failed first picture gives undefined rather than false, so it does not pass for a value.
    read: (isShown) => isShown || undefined,
    overlay: LOADING_WAIT,
    failureToast: false,
  });

  constructor() {
    screenScope('PolicyDetail');
  }

  ngOnInit() {
    void this.firstPage.load();
  }

  /**
   * Leaving before the first picture has ended would otherwise keep the promise pending. If it is
   * already settled, this call changes nothing.
   */
  ngOnDestroy() {
    this.firstPageEnded(false);
  }

  /** The first page alone counts. */
  protected removeLoader(page: string, isShown: boolean) {
    if (page === '.jpg') this.firstPageEnded(isShown);
  }

  protected hide(page: string) {
    this.pages.update((pages) => pages.filter((other) => other !== page));
    this.removeLoader(page, false);
  }
}
