import { right } from '../../company/model/people';
import { expect, test } from '../company-test';
import { button, card, tap } from '../locators';
import { WRONG } from '../names';

const LIST = 'VendorDirectory/GetVendorDirectory';
const SEARCH = 'VendorDirectory/GetVendorDirectorySearchCriteria';
const STORED = 'VendorDirectory/GetVendorDirectoryByID';

test('somebody without rights finds a vendor and can only read it', async ({ app, company }) => {
  const [list, details] = [app.screen('ViewVendors'), app.screen('ViewVendorDetails')];
  await app.signIn('referrer', 'ViewVendors');
  await expect(card(list, 'Bhosale Formwork')).toHaveText(
    'Bhosale Formwork Contractor Contact Person Dilip Bhosale Contact Number 9820030001 ' +
      'Man Power Strength 85 Updated By Meera Kulkarni',
  );
  await expect(list.locator('ion-fab')).toHaveCount(0);
  await card(list, 'Bhosale Formwork').click();
  await expect(details.locator('dd')).toHaveText([
    'Bhosale Formwork',
    'Contractor',
    'Aluminium and plywood shuttering',
    'Dilip Bhosale',
    '9820030001',
    'Bhosari, Pune',
    'Maharashtra',
    'dilip@bhosale.test',
    '85',
  ]);
  await expect(details.getByRole('link').first()).toHaveAttribute('href', 'tel:9820030001');
  await expect(details.getByRole('link').last()).toHaveAttribute('href', 'mailto:dilip@bhosale.test');
  await expect(details.getByRole('listitem')).toHaveText(['Shuttering', 'Waterproofing']);
  await expect(details.locator('img')).toHaveAttribute('src', /\/UploadedFiles\/Vendor\/yard.png$/);
  await expect(details.getByRole('textbox')).toHaveCount(0);

  await details.getByRole('button', { name: 'back' }).click();
  await tap(list, 'Search');
  await list.getByRole('searchbox').fill('steel');
  await tap(list, /Narmada Traders/);
  await expect(details).toContainText('Reinforcement Steel');
  expect(company.calls(LIST)).toHaveLength(1);
});

for (const [who, rights, isAdministrator, addButtons, opens] of [
  ['who may only add', { CanAdd: 1, CanEdit: 0 }, false, 1, 'ViewVendorDetails'],
  ['who may only edit', { CanAdd: 0, CanEdit: 1 }, false, 0, 'AddNewVendor'],
  ['without the page', undefined, false, 0, 'ViewVendorDetails'],
  ['who administers', undefined, true, 1, 'AddNewVendor'],
] as const) {
  test(`a card opens ${opens} for a user ${who}`, async ({ app, company }) => {
    const person = company.people.withoutRights;
    person.rights = rights ? [{ ...right('VendorDirectory', 'SubContract'), ...rights }] : [];
    person.user.IsAdministrator = isAdministrator;
    const list = app.screen('ViewVendors');
    await app.signIn('withoutRights', 'ViewVendors');
    await expect(card(list, 'Narmada Traders')).toBeVisible();
    await expect(button(list, 'Add New Vendor')).toHaveCount(addButtons);
    await card(list, 'Narmada Traders').click();
    await expect(app.screen(opens)).toBeVisible();
  });
}

test("the bar's cancel keeps the search, the floating button clears it", async ({ app, company }) => {
  company.answer(SEARCH, [
    {
      ID: 1,
      PartyName: 'Found One',
      PartyTypeID: '2',
      ContactNumber: 9820030002,
      CategoryName: 'Sand,,Lime',
    },
    { ID: 2, PartyName: 'Found Two', PartyTypeID: 3, ContactNumber: null, CategoryName: null },
  ]);
  const [list, form] = [app.screen('ViewVendors'), app.screen('AddNewVendor')];
  const bar = list.getByRole('searchbox');
  await app.signIn('approver', 'ViewVendors');
  await tap(list, 'Search');
  await expect(bar).toBeFocused();
  await bar.pressSequentially('S/ a ');
  await expect(list.locator('.heading')).toHaveText(['Found One Purchase', 'Found Two']);
  await expect(list.locator('.pill')).toHaveText(['Sand', '', 'Lime']);
  await expect(list.getByRole('link')).toHaveAttribute('href', 'tel:9820030002');
  expect(company.calls(SEARCH).map(({ path }) => path)).toEqual([`${SEARCH}/S%2F%20a`]);

  await button(list, 'Cancel').click();
  await expect(list.locator('.card')).toHaveText([/Bhosale/, /Narmada/, /Found One/, /Found Two/]);
  await tap(list, /Found One/);
  await button(form, 'Cancel').click();
  await expect(form).toHaveCount(0);
  await tap(list, 'Search');
  await expect(bar).toHaveValue('S/ a');
  await tap(list, 'Close search');
  await expect(list.locator('.card')).toHaveText([/Bhosale/, /Narmada/]);
  await tap(list, 'Search');
  await expect(bar).toHaveValue('');
});

test('only the reply to the present text counts, and a failure keeps none of another', async ({
  app,
  company,
  page,
}) => {
  const list = app.screen('ViewVendors');
  const [bar, found] = [list.getByRole('searchbox'), list.locator('.heading')];
  await app.signIn('approver', 'ViewVendors');
  await tap(list, 'Search');
  const release = company.hold(SEARCH, { text: 'shut' });
  await bar.fill('shut');
  await expect(list.getByLabel('Searching')).toBeVisible();
  await bar.fill('cement');
  await expect(found).toHaveText([/Narmada/]);
  const late = page.waitForEvent('requestfinished', (request) => request.url().endsWith('/shut'));
  release();
  await late;

  company.fail(SEARCH, 500, 'The index is being rebuilt');
  await bar.fill('cements');
  await app.toast('The index is being rebuilt');
  await expect(found).toHaveCount(0);
  company.answer(SEARCH, null);
  await bar.fill('cementsx');
  await expect(found).toHaveCount(0);
  await expect(list).not.toContainText(WRONG);
});

test('a directory or a vendor that did not arrive says so', async ({ app, company }) => {
  company.fail(LIST, 500, 'No directory');
  company.fail(STORED, 500, 'No vendor');
  await app.signIn('approver', 'ViewVendors');
  await app.toast('No directory');
  await expect(app.screen('ViewVendors')).toContainText(WRONG);
  await app.open('ViewVendorDetails', { VendorDetails: { ID: 1 } });
  await app.toast('No vendor');
  await expect(app.screen('ViewVendorDetails')).toContainText(WRONG);
});

test('the details bear missing tables, deleted documents and lost pictures', async ({ app, company }) => {
  company.answer(STORED, {
    Table2: [
      { ID: 1, DocumentName: 'old.png', FilePath: '~/UploadedFiles/Vendor/old.png', RowState: 3 },
      { ID: 2, DocumentName: 'lost.png', FilePath: null },
    ],
  });
  const details = app.screen('ViewVendorDetails');
  await app.signIn('approver', 'ViewVendorDetails', { VendorDetails: { ID: 1 } });
  await expect(details.locator('.document')).toHaveText(['Document Name : lost.png']);
  await expect(details.locator('img')).toHaveAttribute('src', /notfoundImage.png$/);
  await expect(details.getByRole('link')).toHaveCount(0);
  await expect(details).not.toContainText(WRONG);
});
