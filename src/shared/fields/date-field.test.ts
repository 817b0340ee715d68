/*
 * Checks what the picker of a `DateField` opens on, and the latest choice it offers, by rendering
 * the field and clicking its entry. The second test moves the clock between the two.
 */
import { TestBed } from '@angular/core/testing';
import { DateField } from './date-field';

const YEARS_ON = `${new Date().getFullYear() + 20}-12-31`;

// The rows that end in "Z" expect a local zone five and a half hours ahead of UTC: 20:30 on 5
// March is 02:00 on 6 March there.
it.each([
  ['day', '2026-03-05', '05 Mar 2026', '2026-03-05', YEARS_ON],
  ['day', '2026-03-05T20:30:00.000Z', '06 Mar 2026', '2026-03-06', YEARS_ON],
  ['month', '2026-03', 'Mar 2026', '2026-03', YEARS_ON.slice(0, 7)],
  ['time', '09:15', '09:15 AM', '2000-01-01T09:15', undefined],
  ['time', '2026-03-05T20:30:00.000Z', '02:00 AM', '2000-01-01T02:00', undefined],
] as const)(
  'the picker of a %s opens on what its field shows of "%s"',
  async (kind, value, shown, opensOn, latest) => {
    const fixture = TestBed.createComponent(DateField);
    for (const [name, given] of Object.entries({ kind, value, label: 'Date' })) {
      fixture.componentRef.setInput(name, given);
    }
    await fixture.whenStable();
    const entry = (fixture.nativeElement as HTMLElement).querySelector('input')!;
    entry.click();
    const field = fixture.componentInstance;
    // The brackets reach members that are protected.
    expect([entry.value, field['start'](), field['latest']()]).toEqual([shown, opensOn, latest]);
  },
);

it('offers today also in a form that was left open overnight', async () => {
  // Only `Date` is faked, so the timers that rendering may wait for go on running.
  vi.useFakeTimers({ now: new Date('2026-03-05T12:00'), toFake: ['Date'] });
  const fixture = TestBed.createComponent(DateField);
  for (const [name, given] of Object.entries({ label: 'Date', max: 'today' })) {
    fixture.componentRef.setInput(name, given);
  }
  await fixture.whenStable();
  // The field is rendered by now: a limit worked out before the click would still be 5 March.
  vi.setSystemTime(new Date('2026-03-06T08:00'));
  (fixture.nativeElement as HTMLElement).querySelector('input')!.click();
  const field = fixture.componentInstance;
  expect([field['start'](), field['latest']()]).toEqual(['2026-03-06', '2026-03-06']);
  vi.useRealTimers();
});
