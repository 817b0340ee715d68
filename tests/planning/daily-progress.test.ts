import { expect, posted, test } from '../company-test';
import { button, cards, field } from '../locators';
import { THANE, TOLD, WRONG } from '../names';
import { asked } from './steps';

const [LIST, DETAIL] = ['DPRApprovals', 'DPRApprovalDetail'];
const PENDING = 'DailyProgress/GetDailyProgressApprovalByUserID';
const REPORT = 'DailyProgress/GetDailyProgressByID';
const STATUS = 'Common/ChangeApprovalStatus';
const DISAPPROVE = 'Common/DisApproveTransaction';
const APPROVED = 'Daily Progress Approved Successfully';

test('a report is read and passed on; the next approver finds its history and disapproves it', async ({
  app,
  company,
}) => {
  const [list, detail, trail] = [app.screen(LIST), app.screen(DETAIL), app.screen('AuditTrail')];
  await app.signIn('approver', LIST);
  await list.getByText('DPR/2026/0311').click();
  await expect(detail.locator('.header-band')).toHaveText(
    /Lakeview.*0311.*Constraints : Tower crane.*Proposed Action Plan : Night shift/s,
  );
  for (const heading of ['Critical Indent Details', 'Daily Manpower Details', 'BOQ Details'])
    await button(detail, heading).click();
  await expect(detail.locator('.part')).toHaveText([
    /Fe 500D - 12.5\sMT\..*IND\/2026\/0229.*Remarks : Stock lasts/s,
    /Binding Wire.*\d\d\/\d\d\/\d\d\s*$/s,
    /Shree Ganesh.*Carpenter\s+12\s+30\s+42\s*$/s,
    /Fitter\s+18\s+9\s+27.*Remarks : Four left/s,
  ]);
  await expect(detail.getByRole('row').last().getByRole('cell')).toHaveText([
    'Aluminium formwork',
    '96400',
    '410',
  ]);

  await button(detail, 'Approve').click();
  await app.toast(APPROVED);
  await expect(cards(list)).toHaveText([/0312/, /0313/]);
  expect(asked(company, 'Common/GetNextApprover')).toEqual(['7311/101/10270/2']);
  expect(asked(company, STATUS)).toEqual(['7311/101/10270/3/null/2/3']);
  await expect
    .poll(() => company.calls(TOLD)[0]?.body)
    .toEqual({
      AssignedTo: 3,
      NotificationCategory: 'New DPR Approval',
      NotificationContent:
        'Meera Kulkarni has approved Daily Progress Report. Daily Progress Report is waiting for your approval',
      UserID: 2,
    });

  await app.signIn('secondApprover', LIST);
  await list.getByText('Audit Trail').click();
  await expect(trail.locator('.card')).toHaveText([/Meera.*Approved/s, /Rajesh.*Awaiting Approval/s]);
  expect(asked(company, 'Common/GetAuditTrail')).toEqual([
    `${company.approvals.find(7311)?.ProgramRowID}/10270`,
  ]);
  await button(trail, 'Back').click();

  await list.getByText('DPR/2026/0311').click();
  await button(detail, 'Disapprove').click();
  await app.toast('Please enter remarks');
  await field(detail, 'Enter Remarks').fill('Crane log & photos missing');
  await button(detail, 'Disapprove').click();
  await app.toast('Disapproved Daily Progress Report successfullly');
  await app.toast('No Planning Approvals Found');
  await expect(list).toHaveCount(0);
  expect(asked(company, DISAPPROVE)).toEqual(['7311/10270/Crane log & photos missing/3']);
});

test('one of several next approvers is chosen, and the last approval goes to nobody', async ({
  app,
  company,
}) => {
  const [list, detail] = [app.screen(LIST), app.screen(DETAIL)];
  await app.signIn('approver', LIST);
  await app.select(list, 'Select Project', THANE);
  await expect(cards(list)).toHaveText([/0312/]);
  await list.getByText('DPR/2026/0312').click();
  await expect(detail.locator('.header-band')).toHaveText(/piling only at night\s*$/);
  await expect(detail.locator('fold-section')).toHaveText(['Daily Manpower Details', 'BOQ Details']);
  await button(detail, 'Approve').click();
  await app.choose('Select Next Approver');
  await app.toast('Please Select Next Approver');
  await button(detail, 'Approve').click();
  await app.choose('Select Next Approver', 'Kavita Menon');

  await expect(cards(list)).toHaveText([/0311/, /0313/]);
  await list.getByText('DPR/2026/0313').click();
  await button(detail, 'Approve').click();
  await expect(cards(list)).toHaveText([/0311/]);
  expect(asked(company, STATUS)).toEqual(['7312/102/10270/3/null/2/4', '7313/103/10270/3/null/2/0']);
  await expect.poll(() => posted(company, TOLD)).toMatchObject([{ AssignedTo: 4 }, { AssignedTo: 0 }]);
});

test('a report that lacks a table shows the others; emptied remarks pass, and a refusal is told', async ({
  app,
  company,
}) => {
  const detail = app.screen(DETAIL);
  company.answer(REPORT, {
    Table: [],
    Table2: [{ ContractorName: 'Patil & Sons', Skilled: '4', UnSkilled: '5', Remarks: '' }],
  });
  company.answer(DISAPPROVE, 'The report has been withdrawn');
  await app.signIn('approver', DETAIL, { approval: company.approvals.pending(2, 'Planning')[0] });
  await app.toast(WRONG);
  await expect(detail.locator('.header-band')).toHaveText(/Constraints :\s*Proposed Action Plan :\s*$/);
  await button(detail, 'Daily Manpower Details').click();
  await expect(detail.locator('.part')).toHaveText([/Patil & Sons\s+4\s+5\s+9\s*$/]);

  await field(detail, 'Enter Remarks').fill('x');
  await field(detail, 'Enter Remarks').fill('');
  await button(detail, 'Disapprove').click();
  await app.toast('The report has been withdrawn');
  await expect(button(detail, 'Approve')).toBeDisabled();
});

test('a failed request keeps what is known of the chosen project', async ({ app, company }) => {
  const list = app.screen(LIST);
  await app.signIn('approver', LIST);
  await expect(cards(list)).toHaveCount(3);
  company.fail(PENDING);
  await app.select(list, 'Select Project', THANE);
  await expect(list.getByText(WRONG)).toBeVisible();
  await expect(cards(list)).toHaveText([new RegExp(THANE)]);
  company.answer(PENDING, {});
  await app.select(list, 'Select Project', 'All');
  await expect(cards(list)).toHaveCount(3);
  await expect(list.getByText(WRONG)).toBeVisible();
});
