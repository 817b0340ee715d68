/*
 * Builds the settings by which labour slips are listed for approval and then decided on. The list
 * part fetches the pending slips, reads the reply, draws the cards and chooses the screen that a
 * tap opens. The decisions part takes one slip and the user, works out whether he may decide, and
 * ties approval and disapproval to their service calls. Both parts share one refresh topic and the
 * same way of finding a slip's entity.
 */
import { inject } from '@angular/core';
import { APPORVAL_STATUSID, DLS_ENTITY_ID } from '../../../constants/identifiers';
import { LoadingDLSApprovals } from '../../../constants/texts/common';
import {
  APPROVEDDLS,
  APPROVINGDLS,
  DISAPPROVEDDLS,
  DISAPPROVINGDLS,
  NO_DLSAPPROVALS_FOUND,
} from '../../../constants/texts/labour-slips';
import { UserContext } from '../../../core/records';
import { firstList, sameId } from '../../../core/reply';
import { to } from '../../../core/screens';
import { DepartmentalLabourService } from '../../../services/departmental-labour-service';
import { PendingApproval, StoredSlip } from '../../../services/labour-slip-records';
import { ApprovalSettings } from '../../../shared/approvals/approval-steps';
import { approval, disapproval } from '../../../shared/approvals/decisions';
import { PendingListSettings } from '../../../shared/approvals/pending-list';
import { untilEmpty } from '../../../shared/approvals/pending-rows';
import { fullDate, words } from '../../../shared/cards/format';
import { withMinutes } from '../man-hours';

/** How labour slips are listed for their approvers, and decided on. */
export function labourSlipApprovals() {
  // Callers must be in an injection context, such as a field initializer of a component. The
  // returned functions keep this service and can be called at any later time.
  const service = inject(DepartmentalLabourService);

  const list: PendingListSettings<PendingApproval> = {
    title: 'Labour Slip Approvals',
    fetch: (user) => service.getDepartmentLabourSlipApprovals(user.UserID),
    // Both an empty array and one that starts with null count as 'nothing left'. Other replies go
    // to the shared reader.
    read: (reply) =>
      Array.isArray(reply) && reply[0] == null ? 'nothing left' : untilEmpty(firstList)(reply),
    refreshTopic: 'loadDLSApprovals',
    overlay: { text: LoadingDLSApprovals, ms: 3000 },
    nothingLeft: NO_DLSAPPROVALS_FOUND,
    homeTopic: 'ApprovalsDashboardLoaded',
    projects: { all: 'ALL', overlay: LoadingDLSApprovals },
    // The user's own slip opens in the editor, and another person's slip opens for a decision. The
    // names are compared exactly.
    opens: (slip, user) =>
      slip.CreatedBy === user.UserName
        ? to('DLSTransactionNew', { EditTransaction: slip })
        : to('DLSApprovalDetail', { approval: slip }),
    // The entity is written into a copy, because the slip itself may lack it and the row in the
    // list should stay as it is.
    trail: (slip) => to('AuditTrail', { approval: { ...slip, EntityID: entityOf(slip) } }),
    card: (slip) => [
      { width: 12, icon: 'briefcase', text: slip.PartyName, tone: 'strong' },
      { width: 12, icon: 'home', text: slip.ProjectName },
      { width: 7, icon: 'barcode', text: slip.TransactionCode },
      { width: 5, icon: 'copy', text: slip.SlipNo },
      { width: 7, icon: 'calendar', text: fullDate(slip.TransactionDate) },
      { width: 5, icon: 'time', text: words(withMinutes(slip.TotalWorkingHours), 'Hrs') },
      { width: 7, icon: 'person', text: slip.CreatedBy },
    ],
  };

  // Takes the user as an argument, so the rule is worked out for whoever is signed in when it is
  // called.
  const decisions = (slip: StoredSlip, user: UserContext): ApprovalSettings => {
    const { ProgramRowID, ProjectID } = slip;
    const { UserID, UserName } = user;
    // Found once, so the search for approvers, the approval and the disapproval name the same
    // entity. A null or missing EntityID falls back to the constant, while 0 would be kept.
    const entityId = entityOf(slip);
    // Two conditions must hold: the slip waits for this user name, and he did not create it. For
    // user 7 named 'A', a slip waiting for 'A' and created by 'B' may be decided, but one created
    // by 7 or by 'A' may not.
    return {
      // The creator is named by his identifier in the list of a project, and by his user name in the approver's.
      mayDecide:
        slip.PendingApprovalFor === UserName &&
        ![UserID, UserName].some((own) => sameId(own, slip.CreatedBy)),
      refreshTopic: list.refreshTopic,
      decisions: [
        approval({
          // Wrapped in a function, so the approvers are requested when the step asks for them and
          // not when the settings are built.
          approvers: () => service.getDLSApprovers(ProgramRowID, ProjectID, entityId, UserID),
          sending: APPROVINGDLS,
          // The arguments go by position, and the next approver comes last, after the user who
          // approves.
          send: (remarks, next) =>
            service.updateDLSApprover(
              ProgramRowID,
              ProjectID,
              entityId,
              APPORVAL_STATUSID,
              remarks,
              UserID,
              next,
            ),
          done: APPROVEDDLS,
          push: {
            heading: 'New DLS Approval',
            text: 'has approved Departmental Labour Slip. Departmental Labour Slip is waiting for your approval',
          },
        }),
        disapproval({
          takesEmptied: true,
          sending: DISAPPROVINGDLS,
          // Needs neither the project nor a next approver, unlike the approval.
          send: (remarks) => service.disapproveDLS(ProgramRowID, entityId, remarks, UserID),
          done: DISAPPROVEDDLS,
        }),
      ],
    };
  };

  return { list, decisions };
}

/** The list of a project does not name the entity. */
const entityOf = ({ EntityID }: StoredSlip) => EntityID ?? DLS_ENTITY_ID;
