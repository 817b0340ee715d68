import {
  Component,
  contentChild,
  DestroyRef,
  ElementRef,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { arrowBack, arrowDown } from 'ionicons/icons';
import { FrameFirst } from '../../core/frame-first';
import { Navigation } from '../../core/navigation';
import { TitleSearch } from './title-search';

/** How long a pull shows that it refreshes. */
const REFRESH_MS = 2000;

/**
 * The frame of a screen: title bar with a back arrow where there is a way back, scrolling content, and the
 * slots `start`, `end` (buttons of the title bar), `fixed` (stays above the content) and `footer`. A `<title-search>`
 * takes the place of the title. On a phone on its side, `fixed` and `footer` scroll with the content.
 */
@Component({
  selector: 'screen-frame',
  imports: [
    IonButton,
    IonButtons,
    IonContent,
    IonFooter,
    IonHeader,
    IonIcon,
    IonRefresher,
    IonRefresherContent,
    IonTitle,
    IonToolbar,
  ],
  templateUrl: './screen-frame.html',
  styleUrl: './screen-frame.css',
  host: { class: 'whole-screen' },
})
export class ScreenFrame {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly navigation = inject(Navigation);

  readonly title = input.required<string>();
  /** A second line of the title. */
  readonly subtitle = input<string>();
  /** Runs in place of closing the screen when the back arrow is tapped. */
  readonly leave = input<() => unknown>(() => this.close());
  /** False for a screen that only the phone's own back action leaves. */
  readonly backArrow = input(true);
  /** Makes the content refresh when it is pulled down. */
  readonly refresh = input<() => unknown>();

  protected readonly isFilled = signal(false);
  protected readonly search = contentChild(TitleSearch);
  protected readonly icons = { arrowBack, arrowDown };
  /** What scrolls as a whole on a phone on its side. Else it has no box of its own, and its figures are 0. */
  private readonly below = viewChild.required<ElementRef<HTMLElement>>('below');
  private readonly refresher = viewChild(IonRefresher);

  constructor() {
    inject(FrameFirst).afterFrame(() => this.isFilled.set(true));
    // The kit looks only whether its own content stands at the top before it takes a swipe for a pull.
    const touched = () => {
      const refresher = this.refresher();
      if (refresher) refresher.disabled = this.below().nativeElement.scrollTop > 0;
    };
    this.element.addEventListener('touchstart', touched, { capture: true, passive: true });
    const resized = () => this.keepFocusInSight();
    window.addEventListener('resize', resized);
    inject(DestroyRef).onDestroy(() => window.removeEventListener('resize', resized));
  }

  protected pulled(refresher: IonRefresher) {
    this.refresh()?.();
    setTimeout(() => void refresher.complete(), REFRESH_MS);
  }

  /** Once the phone is turned on its side, what then scrolls as a whole starts at its top. */
  private keepFocusInSight() {
    const field = document.activeElement;
    if (this.below().nativeElement.clientHeight && this.element.contains(field))
      field!.scrollIntoView({ block: 'center' });
  }

  private close() {
    const screen = this.element.closest<HTMLElement>('.ion-page');
    if (screen) this.navigation.close(screen);
  }
}
