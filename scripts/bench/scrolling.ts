// The longest frame while a list of 2,000 purchase orders is scrolled from its first card to its last.
import type { Components } from '@ionic/core';
import type { Page } from '@playwright/test';
import { sampleCompany } from '../../company/sample-company';
import { API_ENDPOINT } from '../../src/constants/settings';
import { type Measure, median, ms, type Phone, screen, SLOWER, withPhone } from './phone';

const ROWS = 2000;
/** So many rows are measured at either end of the list; between them the processor has its full speed. */
const STRETCH = 150;
const ORDERS = 'Purchase/GetPurchaseOrderApprovalsByUserID';
const LIST = 'purchaseOrderApprovals';
/** A hard flick, in pixels a second, kept up all the way. */
const SPEED = 6000;

export async function* measure(): ReturnType<Measure> {
  const company = await companyWithOrders();
  // Once is enough: that is some hundred frames.
  const frames = await withPhone({ company, role: 'approver' }, scrollThrough);
  const longest = Math.max(...frames);
  const long = frames.filter((frame) => frame > 100).length;
  yield {
    what: 'Scrolling a list of 2,000 rows, at both ends, longest frame',
    figure: `${ms(longest)}; median ${ms(median(frames))}, ${long} of ${frames.length} over 100 ms`,
    aim: 'at most 100 ms',
    isMet: longest <= 100,
  };
}

async function companyWithOrders() {
  const company = sampleCompany();
  const address = `http://company${API_ENDPOINT}${ORDERS}/${company.people.approver.user.UserID}`;
  const orders = await (await company.reply(new Request(address))).json();
  const order = (_: unknown, i: number) => ({
    ...orders[i % orders.length],
    ProgramRowID: i + 1,
    PoNumber: `PO/2026/${i + 1}`,
  });
  company.answer(ORDERS, Array.from({ length: ROWS }, order));
  return company;
}

async function scrollThrough(phone: Phone) {
  const { page, slowDown } = await phone.start(`/?screen=${LIST}`);
  await page
    .locator(`${screen(LIST)} .card.tappable`)
    .first()
    .waitFor();
  await page.locator('.running').waitFor({ state: 'detached' });

  const first = await scrollTo(page, STRETCH);
  await slowDown(1);
  await scrollTo(page, ROWS - STRETCH);
  await slowDown(SLOWER);
  return [...first, ...(await scrollTo(page, ROWS))];
}

/** The frames until so many cards are there. */
const scrollTo = (page: Page, rows: number) =>
  page.evaluate(
    async ([list, rows, speed]) => {
      const scroller = await document
        .querySelector<Element & Components.IonContent>(`${list} ion-content`)!
        .getScrollElement();
      const sheets = document.querySelector(`${list} card-list`)!.children;
      // Searching the page for cards in every frame would take longer than drawing them.
      const cards = () => [...sheets].reduce((sum, sheet) => sum + sheet.childElementCount, 0);
      let before = performance.now();
      return stopwatch.frames(() => {
        const now = performance.now();
        scroller.scrollTop += (speed * (now - before)) / 1000;
        before = now;
        return cards() < rows;
      });
    },
    [screen(LIST), rows, SPEED] as const,
  );
