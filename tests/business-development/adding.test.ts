import { expect, test } from '../company-test';
import { card } from '../locators';
import { field, save, tap } from './steps';

test('a new company is listed, and a lead of it keeps two numbers and a photo', async ({ app }) => {
  test.slow();
  const [company, form] = [app.screen('AddCompanyMaster'), app.screen('AddLeadProfile')];
  await app.signIn('approver', 'CompanyMasterDashboard');
  await tap(app.screen('CompanyMasterDashboard'), 'Add Company Master');
  await field(company, 'Company Name').fill('Konkan Ports');
  await app.select(company, 'Company Type', 'Industrial');
  await save(app, company);
  await tap(app.screen('CompanyMasterDashboard'), 'View Company Master');
  await expect(app.screen('ViewCompanyMaster')).toContainText('Konkan Ports');

  await app.open('LeadProfileDashboard');
  await tap(app.screen('LeadProfileDashboard'), 'Add Lead Profile');
  await field(form, 'Lead Name').fill('Maya Sawant');
  await field(form, 'Contact No').fill('9820020021,9820020022');
  await app.select(form, 'Select Client Company', 'Konkan Ports');
  await app.addPhoto(form, 'card.png', 'Add File');
  await tap(form, 'Save');
  await app.toast('Please upload all the files first.');
  await app.upload(form, 'card.png');
  await save(app, form);

  await tap(app.screen('LeadProfileDashboard'), 'View Lead Profile');
  const lead = card(app.screen('ViewLeadProfile'), 'Maya Sawant');
  await expect(lead).toContainText('Konkan Ports');
  await lead.click();
  await expect(field(form, 'Contact No')).toHaveValue('9820020021,9820020022');
  await expect(app.fileLine(form, 'card.png')).toHaveCount(1);
});

test('a new project keeps its suggested city and its photo', async ({ app }) => {
  test.slow();
  const [menu, form] = [app.screen('UpcomingProjectsDashboard'), app.screen('UpcomingProjects')];
  await app.signIn('approver', 'UpcomingProjectsDashboard');
  await tap(menu, 'Add Upcoming Projects');
  await field(form, 'Project Name').fill('Adajan Hospital');
  await app.suggest(form, 'City', 'Sur', 'Surat');
  await expect(field(form, 'State')).toHaveValue('Gujarat');
  await app.select(form, 'Project Type', 'Hospital');
  await app.select(form, 'Project Status', 'Intersted');
  await app.addPhoto(form, 'site.png', 'Add File');
  await app.upload(form, 'site.png');
  await save(app, form);

  await tap(menu, 'View Upcoming Projects');
  await app.screen('ViewUpcomingProjects').getByText('Adajan Hospital').click();
  await expect(field(form, 'City')).toHaveValue('Surat');
  await expect(field(form, 'State')).toHaveValue('Gujarat');
  await expect(app.fileLine(form, 'site.png')).toHaveCount(1);
});

test('a new vendor keeps its categories and its photo, and is found by category', async ({ app }) => {
  test.slow();
  const [list, form] = [app.screen('ViewVendors'), app.screen('AddNewVendor')];
  await app.signIn('approver', 'ViewVendors');
  await tap(list, 'Add New Vendor');
  await field(form, 'Party Name').fill('Kadam Pipes');
  await form.getByRole('radio', { name: 'Purchase' }).click();
  await field(form, 'Contact Person').fill('Sunil Kadam');
  await form.getByLabel('Contact Number').fill('9820030003');
  await app.select(form, 'Select State', 'Goa');
  for (const category of ['Plumbing', 'Waterproofing']) {
    if (!(await field(form, 'Category').isVisible())) await tap(form, 'Add Category');
    await app.suggest(form, 'Category', category.slice(0, 4), category);
    await expect(form.getByRole('button', { name: `Remove ${category}` })).toBeVisible();
  }
  await app.addPhoto(form, 'shop.png', 'Add Document');
  await app.upload(form, 'shop.png');
  await save(app, form);

  await expect(list).toContainText('Kadam Pipes');
  await tap(list, 'Search');
  await list.getByRole('searchbox').fill('plumb');
  await tap(list, 'Kadam Pipes');
  for (const text of ['Plumbing', 'Waterproofing', 'Goa', 'shop.png']) {
    await expect(app.screen('ViewVendorDetails')).toContainText(text);
  }
});
