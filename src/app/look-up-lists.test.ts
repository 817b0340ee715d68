/*
 * Checks on a faked clock that the look-up lists wait for spare time twice: before they are
 * requested and before the products are stored. A stubbed fetch holds its answers back until the
 * test releases them, so that each wait can be looked at alone.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, expect, it, vi } from 'vitest';
import { LocalStore } from '../core/local-store';
import { SpareTime } from '../core/spare-time';
import { LookUpLists } from './look-up-lists';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  localStorage.clear();
});

/** The user waits until the returned function is called; then some time passes. */
function userWaits() {
  // The executor of a promise runs at once, so `end` is set before the function is returned.
  let end!: () => void;
  TestBed.inject(SpareTime).notDuring(new Promise<void>((ended) => (end = ended)));
  return async () => {
    end();
    await vi.advanceTimersByTimeAsync(1000);
  };
}

it('the lists are neither fetched nor stored while the user waits for something', async () => {
  vi.useFakeTimers();
  const Table = [{ ID: 301, ProductName: 'Cement' }];
  const answers: (() => void)[] = [];
  const response = { ok: true, status: 200, text: async () => JSON.stringify({ Table }) };
  vi.stubGlobal('fetch', () => new Promise((answer) => answers.push(() => answer(response))));
  const store = TestBed.inject(LocalStore);
  const products = () => [store.get('ProductsForSearch'), store.get('ProductsForMRIS')];

  const homeStands = userWaits();
  void TestBed.inject(LookUpLists).refresh();
  await vi.advanceTimersByTimeAsync(1000);
  expect(answers).toHaveLength(0);
  await homeStands();
  // One request each for the product search, the MRIS lists and the parties of labour slips.
  expect(answers).toHaveLength(3);

  const listStands = userWaits();
  answers.forEach((answer) => answer());
  await vi.advanceTimersByTimeAsync(1000);
  // The answers are in by now, but the second wait still holds the storing back.
  expect(products()).toEqual([undefined, undefined]);
  await listStands();
  expect(products()).toEqual([Table, Table]);
});
