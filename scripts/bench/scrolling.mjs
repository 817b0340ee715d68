// The longest frame while a list of 2,000 purchase orders is scrolled from its first card to its last.
import { sampleCompany } from '../../company/sample-company.ts';
import { API_ENDPOINT } from '../../src/constants/settings.ts';
import { median, ms, repeat, screen, withPhone } from './phone.mjs';

const RUNS = 3;
/**
 * The orders are numbered up to this, so the last card reads PO/2026/2000, the text by which the
 * scroll knows its end.
 */
const ROWS = 2000;
const ORDERS = 'Purchase/GetPurchaseOrderApprovalsByUserID';
const LIST = 'purchaseOrderApprovals';
/** A hard flick, in pixels a second, kept up all the way. */
const SPEED = 6000;

export async function* measure() {
  const company = await companyWithOrders();
  const runs = await repeat(RUNS, () => withPhone({ company, role: 'approver' }, scrollThrough));
  const longest = median(runs, (run) => run.longest);
  yield {
    what: 'Scrolling through a list of 2,000 rows, longest frame',
    figure: `${ms(longest)}; at its end after ${Math.round(median(runs, (run) => run.time) / 1000)} s`,
    aim: 'at most 100 ms',
    isMet: longest <= 100,
  };
}

async function companyWithOrders() {
  const company = sampleCompany();
  // A Request takes only a full address, hence the host; it is handed straight to the sample
  // company.
  const address = `http://company${API_ENDPOINT}${ORDERS}/${company.people.approver.user.UserID}`;
  const orders = await (await company.reply(new Request(address))).json();
  // The sample's own orders are dealt out in turn: of three, row 4 would take the first again, as
  // number PO/2026/4.
  const order = (_, i) => ({
    ...orders[i % orders.length],
    ProgramRowID: i + 1,
    PoNumber: `PO/2026/${i + 1}`,
  });
  company.answer(ORDERS, Array.from({ length: ROWS }, order));
  return company;
}

async function scrollThrough(phone) {
  const { page } = await phone.start(`/?screen=${LIST}`);
  await page
    .locator(`${screen(LIST)} .card.tappable`)
    .first()
    .waitFor();
  await page.locator('.strip').waitFor({ state: 'detached' });
  return page.evaluate(
    async ([list, lastNumber, speed]) => {
      // Ionic scrolls an element inside ion-content, so moving ion-content itself would do
      // nothing.
      const scroller = await document.querySelector(`${list} ion-content`).getScrollElement();
      const begin = performance.now();
      let before = begin;
      // The step grows with the time since the last call: 96 pixels after 16 ms, 600 after 100 ms.
      // It is at least one pixel, since a step of none would look like the end.
      const scrollOn = () => {
        const now = performance.now();
        const top = scroller.scrollTop;
        scroller.scrollTop += Math.max(1, (speed * (now - before)) / 1000);
        before = now;
        // The browser holds scrollTop at the end of what is laid out. As the list may still grow
        // there, the last card's number has to agree, and it is looked up only when nothing moves.
        const isStuck = scroller.scrollTop === top;
        return !(
          isStuck && [...document.querySelectorAll(`${list} .card`)].at(-1).textContent.includes(lastNumber)
        );
      };
      return { longest: await stopwatch.longestFrame(scrollOn), time: performance.now() - begin };
    },
    [screen(LIST), `PO/2026/${ROWS}`, SPEED],
  );
}
