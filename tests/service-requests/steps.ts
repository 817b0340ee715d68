import type { Page } from '@playwright/test';
import { type App, expect } from '../company-test';
import { button } from '../locators';

export async function addAssignee(app: App, kind: string, typed: string, name: string) {
  const screen = app.screen('AssignMechanic');
  await app.suggest(screen, `${kind} Name`, typed, name);
  await button(screen, 'Add').click();
}

export async function saveAssignees(app: App) {
  await button(app.screen('AssignMechanic'), 'Save').click();
  await app.answer('Are you sure to assign these Mechanics?');
}

export async function submitRequest(app: App) {
  await button(app.screen('ServiceRequest'), 'Submit').click();
  await app.answer('Are you sure to submit Service Request?');
}

export async function submitReport(app: App) {
  await button(app.screen('SubmitServiceRequest'), 'Submit').click();
  await app.answer('Are you sure you want to Submit Service Request Report?');
}

export async function fillReport(app: App, status: string, start: string, end: string) {
  const screen = app.screen('SubmitServiceRequest');
  await app.select(screen, 'Repair Status', status);
  await app.pick(screen, 'Start Time', start);
  await app.pick(screen, 'End Time', end);
  await app.pick(screen, 'Repair Date', '2024-03-05');
}

export const covered = (page: Page, text: string) =>
  expect(page.getByText(text, { exact: true })).toBeVisible();
