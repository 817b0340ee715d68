import { formatCurrency, formatDate, formatNumber } from '@angular/common';
import { isOne, isZero } from '../../core/reply';

/** What a field of a row may hold: any of them can be null, or missing. */
export type FieldValue = string | number | null | undefined;

/** A date as the server sends it, written by a pattern; nothing for what is no date. */
export function dateText(value: string | Date | null | undefined, pattern = 'dd/MM/yy'): string {
  if (!value) return '';
  try {
    return formatDate(value, pattern, 'en-US');
  } catch {
    return '';
  }
}

/** The same with all four digits of the year: "05/03/2026". */
export const fullDate = (value: string | null | undefined) => dateText(value, 'dd/MM/yyyy');

/** Values one behind the other; a missing one leaves no trace. */
export const words = (...values: FieldValue[]) =>
  values.filter((value) => value !== null && value !== undefined && value !== '').join(' ');

/** Fields within a fixed wording, as in phrase`${row.Name} - ${row.Code}`: a missing one is empty, never "null". */
export const phrase = (wording: TemplateStringsArray, ...values: FieldValue[]) =>
  wording.reduce((text, piece, index) => `${text}${values[index - 1] ?? ''}${piece}`);

/** A flag in words; nothing where the server says neither. */
export const yesOrNo = (flag: unknown) => (isOne(flag) ? 'Yes' : isZero(flag) ? 'No' : '');

/** A number with grouped thousands; its digits as "1.2-3": at least one before the point, two to three behind it. */
export const decimal = (value: FieldValue, digits: string) =>
  isAmount(value) ? formatNumber(Number(value), 'en-US', digits) : '';

/** An amount with grouped thousands and two decimals behind its symbol, which may end in a blank. */
export const currency = (amount: FieldValue, symbol: '₹' | '₹ ' = '₹ ') =>
  isAmount(amount) ? formatCurrency(Number(amount), 'en-US', symbol, 'INR', '1.2-2') : '';

const isAmount = (amount: unknown) =>
  amount !== null && amount !== undefined && amount !== '' && Number.isFinite(Number(amount));

/** Whether a text is a number and nothing else, with or without a currency before it or a short unit behind it. */
export const isFigure = (text: FieldValue) =>
  /^-?₹?\s*-?\d[\d,]*(\.\d+)?\s?(%|Lac|Cr)?$/.test(String(text).trim());

/** Whether a text is an amount in rupees and nothing else. */
export const isMoney = (text: FieldValue) => isFigure(text) && String(text).includes('₹');
