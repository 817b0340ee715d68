import { table } from '../server/replies';
import type { Family } from './approvals';
import { type Handler } from './company';
import { fullName } from './people';

// The steps that the purchase and subcontract families share, whatever their calls are named.

/** What waits for the user, or the text that says that nothing does. */
export const pending =
  (family: Family, shape: (rows: unknown[], none: string) => unknown): Handler<'userId'> =>
  ({ company, args }) =>
    shape(company.approvals.pending(args.userId, family), 'No records for approvals');

/** Whom the user can hand the transaction to, or the family's text for nobody. */
export const nextApprovers =
  (nobody: string): Handler<'id' | 'userId'> =>
  ({ company, args }) =>
    table(company.approvals.next(args.id, args.userId), nobody);

export const approve: Handler<'id' | 'userId' | 'remarks' | 'nextApproverId'> = ({ company, args }) =>
  company.approvals.approve(args.id, args.userId, args.remarks, args.nextApproverId);

/** Whom an approver can ask for an opinion. */
export const referrers: Handler = ({ company: { people } }) =>
  table(
    [people.referrer, people.administrator].map(({ user }) => ({
      UserID: user.UserID,
      UserName: fullName(user),
    })),
  );

export const refer: Handler<'id' | 'userId' | 'referrerId'> = ({ company, args }) =>
  company.approvals.refer(args.id, args.userId, args.referrerId);

export const history: Handler<'id'> = ({ company, args }) =>
  table(company.approvals.find(args.id)?.history ?? []);

/** The items of a transaction, as a bare list or as a data set. */
export const itemList: Handler<'id'> = ({ company, args }) => company.approvals.find(args.id)?.details ?? [];
export const itemTable: Handler<'id'> = ({ company, args }) =>
  table(company.approvals.find(args.id)?.details ?? []);
