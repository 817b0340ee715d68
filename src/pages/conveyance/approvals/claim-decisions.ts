/*
 * Builds the settings by which the shared approval steps approve, refer or disapprove one claim.
 * The IDs of the claim and the user are taken out once and captured by the functions below, so
 * another claim needs a new call. No request goes out while the settings are built, only when one
 * of those functions is called.
 */
import { APPORVAL_STATUSID } from '../../../constants/identifiers';
import { PLEASE_WAIT } from '../../../constants/texts/common';
import { CONVEYANCE, DISAPPROVEDACONVEYANCE } from '../../../constants/texts/conveyance';
import { UserContext } from '../../../core/records';
import { ConveyanceService, PendingConveyance } from '../../../services/conveyance-service';
import { ApprovalSettings } from '../../../shared/approvals/approval-steps';
import { approval, disapproval, reference } from '../../../shared/approvals/decisions';
import { isEmptyTable } from '../../../shared/approvals/next-approver';
import { PUSH_HEADING, RELOAD_APPROVALS } from '../claim-workflow';

/** What an approver can do with a claim. */
export const claimDecisions = (
  service: ConveyanceService,
  { ProgramRowID: id, EmployeeProjectID: projectId, EntityID }: PendingConveyance,
  { UserID }: UserContext,
): ApprovalSettings => ({
  mayDecide: true,
  refreshTopic: RELOAD_APPROVALS,
  decisions: [
    approval({
      canTryAgain: true,
      // `nobody` tests the reply of this call, and the approver picked from it comes back to
      // `send` as `next`.
      approvers: () => service.getConveyanceApprovers(id, projectId, EntityID, UserID),
      nobody: isEmptyTable,
      alert: { title: 'Next Approvar', message: 'Select Next Approvar' },
      send: (remarks, next) =>
        service.updateConveyanceApprover(id, projectId, EntityID, APPORVAL_STATUSID, remarks, UserID, next),
      done: CONVEYANCE,
      push: {
        heading: PUSH_HEADING,
        text: 'has approved Conveyance. Conveyance is waiting for your approval',
      },
    }),
    reference({
      canTryAgain: true,
      choosing: PLEASE_WAIT,
      // The candidates are asked for without any ID, so they do not depend on the claim.
      candidates: () => service.takeLabourConveyanceReference(),
      sending: PLEASE_WAIT,
      // A reference carries no remarks, only the person chosen.
      send: (referrerId) => service.applyConveyanceTakeReference(id, APPORVAL_STATUSID, UserID, referrerId),
    }),
    disapproval({
      canTryAgain: true,
      takesEmptied: true,
      // Unlike an approval, this call takes neither the project nor a status.
      send: (remarks) => service.disapproveConveyance(id, EntityID, remarks, UserID),
      done: DISAPPROVEDACONVEYANCE,
    }),
  ],
});
