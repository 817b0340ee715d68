/*
 * Lists the lead profiles as cards and opens the tapped one in the lead form. Loading is driven by
 * two topics instead of direct calls: the screen publishes the first one itself when it starts,
 * and the lead form publishes the other after an update. Both listeners are set up in the
 * constructor, which runs before `ngOnInit` publishes.
 */
import { Component, inject, OnInit } from '@angular/core';
import { FETCHING_LEAD_PROFILE } from '../../../constants/texts/business-development';
import { loadable } from '../../../core/loadable';
import { list } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { BDService, LeadProfileRow } from '../../../services/bd-service';
import { CardList } from '../../../shared/cards/card-list';
import { Cells } from '../../../shared/cards/info-cells';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { LEADS_CHANGED } from '../topics';

const FIRST_LOAD = 'GetLeadProfileWithLoader';

@Component({
  selector: 'page-ViewLeadProfile',
  imports: [CardList, ScreenFrame],
  template: `
    <screen-frame title="View Lead Profile">
      <card-list
        [rows]="leadProfiles"
        [card]="card"
        [tappable]="true"
        (tapped)="routeToEditDetails($event)"
      />
    </screen-frame>
  `,
})
export default class ViewLeadProfile implements OnInit {
  private readonly screen = screenScope('ViewLeadProfile');
  private readonly service = inject(BDService);

  protected readonly leadProfiles = loadable({
    fetch: () => this.service.getBDLeadProfileForMobile(),
    read: list<LeadProfileRow>,
    nothing: 'No Lead Profiles Found',
  });

  /**
   * Without a client company or a lead type the expression gives false in place of a cell. The
   * test is for null and undefined, so an empty text still gets its cell.
   */
  protected readonly card = (row: LeadProfileRow): Cells => [
    { icon: 'barcode', text: row.LeadCode, tone: 'strong' },
    row.ClientCompanyName != null && { icon: 'briefcase', text: row.ClientCompanyName },
    row.LeadTypeName != null && { icon: 'people', text: row.LeadTypeName },
    { icon: 'people', text: row.SectorName },
    { icon: 'person', text: row.Name },
    { icon: 'people', text: row.Designation },
  ];

  constructor() {
    // The first load is given this overlay; the repeat after a changed lead is given none.
    const overlay = { text: FETCHING_LEAD_PROFILE, ms: 2000 };
    this.screen.listen(FIRST_LOAD, () => void this.leadProfiles.loadUnder(overlay));
    this.screen.listen(LEADS_CHANGED, () => void this.leadProfiles.repeat());
  }

  /**
   * Publishing has to come before silencing, or the first load would not be started.
   */
  ngOnInit() {
    this.screen.publish(FIRST_LOAD);
    this.screen.silence(FIRST_LOAD);
  }

  protected routeToEditDetails(lead: LeadProfileRow) {
    this.screen.open('AddLeadProfile', { LeadProfile: lead });
  }
}
