import { chainOfProject } from '../company/model/approvals';
import { API_ENDPOINT, APP_VERSION } from '../src/constants/settings';
import { expect, test } from './company-test';

/** Plain requests, as the app's services send them. */
const api = test.extend<{ ask: (path: string, body?: unknown) => Promise<Response> }>({
  ask: async ({ baseURL }, use) =>
    use((path, body) =>
      fetch(
        baseURL + API_ENDPOINT + path,
        body === undefined ? {} : { method: 'POST', body: JSON.stringify(body) },
      ),
    ),
});

api('takes a path apart before decoding it', async ({ ask, company }) => {
  const { approver, secondApprover } = company.people;
  const { ProgramRowID: id } = company.approvals.add('MRIS', { TransactionCode: 'MRIS/1' });
  const approve = (remarks: string) =>
    ask(
      `Common/ChangeApprovalStatus/${id}/101/10490/3/${remarks}/${approver.user.UserID}/${secondApprover.user.UserID}`,
    );

  expect(await (await approve('50%25%20%2F%20half')).json()).toBe(1);
  expect(company.approvals.find(id)?.history[0]).toMatchObject({ Action: 'Approved', Remarks: '50% / half' });

  await approve('');
  expect(company.calls('Common/ChangeApprovalStatus')[1].args).toMatchObject({
    remarks: '',
    actionedUserId: '2',
  });

  expect((await approve('50/60')).status).toBe(404);
  expect(company.unknown.splice(0)).toHaveLength(1);
});

api('takes the closing "/" and the query keys of a call as they are declared', async ({ ask, company }) => {
  expect((await ask('Common/GetLatestAppVersion/')).status).toBe(200);
  expect((await ask('Common/GetLatestAppVersion')).status).toBe(404);
  expect(
    (await ask('Common/DisApproveTransaction?ID=1&EntityID=2&DisApprovalRemarks=a%26b&ActionedBy=3')).status,
  ).toBe(200);
  expect(
    (await ask('Common/DisApproveTransaction?ID=1&EntityID=2&DisApprovalRemarks=a&b&ActionedBy=3')).status,
  ).toBe(404);
  expect(company.unknown.splice(0)).toHaveLength(2);
});

api('fails, answers otherwise, waits and is mended', async ({ ask, company }) => {
  const version = 'Common/GetLatestAppVersion';

  company.fail(version, 503, 'Closed for the night');
  const failed = await ask(`${version}/`);
  expect([failed.status, await failed.json()]).toEqual([503, 'Closed for the night']);

  company.fail(version);
  await expect(ask(`${version}/`)).rejects.toThrow();

  company.answer(version, undefined);
  expect(await (await ask(`${version}/`)).text()).toBe('');

  company.mend(version);
  const release = company.hold(version);
  let answered = false;
  const waiting = ask(`${version}/`).then((reply) => ((answered = true), reply.json()));
  await expect.poll(() => company.calls(version)).toHaveLength(4);
  await ask('User/GetUserNames/');
  expect(answered).toBe(false);
  release();
  expect(await waiting).toMatchObject([{ ANDROIDVERSION: APP_VERSION }]);

  expect(() => company.fail('Common/GetLatestVersion')).toThrow('Common/GetLatestVersion');
});

api('moves a transaction through its approvers', async ({ company }) => {
  const { approvals, people } = company;
  const [engineer, approver, second, referrer] = [
    people.engineer.user.UserID,
    people.approver.user.UserID,
    people.secondApprover.user.UserID,
    people.referrer.user.UserID,
  ];
  const { ProgramRowID: id } = approvals.draft('Operator Logbook', { TransactionCode: 'LOG/1' });
  const waitsFor = (userId: number) =>
    approvals.waiting(userId, 'Operator Logbook').some(({ ProgramRowID }) => ProgramRowID === id);

  expect(approvals.next(id, engineer)).toMatchObject([{ UserID: approver, UserName: 'Meera Kulkarni' }]);
  expect(approvals.approve(id, engineer, 'null', approver)).toBe(1);
  expect(waitsFor(approver)).toBe(true);

  expect(approvals.refer(id, approver, referrer)).toBe(1);
  expect(approvals.approve(id, approver, 'null', second)).toContain('does not wait for you');
  expect(approvals.approve(id, referrer, 'Fine', approver)).toBe(1);
  expect(approvals.approve(id, approver, 'null', second)).toBe(1);
  expect(approvals.disapprove(id, second, 'Hours are missing')).toBe(1);
  expect(waitsFor(second)).toBe(false);

  expect(approvals.find(id)?.history).toMatchObject([
    { ActionedBy: 'Meera Kulkarni', Action: 'Approved', IsReference: 'Reference' },
    { ActionedBy: 'Suresh Patil', Action: 'Approved', Remarks: 'Fine' },
    { ActionedBy: 'Meera Kulkarni', Action: 'Approved', Remarks: null },
    { ActionedBy: 'Rajesh Iyer', Action: 'DisApproved', Remarks: 'Hours are missing' },
  ]);
});

