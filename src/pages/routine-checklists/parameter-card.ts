/*
 * Shows one point with its three answer buttons and its other fields, and reports each edit
 * through `changed` as a partial record. The card never writes to `parameter`, so an edit shows as
 * stored only when the parent hands in an updated one. The list of people is derived from both the
 * employees and the row.
 */
import { Component, computed, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { Option } from '../../core/overlays';
import { RoutineChecklistParameter } from '../../services/safety-service';
import { ChoiceField } from '../../shared/fields/choice-field';
import { withStored } from '../../shared/fields/options';
import { TextField } from '../../shared/fields/text-field';
import { AppIcon } from '../../shared/icons/app-icon';
import { Answer, isAnswer } from './routine-rules';

/**
 * `answer` is the name of the flag that the button sets. `as const` keeps these names as literal
 * types, which lets them pass as an `Answer`.
 */
const BUTTONS = [
  { answer: 'IsYes', text: 'YES', icon: 'checkmark', color: 'secondary' },
  { answer: 'IsNo', text: 'NO', icon: 'close', color: 'danger' },
  { answer: 'IsNotApplicable', text: 'N/A', icon: 'alert-circle', color: 'primary' },
] as const;

/**
 * The values go into `ObservationTypeID` as they stand and are not positions in the list: the
 * third is 4, not 3.
 */
const OBSERVATION_TYPES: Option<number>[] = [
  { label: 'Good Practise', value: 1 },
  { label: 'NCR', value: 2 },
  { label: 'Improvement Opportunity', value: 4 },
];

/** One point of a check list. Only its answer is needed for saving. */
@Component({
  selector: 'parameter-card',
  imports: [AppIcon, ChoiceField, IonButton, TextField],
  template: `
    @let point = parameter();
    <h3>{{ number() }}.&nbsp;{{ point.ParameterName }}</h3>
    <div class="answers">
      @for (button of buttons; track button.answer) {
        @let isLit = isAnswer(point, button.answer);
        <ion-button
          [color]="isLit ? button.color : 'light'"
          [attr.aria-pressed]="isLit"
          (click)="changeOption(button.answer)"
        >
          <app-icon [name]="button.icon" /> {{ button.text }}
        </ion-button>
      }
    </div>
    <choice-field
      label="Observation Type"
      [choices]="types"
      [value]="point.ObservationTypeID"
      (picked)="changed.emit({ ObservationTypeID: $event })"
    />
    <choice-field
      label="User"
      [choices]="people()"
      [value]="point.ConcernPersonID"
      (picked)="changed.emit({ ConcernPersonID: $event })"
    />
    @if (point.ParameterType) {
      <span class="pill">{{ point.ParameterType }}</span>
    }
    <text-field
      label="Time :"
      kind="number"
      [value]="point.NCDuration"
      (typed)="changed.emit({ NCDuration: $event })"
    />
    <text-field
      label="Remarks"
      kind="lines"
      [value]="point.Remarks"
      (typed)="changed.emit({ Remarks: $event })"
    />
  `,
  styles: `
    :host {
      display: grid;
      gap: 10px;
    }
    h3 {
      margin: 0;
      font-size: 16px;
      font-weight: 600;
    }
    .answers {
      display: flex;
      gap: 6px;
    }
    ion-button {
      --border-radius: 10px;
      --box-shadow: none;
      --padding-start: 6px;
      --padding-end: 6px;
      flex: 1;
      min-height: 48px;
      margin: 0;
    }
    app-icon {
      margin-inline-end: 4px;
    }
    .pill {
      justify-self: start;
    }
  `,
  host: { class: 'part' },
})
export class ParameterCard {
  readonly parameter = input.required<RoutineChecklistParameter>();
  readonly number = input.required<number>();
  readonly employees = input.required<Option<number>[]>();
  /**
   * Carries only the fields that were edited, so the receiver has to merge them into the row and
   * not replace it.
   */
  readonly changed = output<Partial<RoutineChecklistParameter>>();

  protected readonly buttons = BUTTONS;
  protected readonly types = OBSERVATION_TYPES;
  protected readonly isAnswer = isAnswer;
  /**
   * This and `personId` narrow the row to two plain values. When an edit of the remarks brings a
   * new `parameter` object with the same person, both come out equal and `people` is not built
   * again.
   */
  private readonly storedName = computed(() => this.parameter().EmployeeName);
  private readonly personId = computed(() => this.parameter().ConcernPersonID);
  /**
   * The choices take in the row's own person and name beside the employees, so they follow a
   * change of any of the three.
   */
  protected readonly people = computed(() =>
    withStored(this.employees(), this.personId(), this.storedName()),
  );

  /**
   * Sends all three flags, so that a new answer clears the former one in the same change: 'IsNo'
   * gives IsYes false, IsNo true, IsNotApplicable false. The computed key has to come last, since
   * a later property wins; placed first, it would be overwritten with false. Tapping the lit
   * button sends the same again, so an answer can be changed here but not taken back.
   */
  protected changeOption(answer: Answer) {
    this.changed.emit({ IsYes: false, IsNo: false, IsNotApplicable: false, [answer]: true });
  }
}
