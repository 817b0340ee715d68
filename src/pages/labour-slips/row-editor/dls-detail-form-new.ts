import { Component } from '@angular/core';
import { wholeNumber } from '../../../shared/fields/controls';
import { cachedParties } from '../parties';
import { ROW_EDITOR, ROW_EDITOR_PARTS, RowEditor, RowEditorSettings } from './row-editor';

/** A break for every quarter of an hour. The labels are stored values, the numbers among them too. */
// prettier-ignore
const LABELS = [
  '0', '0.15', '0.30', '0.45',
  '1', '1.15', '1.30', '1.45',
  '2', '2.15', '2.30', '2.45',
  3, '3.15', '3.30', '3.45',
  4,
];

const settings = (): RowEditorSettings => ({
  screen: 'DLSDetailFormNew',
  minutes: [0, 5, 10, 20, 30, 40, 50, 59],
  lunchHours: LABELS.map((Value, quarters) => ({ ID: 15 * quarters, Value })),
  parties: cachedParties(),
  numberRules: [wholeNumber],
  numberComplaint: (number, isTyped) => {
    if (!(Number(number) > 0)) return 'No. of Labours should be greater than 0';
    return isTyped && number.length > 2 ? 'No. of Labours should only be 2 digit long' : undefined;
  },
});

/** One row of a labour slip. */
@Component({
  selector: 'page-DLSDetailFormNew',
  imports: [ROW_EDITOR_PARTS],
  providers: [{ provide: ROW_EDITOR, useFactory: settings }],
  templateUrl: './row-editor.html',
  styleUrl: './row-editor.css',
})
export default class DLSDetailFormNew extends RowEditor {}
