import { signal } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { firstOfEach } from '../../../core/rows';
import { LPSViewRow } from '../../../services/planning-records';
import { words } from '../../../shared/cards/format';
import { byLevel, choicesOf, Level, LEVELS, levels, narrowed } from './plan-rows';

/** The six selects of the plan view. A choice narrows the select just below it, and no other. */
export class ViewFilters {
  readonly form = new FormGroup(byLevel(() => new FormControl(0, { nonNullable: true })));
  readonly offered = signal(byLevel((level) => namesIn([], level)));
  private rows: LPSViewRow[] = [];

  /** What was chosen stays, whether or not the new rows carry it. */
  offer(rows: LPSViewRow[]) {
    this.rows = rows;
    this.offered.set(byLevel((level) => namesIn(rows, level)));
  }

  /** After the user has chosen on this level. "All" leaves the select below as it is. */
  narrowBelow(level: Level) {
    const choice = this.form.controls[level].value;
    const below = levels.at(levels.indexOf(level) + 1);
    if (!choice || !below) return;
    const choices = namesIn(narrowed(this.rows, { [level]: choice }), below);
    this.offered.update((offered) => ({ ...offered, [below]: choices }));
    this.form.controls[below].reset();
  }
}

/** One choice for each name; activities in the order of the plan, all else sorted. */
function namesIn(rows: LPSViewRow[], level: Level) {
  const { name } = LEVELS[level];
  const named = firstOfEach(rows, name);
  if (level !== 'activity') named.sort((a, b) => words(a[name]).localeCompare(words(b[name])));
  return choicesOf(level, named);
}
