/*
 * Supplies the shared pending list with what is particular to conveyance claims: how they are
 * fetched, drawn as trip cards and opened. It holds no rows itself; the list calls these
 * functions. The refresh topic is the one claimDecisions names, which links a decision to this
 * list.
 */
import { Component, inject } from '@angular/core';
import { LOADING_CONVEYANCE_APPROVALS, NO_CONVEYANCE_APPROVAL } from '../../../constants/texts/conveyance';
import { table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { to } from '../../../core/screens';
import { ConveyanceService, PendingConveyance } from '../../../services/conveyance-service';
import { PendingList, PendingListSettings } from '../../../shared/approvals/pending-list';
import { untilEmpty } from '../../../shared/approvals/pending-rows';
import { RELOAD_APPROVALS } from '../claim-workflow';
import { placesOf, tripCard } from '../trip-card';

/** The claims that wait for the user: those of others for a decision, the own ones for a correction. */
@Component({
  selector: 'velmora-conveyance',
  imports: [PendingList],
  template: `<pending-list [screen]="screen" [settings]="list" />`,
})
export default class ConveyanceApproval {
  private readonly service = inject(ConveyanceService);
  protected readonly screen = screenScope('ConveyanceApproval');

  protected readonly list: PendingListSettings<PendingConveyance> = {
    title: 'Conveyance Approval',
    fetch: (user) => this.service.getConveyanceApprovalListData(user.UserID),
    read: untilEmpty(table),
    refreshTopic: RELOAD_APPROVALS,
    overlay: { text: LOADING_CONVEYANCE_APPROVALS, ms: 3000 },
    nothingLeft: NO_CONVEYANCE_APPROVAL,
    homeTopic: 'HRMSApprovalDashboardLoaded',
    card: (claim) => tripCard(claim, placesOf(claim)),
    // A claim is the user's own when CreatedBy equals the user name, not the UserID used for the
    // fetch. The match is strict, so a difference in case makes it someone else's. An own claim
    // opens the conveyance form as EditTransaction; another's opens the detail screen as
    // `approval`, the name of the required input there.
    opens: (claim, user) =>
      claim.CreatedBy === user.UserName
        ? to('Conveyance', { EditTransaction: claim })
        : to('ConveyanceApprovalDetail', { approval: claim }),
  };
}
