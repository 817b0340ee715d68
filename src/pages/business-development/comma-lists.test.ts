/*
 * Pins down how text with commas is cut into pieces, reduced to e-mail addresses, validated while
 * typing, and turned back into stored values.
 */
import { FormControl } from '@angular/forms';
import { describe, expect, it } from 'vitest';
import { addressesOf, filledPiecesOf, onlyAddresses, piecesOf, storedOr } from './comma-lists';

describe('values in one text', () => {
  it.each([
    [null, []],
    ['', ['']],
    ['98, 97,', ['98', ' 97', '']],
  ])('cuts %j at its commas', (text, pieces) => expect(piecesOf(text)).toEqual(pieces));

  it.each([
    [null, []],
    [' a.b@site.in , nobody,, c@[10.0.0.1]', ['a.b@site.in', 'c@[10.0.0.1]']],
    ['a..b@site.in,a@site.i,a@site,a;b@site.in', []],
    ['"a;b"@site.in', ['"a;b"@site.in']],
  ])('keeps the addresses of %j', (text, addresses) => expect(addressesOf(text)).toEqual(addresses));

  it.each([
    ['a@site.in , b@site.in,', 'VALID'],
    ['', 'VALID'],
    ['a@site.in, nobody', 'INVALID'],
    ['a@site.in b@site.in', 'INVALID'],
  ])('%j, typed as addresses, is %s', (text, status) => {
    const control = new FormControl(text, onlyAddresses);
    expect(control.status).toBe('VALID');
    // The validator passes a pristine control whatever its text. Marking it dirty doesn't validate
    // again by itself, hence the explicit update.
    control.markAsDirty();
    control.updateValueAndValidity();
    expect(control.status).toBe(status);
  });

  // Stored values come back only if joining them gives exactly the text. One more comma breaks the
  // match, so 'Ranade, Asha' is cut in two.
  it.each([
    ['Ranade, Asha,Rao', ['Ranade, Asha', 'Rao'], ['Ranade, Asha', 'Rao']],
    ['Ranade, Asha,Rao,', ['Ranade, Asha', 'Rao'], ['Ranade', ' Asha', 'Rao']],
    ['', [], []],
    ['', ['Rao'], []],
    ['Rao', undefined, ['Rao']],
    [null, undefined, []],
  ])('of %j, where %j are stored, posts %j', (text, stored, posted) =>
    expect(storedOr(filledPiecesOf, text, stored)).toEqual(posted),
  );
});
