import { Loaded } from '../../core/loadable';
import { HomeTile } from './tile-grid';

/**
 * A tile with its count. As long as nobody knows it, the tile shows no badge, and opens: it never claims that
 * nothing waits.
 */
export function counted<Tile extends HomeTile, Counts>(
  tile: Tile,
  counts: Loaded<Counts>,
  count: (counts: Counts) => number | undefined,
): Tile {
  const known = counts.value();
  return known === undefined ? { ...tile, whenZero: undefined } : { ...tile, count: count(known) ?? 0 };
}
