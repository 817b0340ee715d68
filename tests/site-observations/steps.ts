import type { Locator } from '@playwright/test';
import type { Role } from '../../company/model/people';
import { type App, expect } from '../company-test';
import { button, card, chosen, field } from '../locators';

export const PROJECTS = 'Common/GetProjectsByCompanywiseAndPagewiseUserID';
export const DIRECTORY = 'ServiceRequest/GetEmployeesForServiceRequest';

export const safety = {
  name: 'Safety',
  menu: 'SiteObservationDashboard',
  form: 'AddSiteObservation',
  list: 'ViewSiteObservation',
  detail: 'ViewSiteObservationDetail',
  ncList: 'ViewSafetyNonConformity',
  ncForm: 'AddNonConformitySafety',
  dashboard: 'OpenSafetyNCR',
  hours: '(In Hrs)',
  cause: 'Lack of supervision',
  /** Seeded: one without a non-conformity, one open, one in process, one closed, one whose creator is responsible. */
  ids: { plain: 7003, open: 7006, inProcess: 7005, closed: 7001 },
  ncs: { open: 8004, inProcess: 8003, closed: 8001, own: 8002 },
  calls: {
    rows: 'Safety/SiteObservation/GetSiteObservation',
    byId: 'Safety/SiteObservation/GetSiteObservationByID',
    add: 'Safety/SiteObservation/AddSiteObservation',
    update: 'Safety/SiteObservation/UpdateSiteObservation',
    ncRows: 'Safety/NonConformity/GetSiteObservationNCRForSafety',
    ncById: 'Safety/NonConformity/GetNCRDetailsForSafetyByID',
    ncUpdate: 'Safety/NonConformity/UpdateObservationNCR',
  },
};
export type Side = typeof safety;

export const quality: Side = {
  name: 'Quality',
  menu: 'SiteObservationQualityDashboard',
  form: 'AddSiteQualityObservation',
  list: 'ViewQualitySiteObservation',
  detail: 'ViewQualitySiteObservationDetail',
  ncList: 'ViewNonConformityQuality',
  ncForm: 'AddNonConformityQuality',
  dashboard: 'OpenQCNCR',
  hours: 'Actions To Be Taken(In Hrs)',
  cause: 'Drawing not followed',
  ids: { plain: 7012, open: 7015, inProcess: 7016, closed: 7008 },
  ncs: { open: 8009, inProcess: 8010, closed: 8006, own: 8007 },
  calls: {
    rows: 'Quality/SiteObservation/GetSiteObservation',
    byId: 'Quality/SiteObservation/GetSiteObservationByID',
    add: 'Quality/SiteObservation/InsertSiteObservation',
    update: 'Quality/SiteObservation/UpdateSiteObservation',
    ncRows: 'Quality/NonConformity/GetObservationNCRForQuality',
    ncById: 'Quality/NonConformity/GetNCRDetailsForQualityByID',
    ncUpdate: 'Quality/NonConformity/UpdateObservationNCRQuality',
  },
};

export const rowOf = (app: App, list: string, id: number) => card(app.screen(list), `/${id}`);

/** Fills all that an observation of this type needs, but for its people and its costs. */
export async function describePlace(app: App, side: Side, type: string) {
  const form = app.screen(side.form);
  await expect(chosen(form, 'Select Project')).toHaveText('Lakeview Towers, Pune');
  await app.pick(form, 'Date', '2024-03-05');
  await app.select(form, 'Select Activity', 'Brickwork');
  await app.select(form, 'Select Area', 'Tower B');
  await app.select(form, 'Select Floor', '7th Floor');
  if (side === quality) await app.select(form, 'NCR Type', 'Client');
  await app.select(form, 'Observation Type', type);
  await field(form, 'Observation').fill('Wall out of plumb');
}

export async function saveObservation(app: App, side: Side) {
  await button(app.screen(side.form), 'Save').click();
  await app.answer(`Are you sure to submit Site Observation(${side.name})?`);
}

export async function updateObservation(app: App, side: Side) {
  await button(app.screen(side.detail), 'Update').click();
  await app.answer('Are you sure to Update this Site Observation ?');
}

export async function openObservation(app: App, side: Side, id: number, role: Role = 'approver') {
  await app.signIn(role, side.list);
  await rowOf(app, side.list, id).getByText(`/${id}`).click();
  return app.screen(side.detail);
}

export async function editObservation(app: App, side: Side) {
  await app.signIn('approver', side.list);
  await button(rowOf(app, side.list, side.ids.plain), 'Edit').click();
  return app.screen(side.form);
}

export async function openNC(app: App, side: Side, ID: number, role: Role) {
  await app.signIn(role, side.ncForm, { SiteObservationNC: { ID } });
  const form = app.screen(side.ncForm);
  await expect(form.locator('collapsing-header')).toContainText(`/${ID}`);
  return form;
}

export async function saveNC(app: App, side: Side) {
  await button(app.screen(side.ncForm), 'Save').click();
  await app.answer(`submit NC(${side.name})`);
}

export async function addUploaded(app: App, screen: Locator, name: string) {
  await app.addPhoto(screen, name, 'Add File');
  await app.upload(screen, name);
}

export const deletePhoto = (app: App, screen: Locator, name: string) =>
  button(app.fileLine(screen, name), 'Delete').click();
