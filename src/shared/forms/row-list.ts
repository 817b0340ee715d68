import { signal } from '@angular/core';
import { ScreenScope } from '../../core/screen-scope';
import { Topic, Topics } from '../../core/topics';

/** The rows that a form collects. */
export function rowList<Row>() {
  const rows = signal<Row[]>([]);
  return Object.assign(rows, {
    /** Replaces the row at a position, the first being 0; without a position the row comes last. */
    put: (row: Row, position?: number | null) =>
      rows.update((listed) =>
        position == null ? [...listed, row] : listed.map((other, i) => (i === position ? row : other)),
      ),
    remove: (row: Row) => rows.update((listed) => listed.filter((other) => other !== row)),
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
