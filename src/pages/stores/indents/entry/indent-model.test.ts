/*
 * Checks `nextEdition` for indent 7: its listed row gives code and version plus one, while without
 * such a row the known code and version 2 result.
 */
import { IndentListRow } from '../../../../services/store-records';
import { nextEdition } from './indent-model';

it.each([
  [[{ ID: '7', IndentCode: 'IND/7', Version: '3' }], 'IND/old', 'IND/7', 4],
  [[{ ID: 8, IndentCode: 'IND/8', Version: 5 }], 'IND/old', 'IND/old', 2],
  [[], undefined, '', 2],
])('among %j, indent 7 known as %s is updated as "%s", version %i', (listed, known, IndentCode, Version) => {
  expect(nextEdition(7, listed as IndentListRow[], known)).toEqual({ ID: 7, IndentCode, Version });
});
