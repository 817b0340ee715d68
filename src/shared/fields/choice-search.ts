import { Component, computed, input, output, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { IonSearchbar } from '@ionic/angular/ion-searchbar';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { NO_RESULT_FOUND } from '../../constants/texts/common';
import { Option } from '../../core/overlays';
import { AppIcon } from '../icons/app-icon';

/** From this many choices on a list opens with a search. */
export const LONG = 15;

const PAGE = 50;

/** A long list of choices under a search: any part of a label finds it. */
@Component({
  selector: 'choice-search',
  imports: [
    AppIcon,
    IonButton,
    IonButtons,
    IonContent,
    IonHeader,
    IonInfiniteScroll,
    IonSearchbar,
    IonTitle,
    IonToolbar,
  ],
  templateUrl: './choice-search.html',
  styleUrl: './choice-search.css',
})
export class ChoiceSearch<T> {
  readonly label = input.required<string>();
  readonly choices = input.required<Option<T>[]>();
  readonly chosen = input<Option<T>>();
  /** The values that are chosen, where several may be. */
  readonly ticked = input<T[]>();
  /** Stands in the list when there is nothing to choose. */
  readonly nothing = input<string>();
  readonly picked = output<Option<T>>();
  readonly closed = output();

  protected readonly noMatch = NO_RESULT_FOUND;
  protected readonly searched = signal('');
  private readonly shown = signal(PAGE);

  private readonly matches = computed(() => {
    const text = this.searched().trim().toLowerCase();
    return this.choices().filter(({ label }) => label?.toLowerCase().includes(text));
  });
  protected readonly listed = computed(() => this.matches().slice(0, this.shown()));
  protected readonly hasMore = computed(() => this.shown() < this.matches().length);

  protected search(text: string) {
    this.searched.set(text);
    this.shown.set(PAGE);
  }

  protected showMore(scroll: IonInfiniteScroll) {
    this.shown.update((shown) => shown + PAGE);
    void scroll.complete();
  }
}
