/*
 * Checks the wording of whole amounts, fractions and negatives, and the answers for amounts that
 * cannot be worded.
 */
import { amountInWords } from './amount-in-words';

it.each([
  [25431.5, 'Twenty Five Thousand Four hundred Thirty One point Five'],
  [100000, 'One hundred Thousand'],
  [1000000, 'One Million'],
  [1011, 'One Thousand Eleven'],
  [105, 'One hundred Five'],
  [2000000012.05, 'Two Billion Twelve point Zero Five'],
  [0.5, 'point Five'],
  [0, ''],
  [-40, 'Minus Forty'],
  [999999999999999, /^Nine hundred Ninety Nine Trillion .* Ninety Nine$/],
  [1e15, 'too big'],
  [1e21, 'too big'],
  [NaN, 'not a number'],
])('%d reads %s', (amount, words) => {
  // Plain words are anchored at both ends, because toMatch with a bare string accepts a result
  // that merely contains it.
  expect(amountInWords(amount)).toMatch(typeof words === 'string' ? new RegExp(`^${words}$`) : words);
});
