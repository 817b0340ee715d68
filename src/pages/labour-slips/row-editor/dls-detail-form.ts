import { Component } from '@angular/core';
import { Validators } from '@angular/forms';
import { wholeNumber } from '../../../shared/fields/controls';
import { ROW_TOPIC } from '../detail-row';
import { projectParties } from '../parties';
import { ROW_EDITOR, ROW_EDITOR_PARTS, RowEditor, RowEditorSettings } from './row-editor';

/** A break for every quarter from one hour on. The labels are stored values, the numbers among them too. */
const LABELS = ['1', '1:15', '1:30', '1:45', '2', '2:15', '2:30', '2:45', 3, '3:15', '3:30', '3:45', 4];

const settings = (): RowEditorSettings => ({
  screen: 'DLSDetailForm',
  minutes: [0, 15, 30, 45, 59],
  lunchHours: [{ ID: 0, Value: 0 }, ...LABELS.map((Value, quarters) => ({ ID: 60 + 15 * quarters, Value }))],
  parties: projectParties(),
  numberRules: [wholeNumber, Validators.maxLength(3), Validators.min(1)],
  numberNotice: (typed) => {
    if (typed.length > 3) return 'No. of Labours cannot be more than 3 digit long.';
    return /^0+$/.test(typed) ? 'No. of Labours should be greater than 0.' : undefined;
  },
});

/** One row of a labour slip of the first generation. */
@Component({
  selector: 'page-DLSDetailForm',
  imports: [ROW_EDITOR_PARTS],
  providers: [{ provide: ROW_EDITOR, useFactory: settings }],
  templateUrl: './row-editor.html',
  styleUrl: './row-editor.css',
})
export default class DLSDetailForm extends RowEditor {
  /** Hands the row back and stays open, so that the next one starts from it. No button offers this at present. */
  CopyDetail() {
    this.screen.publish(ROW_TOPIC, { ...this.row(), detailID: null, ID: null });
    this.screen.toast('Detail Added & Copied..');
    this.isCopy.set(true);
  }
}
