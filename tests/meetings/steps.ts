import type { Locator } from '@playwright/test';
import type { Company } from '../../company/model/company';

export const cards = (screen: Locator) => screen.locator('card-sheet > .tappable');

export const posted = (company: Company, action: string) =>
  company.calls(`MeetingDetails/${action}`).map(({ body }) => body);
