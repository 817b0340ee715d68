/*
 * Feeds one search a fixed series of texts, where each result may depend on the one before, so the
 * order matters.
 */
import { computed, signal } from '@angular/core';
import { Loaded } from '../../../core/loadable';
import { assigneeSearch } from './assignee-search';

it('goes by the beginning for one letter, stands still for two, and looks inside from three on', () => {
  const everybody = ['Salim Ansari', 'Anita Rao', 'Sunita Rao'].map((name) => ({ name }));
  // Undefined stands for rows that have not arrived.
  const people = signal<typeof everybody | undefined>(undefined);
  const search = assigneeSearch(
    new Loaded(
      computed(() => (people() ? 'there' : 'loading')),
      people,
    ),
    'name',
  );
  const offered = (text: string) => search(text)?.map(({ label }) => label);

  // Until they have arrived, nobody knows that there is none.
  expect(offered('a')).toBeUndefined();
  people.set(everybody);
  expect(offered('a')).toEqual(['Anita Rao']);
  // No name contains 'ax', so this result can only be left over from 'a'.
  expect(offered('ax')).toEqual(['Anita Rao']);
  // Shows that case is ignored and that a match may lie inside a name.
  expect(offered('NIT')).toEqual(['Anita Rao', 'Sunita Rao']);
  expect(offered('')).toEqual(['Anita Rao', 'Sunita Rao']);
  search.forget();
  // Two letters do not search, so after `forget` there is nothing to offer.
  expect(offered('an')).toBeUndefined();
});
