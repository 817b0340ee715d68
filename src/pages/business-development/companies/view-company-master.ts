/*
 * Fetches the client companies when the screen is created and shows them as cards. The search box
 * writes its text into `wanted`, and `clients` is worked out from the loaded rows and that signal,
 * so a search narrows what is already here and sends no request. Tapping a card opens
 * AddCompanyMaster with the tapped row.
 */
import { Component, inject, signal } from '@angular/core';
import { IonSearchbar } from '@ionic/angular/ion-searchbar';
import { LOADING_COMPANIES } from '../../../constants/texts/business-development';
import { loadable } from '../../../core/loadable';
import { list } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { BDService, ClientCompanyRow } from '../../../services/bd-service';
import { CardList } from '../../../shared/cards/card-list';
import { Cells } from '../../../shared/cards/info-cells';
import { ScreenFrame } from '../../../shared/frames/screen-frame';

const LEAST_LENGTH = 3;

/** The client companies, searched on the phone by name or type. */
@Component({
  selector: 'page-ViewCompanyMaster',
  imports: [CardList, IonSearchbar, ScreenFrame],
  template: `
    <screen-frame title="View Company Master">
      <ion-searchbar fixed placeholder="Search" (ionInput)="getClientName($event.detail.value ?? '')" />
      <card-list [rows]="clients" [card]="card" [tappable]="true" (tapped)="routeToEditDetails($event)" />
    </screen-frame>
  `,
})
export default class ViewCompanyMaster {
  private readonly screen = screenScope('ViewCompanyMaster');
  private readonly service = inject(BDService);

  private readonly Data = loadable({
    fetch: () => this.service.getClientMaster(),
    read: list<ClientCompanyRow>,
    overlay: LOADING_COMPANIES,
    nothing: 'No Companies Found',
  });
  /** The last search text that was long enough, in lower case. */
  private readonly wanted = signal('');
  /**
   * One match in either name is enough, and a missing name counts as empty text. While `wanted` is
   * empty each row passes, because every text includes the empty one.
   */
  protected readonly clients = this.Data.part((rows) =>
    rows.filter(({ ClientName, ClientTypeName }) =>
      [ClientName, ClientTypeName].some((name) => (name ?? '').toLowerCase().includes(this.wanted())),
    ),
  );

  protected readonly card = (row: ClientCompanyRow): Cells => [
    { icon: 'business', text: row.ClientName, tone: 'strong' },
    { icon: 'briefcase', text: row.ClientTypeName },
  ];

  constructor() {
    void this.Data.load();
  }

  /**
   * One or two characters leave the former search standing: after "ste", erasing to "st" still
   * filters by "ste". The empty text gets past this test on purpose, since it has to clear the
   * filter.
   */
  protected getClientName(text: string) {
    if (text && text.length < LEAST_LENGTH) return;
    this.wanted.set(text.trim().toLowerCase());
    // Emptying the box also asks the server again.
    if (!text) void this.Data.repeat();
  }

  protected routeToEditDetails(Client: ClientCompanyRow) {
    this.screen.open('AddCompanyMaster', { Client });
  }
}
