import { assigneeSearch } from './assignee-search';

it('goes by the beginning for one letter, stands still for two, and looks inside from three on', () => {
  const directory: { people?: { name: string }[] } = {};
  const everybody = ['Salim Ansari', 'Anita Rao', 'Sunita Rao'].map((name) => ({ name }));
  const search = assigneeSearch(
    () => directory.people,
    () => 'name',
  );
  const offered = (text: string) => search.suggest(text)?.map(({ label }) => label);

  // Until they have arrived, nobody knows that there is none.
  expect(offered('a')).toBeUndefined();
  directory.people = everybody;
  expect(offered('a')).toEqual(['Anita Rao']);
  expect(offered('ax')).toEqual(['Anita Rao']);
  expect(offered('NIT')).toEqual(['Anita Rao', 'Sunita Rao']);
  expect(offered('')).toEqual(['Anita Rao', 'Sunita Rao']);
  search.forget();
  expect(offered('an')).toBeUndefined();
});
