// From the lifted finger until the next screen's title bar is painted: the first time after a start, and the second.
import type { Page } from '@playwright/test';
import type { Role } from '../../company/model/people';
import { type Measure, median, ms, type Phone, repeat, screen, withPhone } from './phone';

const RUNS = 5;
/** How long the user looks at a screen before he taps. */
const GLANCE = 2000;

interface Tap {
  name?: string;
  on: string;
  opens: string;
  content?: string;
}

/**
 * The ways from a home, tap by tap. A tap with a name is measured; so is the time until its `content` shows,
 * so that a frame cannot be early at the cost of what stands in it.
 */
const WALKS: { role: Role; taps: Tap[] }[] = [
  {
    role: 'approver',
    taps: [
      {
        name: 'list',
        on: '.tile:has-text("Purchase Order")',
        opens: 'purchaseOrderApprovals',
        content: '.card.tappable',
      },
      {
        name: 'detail',
        on: '.card.tappable .cell',
        opens: 'purchaseOrderApprovalDetail',
        content: 'ion-content .card:not(.place)',
      },
    ],
  },
  {
    role: 'employee',
    taps: [
      {
        name: 'leave form',
        on: '.tile:has-text("Apply Leave")',
        opens: 'APPLYLEAVEPage',
        content: 'field-box',
      },
    ],
  },
  {
    role: 'approver',
    taps: [
      { on: '.tile:has-text("Upcoming Project")', opens: 'UpcomingProjectsDashboard' },
      // No other form opens with as many fields: twenty.
      {
        name: 'largest form',
        on: 'button:has-text("Add Upcoming")',
        opens: 'UpcomingProjects',
        content: 'field-box',
      },
    ],
  },
];

export async function* measure(): ReturnType<Measure> {
  for (const { role, taps } of WALKS) {
    const runs = await repeat(RUNS, () => withPhone({ role }, (phone) => walkTwice(phone, taps)));
    for (const [i, { name }] of taps.entries()) {
      if (!name) continue;
      const [first, second] = (['first', 'second'] as const).map((time) => ({
        frame: median(runs.map((run) => run[time][i].frame)),
        content: median(runs.map((run) => run[time][i].content)),
      }));
      const ratio = first.frame / second.frame;
      yield {
        what: `Tap to the frame of the ${name}, first time`,
        figure: `${ratio.toFixed(2)} times the second, ${ms(first.frame)}; content ${ms(first.content)}`,
        aim: 'at most 1.25 times',
        isMet: ratio <= 1.25,
      };
      yield {
        what: `Tap to the frame of the ${name}, second time`,
        figure: `${ms(second.frame)}; content ${ms(second.content)}`,
        aim: 'at most 300 ms',
        isMet: second.frame <= 300,
      };
    }
  }
}

async function walkTwice(phone: Phone, taps: Tap[]) {
  const { page } = await phone.start();
  const walk = async () => {
    const times = await repeat(taps.length, (i) => timeOfTap(page, taps[i]));
    for (const { opens } of taps.toReversed()) {
      await page.waitForTimeout(GLANCE);
      await page.locator(screen(opens)).getByRole('button', { name: 'Back' }).tap();
      await page.locator(screen(opens)).waitFor({ state: 'detached' });
    }
    return times;
  };
  return { first: await walk(), second: await walk() };
}

async function timeOfTap(page: Page, { on, opens, content = 'ion-content' }: Tap) {
  const target = page.locator(`${on} >> visible=true`).first();
  await target.scrollIntoViewIfNeeded();
  const { x, y, width, height } = (await target.boundingBox())!;
  await page.waitForTimeout(GLANCE);

  const watch = await page.evaluateHandle(
    (selectors) => ({
      times: stopwatch.next('pointerup').then(async (lifted) => {
        const [frame, content] = await Promise.all(selectors.map((selector) => stopwatch.shown(selector)));
        return { frame: frame - lifted, content: content - lifted };
      }),
    }),
    [`${screen(opens)} ion-title span`, `${screen(opens)} ${content}`],
  );
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  return watch.evaluate(({ times }) => times);
}
