import { signal } from '@angular/core';
import { Loaded } from '../../core/loadable';
import { ScreenScope } from '../../core/screen-scope';
import { Topic, Topics } from '../../core/topics';

export type RowList<Row> = ReturnType<typeof rowList<Row>>;

/** The rows that a form collects. Where it changes a record, the record's own come from this load. */
export function rowList<Row>(stored?: Loaded<unknown>) {
  const rows = signal<Row[]>([]);
  return Object.assign(rows, {
    /** Replaces the row at a position, the first being 0; without a position the row comes last. */
    put: (row: Row, position?: number | null) =>
      rows.update((listed) =>
        position == null ? [...listed, row] : listed.map((other, i) => (i === position ? row : other)),
      ),
    remove: (row: Row) => rows.update((listed) => listed.filter((other) => other !== row)),
    /** The rows to post. Without those of the record the server would delete them, so there are none before that. */
    posted: () => {
      if (stored && stored.state() !== 'not asked' && !stored.hasArrived())
        throw new TypeError('The stored rows are missing: let the save begin with `flow.need`');
      return rows();
    },
  });
}

/**
 * Takes the rows that an editor hands back by a topic (`flow.handBack`); false keeps the editor open. No other
 * form hears them, not even one that is still sliding away.
 */
export function takeRows<T extends Topic>(
  screen: ScreenScope,
  topic: T,
  take: (...row: Topics[T]) => boolean | void,
) {
  screen.silence(topic);
  screen.listen(topic, take);
}
