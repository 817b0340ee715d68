/*
 * Shows the history of responses to a non-conformity, takes the next response and builds the
 * records that go back on saving. Stored entries become cells through trailCells, and the card
 * below them collects the user's own text and status. The card keeps neither: both are two-way
 * models held by the form, which passes them to createNCStatusModel when it saves.
 */
import { Component, input, model } from '@angular/core';
import { Option } from '../../../core/overlays';
import { UserContext } from '../../../core/records';
import { NCStatus, NCStatusRecord, NCStatusTrailEntry } from '../../../services/site-records';
import { dateText } from '../../../shared/cards/format';
import { Cell, Cells, InfoCells } from '../../../shared/cards/info-cells';
import { ChoiceField } from '../../../shared/fields/choice-field';
import { TextField } from '../../../shared/fields/text-field';

/**
 * Named on its own because it is the one status offered to a responsible person as well as to the
 * creator.
 */
const RESOLVED: Option<NCStatus> = { label: 'Resolved', value: 3 };
const EVERY_STATUS: Option<NCStatus>[] = [
  { label: 'Open', value: 1 },
  { label: 'Re-Open', value: 2 },
  RESOLVED,
  { label: 'Close', value: 4 },
];

/**
 * Keyed by the status type, so a newly added status does not compile until it has a mark here.
 */
const MARKS: Record<NCStatus, Cell> = {
  1: { icon: 'add-circle' },
  2: { icon: 'checkmark-circle', tone: 'good' },
  3: { icon: 'mail', tone: 'waiting' },
  4: { icon: 'close', tone: 'bad' },
};

/**
 * The widths 8 and 4 add up to the 12 of the response text, so name and date share one line. The
 * card for a new entry uses it too and thus looks like the stored ones.
 */
const author = (name: string | null, date: string | Date | null): Cell[] => [
  { width: 8, icon: 'person', text: name, tone: 'strong' },
  { width: 4, icon: 'calendar', text: dateText(date) },
];

export function trailCells({
  UserName,
  ResponseDate,
  ResponseDescription,
  NCRStatusID,
  Status,
}: NCStatusTrailEntry): Cells {
  // An entry without a status gets no pill. For status 3 the pill has the mail icon and the
  // waiting tone, but its text is the Status that came with the entry, not a label from the
  // choices above.
  const mark = NCRStatusID && MARKS[NCRStatusID];
  return [
    ...author(UserName, ResponseDate),
    ResponseDescription && { width: 12, text: ResponseDescription },
    mark && { ...mark, as: 'pill', text: Status },
  ];
}

/** The trail as it goes back: the stored entries, then the user's own, without what he has left untouched. */
export const createNCStatusModel = (
  trail: NCStatusTrailEntry[],
  response: Pick<NCStatusRecord, 'ObservationNCRID' | 'UserID' | 'NCRStatusID' | 'ResponseDescription'>,
): NCStatusRecord[] => [
  ...trail.map((entry) => posted(entry, 3)),
  posted({ ...response, ID: 0, ResponseDate: new Date().toISOString() }, 2),
];

/**
 * Stored entries are passed with 3 and the new one, whose ID is 0, with 2, so a trail of two
 * entries goes back as three records with 3, 3 and 2. The entry's UserID fills both user fields,
 * so stored entries stay with whoever wrote them.
 */
const posted = (entry: Omit<NCStatusTrailEntry, 'UserName' | 'Status'>, RowState: 2 | 3): NCStatusRecord => ({
  ID: entry.ID,
  ObservationNCRID: entry.ObservationNCRID,
  ResponsibleUserID: entry.UserID,
  ResponseDate: entry.ResponseDate,
  NCRStatusID: entry.NCRStatusID,
  ResponseDescription: entry.ResponseDescription,
  RowState,
  UserID: entry.UserID,
});

/** The next entry of the trail. The creator must give it a status; a responsible person may call it resolved. */
@Component({
  selector: 'response-card',
  imports: [ChoiceField, InfoCells, TextField],
  template: `
    <info-cells [cells]="author(user().UserName, opened)" />
    <text-field
      label="Enter Response Description "
      kind="remarks"
      [value]="description()"
      (typed)="description.set($event)"
    />
    <choice-field
      label="Select Response Status"
      [starred]="by() === 'creator'"
      [choices]="statuses[by()]"
      [value]="status()"
      (picked)="status.set($event)"
    />
  `,
  host: { class: 'card form-fields' },
})
export class ResponseCard {
  readonly user = input.required<UserContext>();
  /**
   * Picks the choices and the star on the status field. The star only marks the field; the form's
   * save is what insists on a status from the creator.
   */
  readonly by = input.required<'creator' | 'responsible'>();
  readonly description = model.required<string | undefined>();
  readonly status = model.required<NCStatus | undefined>();

  /**
   * A template reaches only members of its class, hence this field for the function above.
   */
  protected readonly author = author;
  /**
   * Fixed when the card is created and only shown; the date that is posted is taken anew at the
   * time of saving.
   */
  protected readonly opened = new Date();
  protected readonly statuses = { creator: EVERY_STATUS, responsible: [RESOLVED] };
}
