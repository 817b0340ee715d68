/*
 * Pins down how the report words its days and cuts its rows into pages, including a page asked for
 * beyond the end and an empty report.
 */
import { pageOf, reportDay } from './report-rules';

it.each([
  ['2024-03-05', '2024-3-5'],
  ['2020-10-20', '2020-10-20'],
])('%s is asked for as %s', (day, asked) => expect(reportDay(day)).toBe(asked));

it.each([
  { length: 17, wanted: 2, page: { number: 2, count: 3, rows: [9, 10, 11, 12, 13, 14, 15, 16] } },
  { length: 17, wanted: 3, page: { number: 3, count: 3, rows: [17] } },
  { length: 10, wanted: 3, page: { number: 2, count: 2, rows: [9, 10] } },
  { length: 8, wanted: 2, page: { number: 1, count: 1, rows: [1, 2, 3, 4, 5, 6, 7, 8] } },
  { length: 0, wanted: 2, page: { number: 1, count: 1, rows: [] } },
])('page $wanted of $length rows', ({ length, wanted, page }) => {
  // The rows are the numbers from 1 to length, so the expected rows show their positions directly.
  const all = Array.from({ length }, (_, i) => i + 1);
  expect(pageOf(all, wanted)).toEqual(page);
});
