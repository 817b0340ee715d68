/*
 * Checks that values put into a path template are encoded and can't change the address around
 * them, both as text and after a URL parser has resolved it.
 */
import { path, remarksInPath } from './path';

describe('path', () => {
  it.each([
    [path`User/GetUser`, 'User/GetUser'],
    [path`User/Find/${'a b/c?d#e&f%g+h'}`, 'User/Find/a%20b%2Fc%3Fd%23e%26f%25g%2Bh'],
    [path`User/Find/${"it's (new)!*"}`, 'User/Find/it%27s%20%28new%29%21%2A'],
    [path`User/Find/${'₹'}/`, 'User/Find/%E2%82%B9/'],
    [path`User/Find/${'\ud83d'}`, 'User/Find/%EF%BF%BD'],
    [path`Step/${0}/${null}/${undefined}/${''}/${true}`, 'Step/0/null/null//true'],
    [path`Step/${'.'}/${'..'}/${'...'}`, 'Step/.%20/..%20/...'],
    [path`Find?ID=${7}&Remarks=${'..'}&By=${'a&b=c'}`, 'Find?ID=7&Remarks=..&By=a%26b%3Dc'],
  ])('%#: %o', ({ text }, expected) => expect(text).toBe(expected));

  it('keeps every value a segment of its own once the address is resolved', () => {
    const { text } = path`Step/${'..'}/${'.'}/7`;
    // Without the added blank the parser would take ".." as a step up and drop "Step" from the
    // address.
    expect(new URL(`https://server.example/api/${text}`).pathname).toBe('/api/Step/..%20/.%20/7');
  });

  it('writes missing and empty remarks as "null"', () => {
    const written = [undefined, null, '', 'fine'].map((remarks) => path`${remarksInPath(remarks)}`.text);
    expect(written).toEqual(['null', 'null', 'null', 'fine']);
  });
});
