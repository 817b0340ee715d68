/*
 * Gives one revised step to four card builders and searches their serialized cells for the word,
 * which only `actionOrRevision` puts in, as a pill.
 */
import { AuditTrailEntry } from './audit-trail-view';
import { actionFirst, actionOrRevision, dateFirst, stepCells } from './trail-cells';

it.each([
  ['actionFirst', actionFirst, false],
  ['dateFirst', dateFirst, false],
  ['stepCells', stepCells, false],
  ['actionOrRevision', actionOrRevision, true],
])('%s tells of a revision: %s', (_, cells, tells) => {
  const step = { ActionedBy: 'Meera', Action: 'Revised', ReceivedOn: '2026-01-05' } as AuditTrailEntry;
  expect(JSON.stringify(cells(step)).includes('Revised')).toBe(tells);
});
