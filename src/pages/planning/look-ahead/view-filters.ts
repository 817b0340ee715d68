import { computed, linkedSignal } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Loaded } from '../../../core/loadable';
import { firstOfEach } from '../../../core/rows';
import { LPSViewRow } from '../../../services/planning-records';
import { words } from '../../../shared/cards/format';
import { withChosen } from '../../../shared/fields/options';
import { entered } from '../../../shared/forms/entered';
import { byLevel, Level, levelChoices, LEVELS, levels, narrowed, PlanChoices } from './plan-rows';

/** The six selects of the plan view. A choice narrows the select just below it, and no other. */
export class ViewFilters {
  readonly form = new FormGroup(byLevel(() => new FormControl(0, { nonNullable: true })));
  private readonly chosen = entered(this.form);
  /** The choice above a select that narrows it. What was chosen stays, whether or not new rows carry it. */
  private readonly narrowing = linkedSignal({
    source: () => this.rows.value(),
    computation: (): Partial<Record<Level, PlanChoices>> => ({}),
  });
  readonly offered = computed(() =>
    byLevel((level) =>
      withChosen(
        levelChoices(
          level,
          this.rows.part((rows) => namedOnce(narrowed(rows, this.narrowing()[level] ?? {}), level)),
        ),
        () => this.chosen()[level],
      ),
    ),
  );

  constructor(private readonly rows: Loaded<LPSViewRow[]>) {}

  /** After the user has chosen on this level. "All" leaves the select below as it is. */
  narrowBelow(level: Level) {
    const choice = this.form.controls[level].value;
    const below = levels.at(levels.indexOf(level) + 1);
    if (!choice || !below) return;
    this.narrowing.update((narrowing) => ({ ...narrowing, [below]: { [level]: choice } }));
    this.form.controls[below].reset();
  }
}

/** One row for each name; activities in the order of the plan, all else sorted. */
function namedOnce(rows: LPSViewRow[], level: Level) {
  const { name } = LEVELS[level];
  const named = firstOfEach(rows, name);
  if (level !== 'activity') named.sort((a, b) => words(a[name]).localeCompare(words(b[name])));
  return named;
}
