/*
 * Serves approval steps for transactions of whatever family, leaving the decisions to the
 * company's approvals. The steps that change or hand on a transaction first turn the identifier
 * and entity from the address into the workflow's own row number, since a family's own identifier
 * may equal another family's row number.
 */
import { calls } from '../model/calls';
import type { Company } from '../model/company';
import { table } from '../server/replies';

/** The workflow calls that most families of transactions share. */
export const workflow = calls({
  'GET Common/GetNextApprover/{transactionId}/{projectId}/{entityId}/{userId}': ({ company, args }) => {
    const id = identify(company, args.transactionId, args.entityId);
    // A saved transaction follows its own chain. With 0 there is none to follow, so the chain
    // comes from the entity and the project.
    const people = id
      ? company.approvals.next(id, args.userId)
      : company.approvals.nextForNew(args.entityId, args.projectId, args.userId);
    return table(people, 'No records in Details');
  },
  'GET Common/ChangeApprovalStatus/{transactionId}/{projectId}/{entityId}/{approvalStatusId}/{remarks}/{actionedUserId}/{nextApproverUserId}':
    ({ company, args }) =>
      company.approvals.approve(
        identify(company, args.transactionId, args.entityId),
        args.actionedUserId,
        args.remarks,
        args.nextApproverUserId,
      ),
  'GET Common/DisApproveTransaction?ID&EntityID&DisApprovalRemarks&ActionedBy': ({ company, args }) =>
    company.approvals.disapprove(
      identify(company, args.ID, args.EntityID),
      args.ActionedBy,
      args.DisApprovalRemarks,
    ),
  'GET Common/GetAuditTrail/{transactionId}/{entityId}': ({ company, args }) =>
    table(company.approvals.find(args.transactionId, args.entityId)?.history ?? []),
});

/** The identifier, or 0 where the entity that came with it is another one's. */
const identify = ({ approvals }: Company, id: string, entityId: string) =>
  approvals.find(id, entityId)?.ProgramRowID ?? 0;
