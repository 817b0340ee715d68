import { signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { Loaded } from '../../core/loadable';
import { Option } from '../../core/overlays';
import { Suggested, suggestFrom, suggestions } from '../../shared/fields/suggestions';
import { ProductRow } from '../../services/store-records';

interface Search<Row> {
  rows: Loaded<Row[]>;
  /** The least length of a text that is searched for. */
  from: number;
}

/** Suggests items for a field. What was found stays on offer while the text is too short for a new search. */
export function itemSearch<Row extends ProductRow>(
  control: FormControl<Suggested<Row> | null>,
  { rows, from }: Search<Row>,
) {
  const find = suggestions(rows, 'ProductName', { from });
  const found = signal<Option<Row>[] | undefined>(undefined);
  const forget = () => found.set(undefined);
  control.valueChanges.subscribe((item) => {
    if (item?.row) return forget();
    const offered = find(item?.text ?? '');
    if (!offered) return;
    found.set(offered.length ? offered : undefined);
  });
  const suggest = suggestFrom(find, (text) => find(text) ?? found());
  return Object.assign(suggest, { source: rows, forget });
}
