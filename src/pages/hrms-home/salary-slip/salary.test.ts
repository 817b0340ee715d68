/*
 * Checks which amounts totalsOf adds, how it rounds them and what a missing amount does to the
 * totals.
 */
import { amountInWords } from './amount-in-words';
import { DEDUCTIONS, EARNINGS, SalarySlipRow, totalsOf } from './salary';

/**
 * Sets each amount to null, which Number turns into 0, so a test names only the amounts it is
 * about.
 */
const nothing = Object.fromEntries([...EARNINGS, ...DEDUCTIONS].map(({ key }) => [key, null]));
const slip = (amounts: Partial<SalarySlipRow>) => ({ ...nothing, ...amounts }) as SalarySlipRow;

it('adds texts and numbers, but not the vouchers', () => {
  const totals = totalsOf(slip({ Basic: '1500', HRA: 250, Sodexo: 1000, Food: '2000.5' }));
  expect(totals).toEqual({ totalEarnings: 1750, totalDeductions: 2000.5, total: -250.5 });
});

// 2994.32 + 663.53 - 206.02 is 3451.83 once rounded.
it('keeps the noise of floating-point sums out of the words', () => {
  const { total } = totalsOf(slip({ Basic: 2994.32, Arreas: 663.53, TDS: 206.02 }));
  expect(amountInWords(total)).toBe('Three Thousand Four hundred Fifty One point Eight Three');
});

// Unlike null, undefined becomes NaN and spoils each total it enters; the deductions stay at 200.
it('has no total where an amount is missing', () => {
  const { totalEarnings, totalDeductions, total } = totalsOf(slip({ HRA: undefined, PT: 200 }));
  expect([totalEarnings, totalDeductions, total]).toEqual([NaN, 200, NaN]);
});
