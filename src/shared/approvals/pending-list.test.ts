/*
 * Draws a real PendingList with a faked screen and a faked fetch, then acts on the choice field
 * and the cards inside it. open does the setup and returns the handles; after each action a test
 * has to let the list settle before it counts cards or calls. What the screen is told to do lands
 * in one list, in order.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { table } from '../../core/reply';
import { SCREENS, to } from '../../core/screens';
import { CardList } from '../cards/card-list';
import { ChoiceField } from '../fields/choice-field';
import { PendingList, PendingListSettings } from './pending-list';
import { untilText } from './pending-rows';

interface Row {
  ProjectID: number;
  ProjectName: string;
}

/**
 * Project 1 occurs twice, so the counts tell the views apart: 3 cards for all, 2 for Pune, 1 for
 * Thane. It must still be offered only once.
 */
const rows: Row[] = [
  { ProjectID: 1, ProjectName: 'Pune' },
  { ProjectID: 2, ProjectName: 'Thane' },
  { ProjectID: 1, ProjectName: 'Pune' },
];

beforeEach(() => {
  // This observer never calls back, so no test here can rely on something coming into view.
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      observe = vi.fn();
      unobserve = vi.fn();
    },
  );
});
afterEach(() => vi.unstubAllGlobals());

/** An open list; `done` holds what its screen toasts, publishes and does. */
async function open(settings: Partial<PendingListSettings<Row>>) {
  const done: string[] = [];
  const topics = new Map<string, () => void>();
  // Answers with all three rows whichever project is chosen, so a shorter list on the screen was
  // narrowed by the list itself. The copy keeps the shared rows from being changed in place.
  const fetch = vi.fn(async (): Promise<unknown> => ({ Table: [...rows] }));
  TestBed.configureTestingModule({ providers: [{ provide: SCREENS, useValue: {} }] });
  const fixture = TestBed.createComponent(PendingList<Row>);
  fixture.componentRef.setInput('screen', {
    user: () => ({}),
    listen: (topic: string, handler: () => void) => topics.set(topic, handler),
    toast: (text: string) => done.push(text),
    publish: (topic: string) => done.push(topic),
    go: () => done.push('opened'),
    closeSelf: () => done.push('closed'),
  });
  fixture.componentRef.setInput('settings', {
    title: 'Approvals',
    fetch,
    read: untilText(table, 'No records found'),
    card: () => [],
    opens: () => undefined,
    refreshTopic: 'LoadLogBooks',
    nothingLeft: 'Nothing left',
    homeTopic: 'ApprovalsDashboardLoaded',
    ...settings,
  } satisfies PendingListSettings<Row>);
  // The timer lets replies that are already due come through, and the second wait covers the
  // drawing they cause.
  const settle = async () => {
    await fixture.whenStable();
    await new Promise((resume) => setTimeout(resume));
    await fixture.whenStable();
  };
  await settle();

  // Looked up at each call, so that a field drawn anew is found as well.
  const field = (): ChoiceField<number> =>
    fixture.debugElement.query(By.directive(ChoiceField)).componentInstance;
  const cards: CardList<Row> = fixture.debugElement.query(By.directive(CardList)).componentInstance;
  const choose = async (projectId: number) => {
    field().picked.emit(projectId);
    await settle();
  };
  const shown = () => (fixture.nativeElement as HTMLElement).querySelectorAll('.card.tappable').length;
  // Throws unless the list has subscribed to its refreshTopic, so it checks the subscription, too.
  const decide = () => topics.get('LoadLogBooks')!();
  return { done, fetch, field, cards, choose, shown, settle, decide };
}

it('narrows what it has where a choice does not fetch, and offers no way back', async () => {
  const { fetch, field, choose, shown } = await open({ projects: { heading: 'Select' } });
  // The heading is disabled, so once a project is picked there is no entry that leads back to all.
  expect(field()['offered']()).toEqual([
    { label: 'Select', value: 0, disabled: true },
    { label: 'Pune', value: 1 },
    { label: 'Thane', value: 2 },
  ]);
  await choose(1);
  expect(shown()).toBe(2);
  await choose(2);
  expect(shown()).toBe(1);
  expect(fetch).toHaveBeenCalledOnce();
});

it('keeps to the chosen project when it is only brought up to date, and shows all after a decision', async () => {
  const { fetch, field, cards, choose, shown, settle, decide } = await open({
    projects: { all: 'All', overlay: 'Loading' },
  });
  await choose(2);
  // Two fetches: one on opening, one for the choice, as these projects have an overlay.
  expect([field().value(), shown(), fetch.mock.calls.length]).toEqual([2, 1, 2]);
  cards.load().renew();
  await settle();
  expect([field().value(), shown()]).toEqual([2, 1]);
  decide();
  await settle();
  // The value 0 stands for "All", and all three rows are back.
  expect([field().value(), shown()]).toEqual([0, 3]);
});

it('fetches a project that has failed at its next choice, and shows that one', async () => {
  const { fetch, field, choose, shown, settle } = await open({
    projects: { all: 'All', overlay: 'Loading' },
  });
  // Only the fetch for the choice fails. With the one on opening and the one by tryAgain that
  // makes three calls.
  fetch.mockRejectedValueOnce(new Error());
  await choose(2);
  field().feeds()!.tryAgain();
  await settle();
  expect([field().value(), shown(), fetch.mock.calls.length]).toEqual([2, 1, 3]);
});

it('names the chosen project also where only that has nothing left', async () => {
  const { done, fetch, field, cards, choose, shown } = await open({
    projects: { all: 'All', overlay: 'Loading' },
  });
  await choose(2);
  // From here on the reply holds no row of Thane, yet its name must still be shown. As Pune has
  // rows left, the list neither toasts nor closes.
  fetch.mockResolvedValue({ Table: rows.filter(({ ProjectID }) => ProjectID === 1) });
  await choose(2);
  expect([field()['chosen']()?.label, shown(), cards.emptyText(), done]).toEqual(['Thane', 0, undefined, []]);
});

it('tells its home and closes when nothing is left', async () => {
  const { done, fetch, choose } = await open({ projects: { all: 'All', overlay: 'Loading' } });
  fetch.mockResolvedValue('No records found');
  await choose(2);
  // The order matters: the toast and the topic go out before the screen closes.
  expect(done).toEqual(['Nothing left', 'ApprovalsDashboardLoaded', 'closed']);
});

it('opens only the rows that lead somewhere', async () => {
  const { done, cards } = await open({
    opens: (row) => (row.ProjectID === 1 ? to('LeaveApproval') : undefined),
  });
  // The second row belongs to project 2, for which opens gives no target, so go is not called.
  cards.tapped.emit(rows[1]);
  expect(done).toEqual([]);
  cards.tapped.emit(rows[0]);
  expect(done).toEqual(['opened']);
});
