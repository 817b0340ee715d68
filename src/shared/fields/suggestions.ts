import { FormControl, ValidatorFn } from '@angular/forms';
import { Loaded } from '../../core/loadable';
import { Option } from '../../core/overlays';

/** What a field with suggestions holds: its text, and the row that it names as long as the text is that row's. */
export interface Suggested<Row> {
  text: string;
  row?: Row;
}

/** The control of a `SuggestField`: null while there is no text. */
export const suggestControl = <Row>(...validators: ValidatorFn[]) =>
  new FormControl<Suggested<Row> | null>(null, validators);

/** Puts in what a stored record names by its identifier. A name that arrives late leaves the user's change alone. */
export function fillUnlessChanged(
  control: FormControl<Suggested<{ ID: number }> | null>,
  ID: number | null | undefined,
  name: string | null | undefined,
) {
  if (ID && control.pristine) control.setValue({ text: name ?? '', row: { ID } });
}

/** What is offered for a text; undefined where nothing can be looked for: it is too short, or the rows are missing. */
export interface Suggest<Row> {
  (text: string): Option<Row>[] | undefined;
  /** The load that the rows come from: the field shows how it stands, and asks again for what has failed. */
  source?: Loaded<unknown>;
  /** The one row that is called so, capitals and blanks aside. Missing where only a tap picks. */
  named?: (text: string) => Option<Row> | undefined;
  unpicked?: Unpicked;
}

/**
 * What becomes of a text that nobody has picked. As a rule the record holds only an identifier: then the text has to
 * name a row, or it stops the save.
 * - stands: the record holds the text, too. It may stand where nothing is offered for it.
 * - has to go: a tap adds the row to a list, and what is left in the field was meant to be added.
 */
type Unpicked = 'stands' | 'has to go';

/** Where the record takes any text, and nothing is offered for it. */
export const anyText: Suggest<never> = Object.assign(() => undefined, { unpicked: 'stands' as const });

/** For a field that offers the rows of these suggestions by a rule of its own. */
export const suggestFrom = <Row>(rows: Suggest<Row>, find: Suggest<Row>): Suggest<Row> =>
  Object.assign(find, { source: rows.source, named: rows.named, unpicked: rows.unpicked });

interface Rule {
  /** The least length of the text. */
  from?: number;
  limit?: number;
  /** Gets both in lower case. */
  matches?: (name: string, text: string) => boolean;
  unpicked?: Unpicked;
}

const plain = (name: unknown) => (typeof name === 'string' ? name.replace(/\s+/g, '').toLowerCase() : '');

/** Capitals and blanks aside. */
export const isSameName = (a: string | undefined, b: string | undefined) => plain(a) === plain(b);

const contains = (name: string, text: string) => name.includes(text);
export const startsWith = (name: string, text: string) => name.startsWith(text);

/**
 * As a rule: from the third character on, the first ten rows whose name contains the text, in any case. Rows that
 * have not arrived are undefined, and match nothing without a word.
 */
export function suggestions<Row>(
  rows: Loaded<Row[]> | (() => Row[] | undefined),
  name: keyof Row,
  { from = 3, limit = 10, matches = contains, unpicked }: Rule = {},
): Suggest<Row> {
  const source = rows instanceof Loaded ? rows : undefined;
  const arrived = rows instanceof Loaded ? () => (rows.isAwaited() ? undefined : rows.rows()) : rows;
  const suggest = (text: string) => {
    // Phone keyboards add a blank behind each word.
    const wanted = text.trim().toLowerCase();
    const all = wanted.length < from ? undefined : arrived();
    if (!all) return undefined;
    const found: Option<Row>[] = [];
    for (const row of all) {
      const label = row[name];
      if (typeof label !== 'string' || !matches(label.toLowerCase(), wanted)) continue;
      if (found.push({ label, value: row }) >= limit) break;
    }
    return found;
  };
  const named = (text: string) => {
    const wanted = plain(text);
    const namesakes = wanted ? (arrived() ?? []).filter((row) => plain(row[name]) === wanted) : [];
    return namesakes.length === 1 ? { label: namesakes[0][name] as string, value: namesakes[0] } : undefined;
  };
  return Object.assign(suggest, { source, named: unpicked === 'has to go' ? undefined : named, unpicked });
}
