/**
 * Words an amount from its decimal text: the whole part is read in five groups of three digits,
 * one for each scale, and the fraction digit by digit.
 */
const ONES = ['', 'One', 'Two', 'Three', 'Four', 'Five', 'Six', 'Seven', 'Eight', 'Nine'];
const TEENS = 'Ten Eleven Twelve Thirteen Fourteen Fifteen Sixteen Seventeen Eighteen Nineteen'.split(' ');
const TENS = ['', '', 'Twenty', 'Thirty', 'Forty', 'Fifty', 'Sixty', 'Seventy', 'Eighty', 'Ninety'];
const SCALES = ['Trillion', 'Billion', 'Million', 'Thousand', ''];

/** An amount in English words: "Four hundred Thirty One point Five"; nothing for 0. */
export function amountInWords(amount: number): string {
  if (!Number.isFinite(amount)) return 'not a number';
  // Keeps the whole part within the fifteen digits that the five groups hold.
  if (Math.abs(amount) >= 1e15) return 'too big';
  const [whole, fraction = ''] = String(Math.abs(amount)).split('.');

  const groups = whole.padStart(15, '0').match(/\d{3}/g)!;
  // A group of zeros drops its scale too, so 1000000 reads "One Million" without a "Thousand".
  const words = groups.flatMap((group, i) => (Number(group) ? [...hundreds(group), SCALES[i]] : []));
  const digits = [...fraction].map((digit) => ONES[Number(digit)] || 'Zero');
  return [amount < 0 ? 'Minus' : '', ...words, fraction && 'point', ...digits].filter(Boolean).join(' ');
}

function hundreds(group: string): string[] {
  const [hundred, ten, one] = [...group].map(Number);
  // From 10 to 19 one word covers both digits: "011" takes TEENS[1], "Eleven".
  const below = ten === 1 ? [TEENS[one]] : [TENS[ten], ONES[one]];
  return hundred ? [ONES[hundred], 'hundred', ...below] : below;
}
