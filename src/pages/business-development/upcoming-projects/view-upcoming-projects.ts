/*
 * Lists the upcoming projects as cards and opens the tapped one on another screen. Construction
 * starts the load, and the card list is given the loadable itself together with a function that
 * turns a row into cells. A tap passes the whole row on, so nothing is fetched again on the way
 * out.
 */
import { Component, inject } from '@angular/core';
import { loadable } from '../../../core/loadable';
import { list } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { TenderService, UpcomingProjectRow } from '../../../services/tender-service';
import { CardList } from '../../../shared/cards/card-list';
import { dateText } from '../../../shared/cards/format';
import { Cells } from '../../../shared/cards/info-cells';
import { ScreenFrame } from '../../../shared/frames/screen-frame';

@Component({
  selector: 'page-ViewUpcomingProjects',
  imports: [CardList, ScreenFrame],
  template: `
    <screen-frame title="View Upcoming Projects">
      <card-list
        [rows]="upcomingProjects"
        [card]="card"
        [tappable]="true"
        (tapped)="routeToEditTransaction($event)"
      />
    </screen-frame>
  `,
})
export default class ViewUpcomingProjects {
  private readonly screen = screenScope('ViewUpcomingProjects');
  private readonly service = inject(TenderService);

  protected readonly upcomingProjects = loadable({
    fetch: () => this.service.getUpcomingProjectInfo(),
    read: list<UpcomingProjectRow>,
    overlay: 'Loading Upcoming Projects...',
    nothing: 'No Upcoming Projects Found',
  });

  /**
   * Name and location are always listed; the other cells are left out when their field is null or
   * undefined, as `!= null` covers both and leaves `false` in the array. TenderReceived has three
   * outcomes: 1 reads Yes, another value such as 0 reads No, and null drops the line, so an
   * unknown answer is not shown as No.
   */
  protected readonly card = (row: UpcomingProjectRow): Cells => [
    { icon: 'business', text: row.ProjectName, tone: 'strong' },
    { icon: 'location', text: row.ProjectLocation },
    row.ClientName != null && { icon: 'briefcase', text: row.ClientName },
    row.ContactPerson != null && { icon: 'person', text: row.ContactPerson },
    row.ProjectSize != null && { icon: 'cube', text: row.ProjectSize },
    row.TenderReceived != null && {
      icon: 'document',
      label: 'Tender Received? :',
      text: row.TenderReceived === 1 ? 'Yes' : 'No',
    },
    row.SubmissionBidDate != null && { icon: 'calendar', text: dateText(row.SubmissionBidDate) },
  ];

  /**
   * A constructor cannot wait, so the promise is dropped on purpose with `void`.
   */
  constructor() {
    void this.upcomingProjects.load();
  }

  protected routeToEditTransaction(project: UpcomingProjectRow) {
    this.screen.open('UpcomingProjects', { UpcomingProject: project });
  }
}
