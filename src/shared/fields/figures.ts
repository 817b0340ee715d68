/**
 * A typed figure as the server reads it, such as "1250.5". A comma before exactly three last digits groups thousands,
 * as in "12,500" and "1,25,000"; any other single comma is a decimal point. What is no figure stays as it was typed.
 */
export function plainFigure(typed: string): string {
  const sign = typed.startsWith('-') ? '-' : '';
  const text = typed.slice(sign.length).replace(/\s/g, '');
  const figure = IS_GROUPED.test(text) ? text.replaceAll(',', '') : text.replace(/^(\d*),(\d*)$/, '$1.$2');
  if (!/^(\d+\.?|\d*\.\d+)$/.test(figure)) return typed;
  return sign + figure.replace(/^\./, '0.').replace(/\.$/, '');
}

/** A figure below one has no thousands: "0,125" is an eighth. */
const IS_GROUPED = /^[1-9]\d*(,\d{2,3})*,\d{3}(\.\d*)?$/;