api("follows an area's own workflow, also before a transaction is saved", async ({ ask, company }) => {
  const { approvals, people } = company;
  const [engineer, approver] = [people.engineer.user.UserID, people.approver.user.UserID];
  approvals.define('Budget Material Control', { chain: chainOfProject, returnsToCreator: true });
  const firstIn = async (project: number) =>
    (await ask(`Common/GetNextApprover/0/${project}/10280/${engineer}`)).json();
  expect(await firstIn(101)).toMatchObject({ Table: [{ UserID: approver }] });
  expect((await firstIn(102)).Table).toHaveLength(2);
  expect(await firstIn(103)).toBe('No records in Details');

  const budget = approvals.add('Budget Material Control', { TransactionCode: 'BMC/1', ID: 77 });
  await ask(`Common/DisApproveTransaction?ID=77&EntityID=10280&DisApprovalRemarks=No&ActionedBy=${approver}`);
  expect(approvals.waiting(engineer, 'Budget Material Control')).toContain(budget);
  expect(approvals.approve(budget.ProgramRowID, engineer, 'null', approver)).toBe(1);
  expect(budget.history.map(({ Action }) => Action)).toEqual(['DisApproved', 'Awaiting Approval']);
});

api('grants a right to one person only', async ({ company }) => {
  const { approver, secondApprover } = company.people;
  company.grant('approver', 'ManageCanteen', 'Admin');
  expect(approver.rights.filter((right) => !secondApprover.rights.includes(right))).toMatchObject([
    { PageName: 'ManageCanteen.aspx' },
  ]);
});

api('lets a non-conformity take the person who is chosen later', async ({ ask }) => {
  const [{ ID }] = await (await ask('Safety/RoutineCheckList/GetRoutineCheckList/101')).json();
  const routine = await (await ask(`Safety/RoutineCheckList/GetRoutineCheckListByID/${ID}`)).json();
  const raised = async () => {
    const all = await (await ask('Safety/NonConformity/GetSiteObservationNCRForSafety/2/101/3')).json();
    const nc = all.find(({ AuditType }: { AuditType: string }) => AuditType === 'Routine Checklist');
    return (await (await ask(`Safety/NonConformity/GetNCRDetailsForSafetyByID/${nc.ID}`)).json()).Table[0];
  };
  expect(await raised()).toMatchObject({ ResponsiblePerson1: 'Arjun Pawar' });
  await ask('Safety/RoutineCheckList/UpdateRoutineChecklist/', {
    ...routine.Table[0],
    CheckListDetails: routine.Table1.map((point: object) => ({ ...point, ConcernPersonID: 507 })),
    DocumentDetails: [],
  });
  expect(await raised()).toMatchObject({ ResponsiblePerson1: 'Imran Shaikh' });
});

api('has orders and bills that add up', async ({ company: { approvals } }) => {
  const documents = approvals.all('Purchase Order', 'Purchase Bill').map(({ fields, details }) => {
    const lines = (details as Record<string, number>[]).map((line) => line['Amount'] ?? line['TotalAmount']);
    const charges = Object.keys(fields).filter((name) => /^OtherCharge(Tax)?Amount/.test(name));
    const parts = [...lines, ...charges.map((name) => fields[name] as number)];
    return [
      fields['NetPoAmt'] ?? fields['NetBillAmt'],
      Math.round(100 * parts.reduce((a, b) => a + b)) / 100,
    ];
  });
  for (const [total, sum] of documents) expect(sum).toBe(total);
});

api('keeps an uploaded file at its stored path', async ({ baseURL }) => {
  const form = new FormData();
  form.append('file', new File(['a letter'], 'my letter #1.txt', { type: 'text/plain' }));
  const reply = await fetch(`${baseURL}${API_ENDPOINT}Leave/UploadLeaveDocument`, {
    method: 'POST',
    body: form,
  });
  const { path, FileName, FileContentType } = await reply.json();
  expect([FileName, FileContentType]).toEqual(['1_my letter #1.txt', 'text/plain']);

  const stored = path.slice(path.lastIndexOf('/UploadedFiles')).replaceAll('\\', '/');
  const file = await fetch(baseURL + stored.split('/').map(encodeURIComponent).join('/'));
  expect(await file.text()).toBe('a letter');
});

api('hands a notification to its recipient until it is read', async ({ ask, company }) => {
  const { UserID } = company.people.engineer.user;
  const log = async (action: string) => (await ask(`NotificationLog/${action}/${UserID}`)).json();
  expect(await log('GetMobileAppNotificationLog')).toBe('No Record Found');

  const entry = {
    AssignedTo: UserID,
    NotificationCategory: 'Leave Approval',
    NotificationContent: 'Approved',
    UserID: 10,
  };
  await ask('NotificationLog/InsertMobileAppNotificationLog/', entry);
  await ask('NotificationLog/InsertMobileAppNotificationLog/', entry);
  expect(await log('GetMobileNotificationLogCount')).toEqual([{ count: 2 }]);

  const ids = (await log('GetMobileAppNotificationLog')).map((row: { ID: number }) => row.ID);
  await ask('NotificationLog/UpdateMobileAppNotificationLog/', { ID: ids.join(','), UserID });
  expect(await log('GetMobileNotificationLogCount')).toEqual([{ count: 0 }]);
});
