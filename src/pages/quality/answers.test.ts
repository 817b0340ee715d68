/*
 * Pins down how loosely typed flags are read, and how listing, counting and the search for a NO
 * treat points with no answer or with several.
 */
import { answerOf, says } from '../../shared/check-lists/answer-flags';
import { countAnswers, hasNo, isListedUnder } from './answers';

it.each([
  [true, true],
  [1, true],
  ['1', true],
  ['true', true],
  ['false', false],
  [false, false],
  ['0', false],
  [null, false],
])('reads the flag %j as %s', (IsNo, isSet) => {
  expect(says({ IsNo }, 'IsNo')).toBe(isSet);
});

it('lists an unanswered point under NO, but neither counts it nor lets it hold the check list back', () => {
  const open = { IsYes: false, IsNo: 'false' };
  expect([isListedUnder(open, 'IsNo'), isListedUnder(open, 'IsYes')]).toEqual([true, false]);
  expect(isListedUnder({ IsYes: true }, 'IsNo')).toBe(false);
  expect(countAnswers([open])).toEqual({ IsYes: 0, IsNo: 0, IsNotApplicable: 0 });
  expect([hasNo([open]), hasNo([open, { IsNo: true }])]).toEqual([false, true]);
});

it('counts a point with several flags once, as YES, and opens it as not applicable', () => {
  // countAnswers tries YES first and stops at its first match, while answerOf settles on not
  // applicable, so the two differ for the same point.
  const point = { IsYes: true, IsNotApplicable: true };
  expect(countAnswers([point])).toEqual({ IsYes: 1, IsNo: 0, IsNotApplicable: 0 });
  expect(answerOf(point)).toBe('IsNotApplicable');
});
