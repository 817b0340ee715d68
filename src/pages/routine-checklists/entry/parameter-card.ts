import { Component, computed, input, output } from '@angular/core';
import { Loaded } from '../../../core/loadable';
import { Option } from '../../../core/overlays';
import { RoutineChecklistParameter } from '../../../services/safety-service';
import { AnswerButtons } from '../../../shared/check-lists/answer-buttons';
import { Answer, flagsOf } from '../../../shared/check-lists/answer-flags';
import { ChoiceField } from '../../../shared/fields/choice-field';
import { withStored } from '../../../shared/fields/options';
import { TextField } from '../../../shared/fields/text-field';

const OBSERVATION_TYPES: Option<number>[] = [
  { label: 'Good Practise', value: 1 },
  { label: 'NCR', value: 2 },
  { label: 'Improvement Opportunity', value: 4 },
];

/** One point of a check list. Only its answer is needed for saving. */
@Component({
  selector: 'parameter-card',
  imports: [AnswerButtons, ChoiceField, TextField],
  template: `
    @let point = parameter();
    <h3>{{ number() }}.&nbsp;{{ point.ParameterName }}</h3>
    <answer-buttons [flags]="point" (answered)="changeOption($event)" />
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
      kind="digits"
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
    .pill {
      justify-self: start;
    }
  `,
  host: { class: 'part' },
})
export class ParameterCard {
  readonly parameter = input.required<RoutineChecklistParameter>();
  readonly number = input.required<number>();
  readonly employees = input.required<Loaded<Option<number>[]>>();
  readonly changed = output<Partial<RoutineChecklistParameter>>();

  protected readonly types = OBSERVATION_TYPES;

  protected readonly people = computed(() =>
    withStored(this.employees(), this.parameter, 'EmployeeName', 'ConcernPersonID'),
  );

  protected changeOption(answer: Answer) {
    this.changed.emit(flagsOf(answer));
  }
}
