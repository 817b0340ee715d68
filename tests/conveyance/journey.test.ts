import type { Role } from '../../company/model/people';
import { expect, test } from '../company-test';
import { button, card } from '../locators';
import { enterTrip, field, formOf, send } from './claim-form';

test('one claim is approved to the end, another is corrected and handed to a referrer', async ({
  app,
  company,
}) => {
  test.slow();
  const home = app.screen('Tabs2Component');
  const form = formOf(app);
  const own = app.screen('Conveyance').nth(1);
  const list = app.screen('ConveyanceApproval');
  const detail = app.screen('ConveyanceApprovalDetail');
  const [TRIP, RIDE] = ['05/03/2021', '06/03/2021'];

  const openPending = async (role: Role, count: number, day: string) => {
    await app.signIn(role, 'Tabs2Component');
    await button(home, /Conveyance/)
      .filter({ hasText: String(count) })
      .click();
    await card(list, day).click();
  };
  const decide = async (decision: string, toast: string) => {
    await detail.getByLabel('Enter Remarks').fill(`${decision}d after a call`);
    await button(detail, decision).click();
    await app.toast(toast);
    await expect(detail).toHaveCount(0);
  };

  await app.signIn('employee', 'Conveyance');
  await enterTrip(app);
  await app.addPhoto(form, 'toll.png', 'Add File');
  await app.upload(form, 'toll.png');
  await send(app);
  await button(own, 'Back').click();
  await app.pick(form, 'Visit Date', '2021-03-06');
  await app.select(form, 'Select Conveyance Type', 'Other');
  await field(form, 'From').fill('Swargate');
  await field(form, 'To').fill('Hinjewadi');
  await app.select(form, 'Mode Of Transportation', 'Bus');
  await field(form, 'Purpose').fill('Bank guarantee');
  await field(form, 'Extra KM').fill('21');
  await field(form, 'Amount').fill('450');
  await field(form, 'Remark').fill('Both ways');
  await send(app);
  await expect(card(own, '/03/2021')).toHaveText([
    /Bus.*Swargate.*Hinjewadi.*21.*450/s,
    /Car.*Pune.*Thane.*148.*1332/s,
  ]);

  await openPending('supervisor', 4, TRIP);
  await expect(detail.locator('file-picture img')).toHaveJSProperty('naturalWidth', 1);
  await decide('Approve', 'Conveyance Approved Successfully');
  await expect(card(list, TRIP)).toHaveCount(0);
  await card(list, RIDE).click();
  await decide('Disapprove', 'Disapproved Conveyance successfullly');

  await openPending('bothWings', 1, TRIP);
  await decide('Approve', 'Conveyance Approved Successfully');
  await expect(list).toHaveCount(0);

  await openPending('employee', 1, RIDE);
  await field(form, 'Amount').fill('45');
  await send(app, 'Update');
  await app.toast('No Conveyance Approval Found..!!');
  await expect(list).toHaveCount(0);

  await openPending('supervisor', 3, RIDE);
  await button(detail, 'Reference').click();
  await app.choose('Select Referrer', 'Priya Nair');
  await app.toast('Reference Applied Successfully');
  expect(company.approvals.pending(8, 'Conveyance')).toMatchObject([{ Amount: 45 }]);

  await app.signIn('employee', 'Conveyance', { category: 'view' });
  await button(card(form, RIDE), 'Audit Trail').click();
  await expect(app.screen('ConveyanceAuditTrail').locator('.card')).toHaveText([
    /Sunita Rao\s*DisApproved.*Disapproved after a call/s,
    /Sunita Rao\s*Approved/,
    /Priya Nair\s*Awaiting Approval/,
  ]);

  await app.open('ConveyancereportComponent');
  const report = app.screen('ConveyancereportComponent');
  await app.select(report, 'Employee Name', 'Rohan Joshi');
  await app.select(report, 'Month', 'March');
  await app.select(report, 'Year', '2021');
  await button(report, 'Preview').click();
  await expect(report.locator('tbody tr')).toHaveText([
    /05\/03\/2021.*March.*Thane.*Car.*1332.*Approved/,
    /06\/03\/2021.*Other.*Swargate.*Bus\s*0\s*45\s*Both ways.*Awaiting Approval/,
  ]);
});
