import { Component, inject, input, OnInit, signal } from '@angular/core';
import { isToday, parseISO } from 'date-fns';
import { LocalStore, StoredValues } from '../../core/local-store';
import { table } from '../../core/reply';
import { CommonService } from '../../services/common-service';
import { AppIcon } from '../icons/app-icon';
import { IconName } from '../icons/icon-name';
import { ScreenFrame } from '../frames/screen-frame';
import { HomeTile, tileTap } from './tile-grid';

/** One way from an older home into its wing. */
export interface HomeCard extends HomeTile {
  icon: IconName;
  /** Says what lies behind the card. */
  text: string;
}

type Quote = StoredValues['QuoteOfTheDay'];

/** The frame of the two older homes: slides, the last of which is the thought of the day, and cards. */
@Component({
  selector: 'older-home',
  imports: [AppIcon, ScreenFrame],
  templateUrl: './older-home.html',
  styleUrl: './older-home.css',
  host: { class: 'whole-screen' },
})
export class OlderHome implements OnInit {
  private readonly commonService = inject(CommonService);
  private readonly store = inject(LocalStore);

  readonly title = input.required<string>();
  readonly cards = input.required<HomeCard[]>();
  /** Counts again when the content is pulled down. */
  readonly refresh = input.required<() => unknown>();

  protected readonly quote = signal<Quote | undefined>(undefined);
  protected readonly open = tileTap();

  ngOnInit() {
    void this.getQuote();
  }

  /** The quote service is asked once a day. */
  private async getQuote() {
    const kept = this.store.get('QuoteOfTheDay');
    if (kept?.date && isToday(parseISO(kept.date))) return this.quote.set(kept);

    const reply = (await this.commonService.getThoughtOfTheDay()) as { contents?: unknown } | undefined;
    const latest = table<Quote>(reply?.contents, 'quotes')?.[0];
    if (!latest) return;
    const { quote, author, date } = latest;
    this.quote.set(latest);
    this.store.set('QuoteOfTheDay', { quote, author, date });
  }
}
