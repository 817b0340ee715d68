/*
 * Renders `CardList` in Angular's test bed and judges it by its DOM and by spies. Inputs are set
 * through the component ref, and `whenStable()` has to pass before the cards are read. Two tests
 * load their rows through `loadable` and publish `SERVER_CHANGED` to make them outdated; the last
 * one replaces the browser's `IntersectionObserver` and fires it by hand.
 */
import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, it, vi } from 'vitest';
import { EventBus } from '../../core/event-bus';
import { loadable } from '../../core/loadable';
import { list } from '../../core/reply';
import { SERVER_CHANGED } from '../../core/screen-scope';
import { CardList } from './card-list';

it('a row that cannot be drawn is reported and costs no other card', async () => {
  const handleError = vi.fn();
  TestBed.configureTestingModule({ providers: [{ provide: ErrorHandler, useValue: { handleError } }] });
  const list = TestBed.createComponent(CardList);
  list.componentRef.setInput('rows', [{ name: 'Cement' }, { name: null }, { name: 'Steel' }]);
  list.componentRef.setInput('card', ({ name }: { name: string }) => [{ text: name.toUpperCase() }]);
  await list.whenStable();

  const cards = [...(list.nativeElement as HTMLElement).querySelectorAll('.card')];
  expect(cards.map((card) => card.textContent.trim())).toEqual(['CEMENT', 'Something Went Wrong', 'STEEL']);
  // The null name throws inside `cardOf`, which catches it for that row alone. As each card is a
  // computed of its own, the failure is reported once.
  expect(handleError).toHaveBeenCalledOnce();
});

it("a card's link opens its row once: no more after the server has changed that", async () => {
  const edit = vi.fn();
  const fetch = vi.fn().mockResolvedValueOnce([{ ID: 1 }, { ID: 2 }]);
  const rows = TestBed.runInInjectionContext(() => loadable({ fetch, read: list<{ ID: number }> }));
  await rows.load();
  const cards = TestBed.createComponent(CardList<{ ID: number }>);
  cards.componentRef.setInput('rows', rows);
  cards.componentRef.setInput('card', ({ ID }: { ID: number }) => [{ text: 'Edit', tap: () => edit(ID) }]);
  await cards.whenStable();

  const links = (cards.nativeElement as HTMLElement).querySelectorAll<HTMLElement>('.link');
  links[0].click();
  // From here on a fetch never settles, so no new rows can replace the two on screen and the
  // clicks below meet the old ones.
  fetch.mockReturnValue(new Promise(() => undefined));
  TestBed.inject(EventBus).publish(SERVER_CHANGED, document.createElement('div'));
  links.forEach((link) => link.click());
  // Row 1 was opened before the change and stays shut; row 2 was not, so its link still works.
  expect(edit.mock.calls).toEqual([[1], [2]]);
});

it('a card that was only looked at can be opened after a later change', async () => {
  const rows = TestBed.runInInjectionContext(() =>
    loadable({ fetch: vi.fn().mockResolvedValueOnce([{ ID: 1 }]), read: list<{ ID: number }> }),
  );
  await rows.load();
  const cards = TestBed.createComponent(CardList<{ ID: number }>);
  cards.componentRef.setInput('rows', rows);
  cards.componentRef.setInput('tappable', true);
  await cards.whenStable();
  const page = document.body.appendChild(document.createElement('div'));
  page.append(cards.nativeElement as HTMLElement);
  page.querySelector<HTMLElement>('.card')!.click();
  const change = async () => {
    TestBed.inject(EventBus).publish(SERVER_CHANGED, document.createElement('div'));
    await cards.whenStable();
    return page.querySelectorAll('.outdated').length;
  };

  // Entering the page again before any change lets go of the opened row, so the change marks
  // nothing. After the second tap no such event comes first, and the card is marked.
  page.dispatchEvent(new Event('ionViewWillEnter'));
  expect(await change()).toBe(0);
  page.querySelector<HTMLElement>('.card')!.click();
  expect(await change()).toBe(1);
  page.remove();
});

it('keeps the place in a long list when its rows are loaded again', async () => {
  let comeNearTheEnd!: () => void;
  // It is called with `new`, which an arrow function would not allow, and the object it returns
  // stands in for the observer.
  const watcher = function (tell: (changes: object[]) => void) {
    comeNearTheEnd = () => tell([{ isIntersecting: true }]);
    return { observe: vi.fn(), disconnect: vi.fn() };
  };
  vi.stubGlobal('IntersectionObserver', watcher);
  const list = TestBed.createComponent(CardList);
  const cards = async (rows: number) => {
    list.componentRef.setInput(
      'rows',
      Array.from({ length: rows }, () => ({})),
    );
    await list.whenStable();
    return (list.nativeElement as HTMLElement).querySelectorAll('.card').length;
  };

  const first = await cards(60);
  for (let i = 0; i < 13; i++) {
    comeNearTheEnd();
    await list.whenStable();
  }
  // 20 cards and 13 portions of 2 make 46, which survive a reload to 59 rows. Only rows that
  // follow an empty list start at 20 again.
  expect([first, await cards(59), await cards(0), await cards(60)]).toEqual([20, 46, 0, 20]);
  vi.unstubAllGlobals();
});
