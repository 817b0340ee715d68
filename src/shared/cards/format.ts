import { formatCurrency, formatDate, formatNumber } from '@angular/common';

/** A date as the server sends it, written by a pattern; nothing for what is no date. */
export function dateText(value: string | Date | null | undefined, pattern = 'dd/MM/yy'): string {
  if (!value) return '';
  try {
    return formatDate(value, pattern, 'en-US');
  } catch {
    return '';
  }
}

/** Values one behind the other; a missing one leaves no trace. */
export const words = (...values: (string | number | null | undefined)[]) =>
  values.filter((value) => value !== null && value !== undefined && value !== '').join(' ');

/** A number with grouped thousands; its digits as "1.2-3": at least one before the point, two to three behind it. */
export const decimal = (value: number | string | null | undefined, digits: string) =>
  isAmount(value) ? formatNumber(Number(value), 'en-US', digits) : '';

/** An amount with grouped thousands and two decimals behind its symbol, which may end in a blank. */
export const currency = (amount: number | string | null | undefined, symbol: '₹' | '₹ ' = '₹ ') =>
  isAmount(amount) ? formatCurrency(Number(amount), 'en-US', symbol, 'INR', '1.2-2') : '';

const isAmount = (amount: unknown) =>
  amount !== null && amount !== undefined && amount !== '' && Number.isFinite(Number(amount));
