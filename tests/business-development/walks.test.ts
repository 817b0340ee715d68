import { expect, test } from '../company-test';
import { field, save, tap } from './steps';

for (const [list, name, card, label, kept, value, photo] of [
  [
    'ViewLeadProfile',
    'AddLeadProfile',
    'LD/0001',
    'Designation',
    'Contact No',
    '9820020001,9820020002',
    'visiting card.png',
  ],
  [
    'ViewUpcomingProjects',
    'UpcomingProjects',
    'Hingna Bus Depot',
    'Contact Person',
    'State',
    'Maharashtra',
    'plot.png',
  ],
  [
    'ViewVendors',
    'AddNewVendor',
    'Bhosale Formwork',
    'Contact Person',
    'Man Power Strength',
    '85',
    'yard.png',
  ],
] as const) {
  test(`${card} is edited twice and loses nothing`, async ({ app }) => {
    const form = app.screen(name);
    await app.signIn('approver', list);
    for (const text of ['First', 'Second']) {
      await app.screen(list).getByText(card).click();
      await expect(app.fileLine(form, photo)).toHaveCount(1);
      await expect(form.getByLabel(kept)).toHaveValue(value);
      await field(form, label).fill(text);
      await save(app, form);
      await expect(app.screen(list)).toContainText(text);
    }
  });
}

test('an edited company shows in its list', async ({ app }) => {
  const [list, form] = [app.screen('ViewCompanyMaster'), app.screen('AddCompanyMaster')];
  await app.signIn('approver', 'ViewCompanyMaster');
  await list.getByText('Tapti Polymers').click();
  await field(form, 'Company Name').fill('Tapti Resins');
  await save(app, form);
  await expect(list).toContainText('Tapti Resins');
});

test("an activity's actuals show on reopening", async ({ app }) => {
  const [day, form] = [app.screen('TimeSheetEventModal'), app.screen('ActivityPlannerDetails')];
  await app.signIn('approver', 'ActivityTimesheet');
  await tap(app.screen('ActivityTimesheet'), '5, activities');
  await tap(day, 'Call about the site visit');
  await field(form, 'Information Shared').fill('Rates');
  await save(app, form);
  await tap(day, 'Call about the site visit');
  await expect(field(form, 'Information Shared')).toHaveValue('Rates');
});

test('without rights a vendor is found by category, and only read', async ({ app }) => {
  const list = app.screen('ViewVendors');
  await app.signIn('referrer', 'ViewVendors');
  await expect(list.getByText('Narmada Traders')).toBeVisible();
  await expect(list.locator('ion-fab')).toHaveCount(0);
  await tap(list, 'Search');
  await list.getByRole('searchbox').fill('steel');
  await tap(list, 'Narmada Traders');
  await expect(app.screen('ViewVendorDetails')).toContainText('Reinforcement Steel');
});
