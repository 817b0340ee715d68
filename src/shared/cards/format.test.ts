/*
 * Checks how fields are put into a wording, and which values count as figures or as money.
 */
import { currency, isFigure, isMoney, phrase } from './format';

describe('phrase', () => {
  it('keeps its wording and a zero, and leaves a missing field empty', () => {
    expect(phrase`${'Casual Leave'} - ${0} days`).toBe('Casual Leave - 0 days');
    expect(phrase`${null}- ${undefined}`).toBe('- ');
  });
});

describe('what stands at the right', () => {
  // Money is a figure that also holds "₹", so "₹ Terms : 30" is neither; null is matched as the
  // text "null".
  it.each([
    [currency(18725400), true, true],
    [currency(-12.5, '₹'), true, true],
    [currency(-12.5), true, true],
    [4200.5, true, false],
    ['412.5 Lac', true, false],
    ['₹ Terms : 30', false, false],
    ['26/01/26', false, false],
    ['2026-01-26', false, false],
    ['', false, false],
    [null, false, false],
  ])('%j is a figure: %s, money: %s', (text, figure, money) => {
    expect([isFigure(text), isMoney(text)]).toEqual([figure, money]);
  });
});
