/*
 * Replaces `fetch` with a stub that echoes the requested address, so one comparison of the
 * returned text checks both the address and the untouched body.
 */
import { TestBed } from '@angular/core/testing';
import { NUMBER_FACTS_SERVICE } from '../constants/settings';
import { CommonService } from './common-service';

// Restores the real `fetch`, even after a failed test.
afterEach(() => vi.unstubAllGlobals());

it("asks for a day's fact by its month from 1 to 12, and takes the plain text", async () => {
  vi.stubGlobal('fetch', (address: string) => Promise.resolve(new Response(`A fact from ${address}`)));
  const fact = await TestBed.inject(CommonService).getDateFact(new Date(2026, 0, 31));
  expect(fact).toBe(`A fact from ${NUMBER_FACTS_SERVICE}1/31/date`);
});
