/*
 * Feeds the readers replies of many shapes: lists, data sets, plain texts, nulls and failures.
 * Each shape goes through all five row readers at once, which shows both who finds rows in it and
 * who must not. The other tests cover the text for the user, flags, refusals and identifiers.
 */
import {
  dataSet,
  ErrorReply,
  firstList,
  firstRow,
  isNoRefusal,
  isOne,
  isZero,
  list,
  sameId,
  table,
  textOf,
} from './reply';

const row = { ID: 1 };
/**
 * Its body is a list of rows, yet no reader may take rows from a failure: it is neither an array
 * nor, being an Error, a record.
 */
const failure = new ErrorReply(500, [row]);

describe('readers of replies', () => {
  it.each([
    ['a bare list', [row], { list: [row], firstRow: row }],
    ['a list in a list', [[row]], { list: [[row]], firstList: [row] }],
    ['a data set', { Table: [row] }, { table: [row], dataSet: { Table: [row] } }],
    ['an empty list', [], { list: [] }],
    ['a text', 'No Record Found', {}],
    ['texts in a list', ['No Record Found'], { list: ['No Record Found'] }],
    ['nothing', null, {}],
    ['a list with a null among its rows', [null, row], { list: [row], firstRow: row }],
    [
      'a data set with one',
      { Table: [null, row], Table1: [null] },
      { table: [row], dataSet: { Table: [row] } },
    ],
    ['nulls alone, which are not an empty list', { Table: [null] }, {}],
    ['an empty data set', { Table: [] }, { table: [], dataSet: { Table: [] } }],
    ['a table that is no list', { Table: 'No records' }, {}],
    ['a failure', failure, {}],
  ])('%s', (_, reply, expected) => {
    const read = {
      list: list(reply),
      firstList: firstList(reply),
      firstRow: firstRow(reply),
      table: table(reply),
      dataSet: dataSet(reply),
    };
    // The round trip through JSON drops the keys that are undefined, so each case names only the
    // readers that find something.
    expect(JSON.parse(JSON.stringify(read))).toEqual(expected);
  });

  // Blank texts, markup and records give no text, whether they come bare or inside a failure; a
  // number is written out.
  it.each([
    ['Server is busy', 'Server is busy'],
    [new ErrorReply(404, 'User Not Found'), 'User Not Found'],
    [0, '0'],
    ['  ', undefined],
    [new ErrorReply(502, '<html><h1>Bad Gateway</h1></html>'), undefined],
    [new ErrorReply(0), undefined],
    [failure, undefined],
    [{ Message: 'An error has occurred.' }, undefined],
  ])('the text for the user in %o', (reply, text) => expect(textOf(reply)).toBe(text));

  it('takes 1, true and "1" alike, and 0, false and "0"', () => {
    // The last four are neither yes nor no, so both filters leave them out.
    const values = [1, true, '1', 0, false, '0', 2, '', null, undefined];
    expect(values.filter(isOne)).toEqual([1, true, '1']);
    expect(values.filter(isZero)).toEqual([0, false, '0']);
  });

  it('takes every answer that nobody has described for a yes, unless it plainly says no', () => {
    // Texts are parsed first, so "false" and a record written as text refuse as well. Only a
    // Message at the top level counts; one in a row of a table does not.
    const refusals = [0, false, '0', 'false', { Message: 'An error' }, '{"Message":"An error"}'];
    const answers = [1, 'Done', '"Done"', '', null, {}, [], { Table: [{ Message: 'Hello' }] }];
    expect([...refusals, ...answers].filter(isNoRefusal)).toEqual(answers);
  });

  it('compares identifiers by value, and a missing one with none', () => {
    expect([sameId(7, '7'), sameId(7, 8), sameId(null, undefined)]).toEqual([true, false, false]);
  });
});
