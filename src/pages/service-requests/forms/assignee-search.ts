import { Loaded } from '../../../core/loadable';
import { Option } from '../../../core/overlays';
import { startsWith, suggestFrom, suggestions } from '../../../shared/fields/suggestions';

/**
 * One letter offers the names that begin with it, three or more those that contain them. Two letters, or none,
 * leave standing what was offered before, until that is forgotten.
 */
export function assigneeSearch<Row>(rows: Loaded<Row[]>, name: keyof Row) {
  let offered: Option<Row>[] | undefined;
  const beginning = suggestions(rows, name, { from: 1, matches: startsWith });
  const containing = suggestions(rows, name, { unpicked: 'stands' });
  const suggest = suggestFrom(containing, (text) => {
    if (text.length === 1) offered = beginning(text);
    if (text.length >= 3) offered = containing(text);
    return offered;
  });
  return Object.assign(suggest, { forget: () => void (offered = undefined) });
}
