/*
 * Checks that parseJson gives the values of JSON.parse while columnsOf still lists the names in
 * text order.
 */
import { columnsOf, parseJson } from './ordered-json';

it('keeps the order of columns whose names are numbers', () => {
  // The repeated "Name" keeps its first place and its last value, "B".
  const text = `{"Table":[{"Name":"A, \\"}{1\\":","12":1,"1":{"7":[],"3":null},"Name":"B"},{"2":0,"1":0}]}`;
  const reply = parseJson(text) as { Table: [{ '1': object }, object] };

  expect(reply).toEqual(JSON.parse(text));
  expect(columnsOf(reply.Table[0])).toEqual(['Name', '12', '1']);
  expect(columnsOf(reply.Table[0]['1'])).toEqual(['7', '3']);
  expect(columnsOf(reply.Table[1])).toEqual(['2', '1']);
});
