/*
 * Answers the approval counts and the birthdays of the home screens. Both counts come from the
 * company's approvals for the given user, but in different shapes: the ERP answer has a row per
 * family and drops those with zero, while the HRMS answer is a single row that keeps its zeros.
 * The birthdays are two set people, whatever the date.
 */
import { entities, type Family } from '../model/approvals';
import { calls } from '../model/calls';
import { fullName } from '../model/people';
import { table } from '../server/replies';

/** The HRMS home counts these families, each in a column of its own; the ERP home counts all others. */
const hrmsCounts = {
  leavecount: 'Leave',
  MissedPunchCount: 'Missed Punch',
  OnDutyCount: 'On Duty',
  ConveyanceCount: 'Conveyance',
  EmployeeConfirmationCount: 'Employee Confirmation',
} satisfies Record<string, Family>;

/**
 * Derived by exclusion: a family added to the entities shows up in the ERP count by itself, unless
 * it also gets a column in hrmsCounts.
 */
const erpFamilies = (Object.keys(entities) as Family[]).filter(
  (family) => !(Object.values(hrmsCounts) as Family[]).includes(family),
);

/** What the two home screens count. */
export const homes = calls({
  'GET Dashboard/GetApprovalCountsForERP/{userId}': ({ company, args }) => ({
    Table: erpFamilies
      .map((family) => ({ PageName: family, Count: company.approvals.count(args.userId, family) }))
      .filter(({ Count }) => Count > 0),
  }),
  'GET Dashboard/GetApprovalCountByUserID/{userId}': ({ company, args }) => ({
    Table: [
      Object.fromEntries(
        Object.entries(hrmsCounts).map(([column, family]) => [
          column,
          company.approvals.count(args.userId, family),
        ]),
      ),
    ],
  }),
  'GET Common/GetTodaysBirthday/': ({ company }) =>
    table(
      [company.people.supervisor, company.people.bothWings].map(({ user }) => ({
        EmployeeName: fullName(user),
        DesignationName: user.DesignationName,
        emailID: user.Email,
        PermanentMobileNo: user.Mobile,
      })),
    ),
});
