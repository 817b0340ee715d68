import { Loaded } from '../../../core/loadable';
import { Option } from '../../../core/overlays';
import { startsWith, suggestions } from '../../../shared/fields/suggestions';

/**
 * One letter offers the names that begin with it, three or more those that contain them. Two letters, or none,
 * leave standing what was offered before, until that is forgotten.
 */
export function assigneeSearch<Row>(rows: Loaded<Row[]>, name: () => keyof Row) {
  let offered: Option<Row>[] | undefined;
  const suggest = (text: string) => {
    if (text.length === 1) offered = suggestions(rows, name(), { from: 1, matches: startsWith })(text);
    if (text.length >= 3) offered = suggestions(rows, name())(text);
    return offered;
  };
  return Object.assign(suggest, { source: rows, forget: () => void (offered = undefined) });
}
