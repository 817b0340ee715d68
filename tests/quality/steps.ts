import type { Locator } from '@playwright/test';
import type { Role } from '../../company/model/people';
import { type App, expect } from '../company-test';
import { tap } from '../locators';

export const APPROVED = 'Quality Check List Slip has been approved successfully';

export async function leave(screen: Locator, button = 'Back') {
  await tap(screen, button);
  await expect(screen).toHaveCount(0);
}

/** Fills the open form with a place in Pune. */
export async function choosePlace(app: App, activity: string) {
  const form = app.screen('QualityCheckList');
  await app.select(form, 'Select Project', 'Lakeview Towers, Pune');
  await app.select(form, 'Select Activity', activity);
  await app.select(form, 'Select Section', 'Tower B');
  await app.select(form, 'Select Location', '7th Floor');
  await app.select(form, 'Select Unit', 'Pour 1');
  await app.pick(form, 'Start Date', '2025-03-05');
}

/** Goes from the form to the points of a type, does the work there, and comes back. */
export async function inType(app: App, type: string, work: () => Promise<void>) {
  await tap(app.screen('QualityCheckList'), 'Go to Parameter List');
  await app.screen('ParameterTypes').getByText(type).click();
  await work();
  await leave(app.screen('ParameterTypeList'), 'Update');
  await leave(app.screen('ParameterTypes'));
}

export async function openPoint(app: App, point: string): Promise<Locator> {
  await app.screen('ParameterTypeList').getByText(point).click();
  return app.screen('EditParameter');
}

export async function answerPoint(app: App, point: string, answer: string, photo?: string) {
  const editor = await openPoint(app, point);
  await tap(editor, answer);
  if (photo) {
    await app.addPhoto(editor, photo);
    await app.upload(editor, photo);
  }
  await leave(editor, 'Save');
}

/** The second question comes only where no point is at NO. */
export async function save(app: App, wish?: 'Save for Later' | 'Send for Approval') {
  await tap(app.screen('QualityCheckList'), 'Save');
  await app.answer('Are you sure to submit Quality Checklist?', 'OK');
  if (wish) await app.answer('Great!! You have checked all points', wish);
}

/** All points, then those at YES, NO and N/A. */
export const expectCounts = (app: App, ...counts: number[]) =>
  expect(app.screen('QualityCheckList').getByRole('definition')).toHaveText(counts.map(String));

export async function openDrafts(app: App) {
  await app.signIn('engineer', 'ViewCheckList');
  await app.screen('ViewCheckList').getByText('Draft -').click();
}

export const editDraft = (app: App, code: string) =>
  tap(app.screen('ViewChecklistCard').locator('.card', { hasText: code }), 'Edit');

export async function openPending(app: App, role: Role, code: string) {
  await app.signIn(role, 'RFIApprovals');
  await app.screen('RFIApprovals').getByText(code).click();
}
