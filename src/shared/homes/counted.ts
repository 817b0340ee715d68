import { ERROR_MESSAGE } from '../../constants/texts/common';
import { Loaded } from '../../core/loadable';
import { HomeTile } from './tile-grid';

/**
 * A tile with its count. Where the counts failed to load, it shows no badge, and never claims that nothing waits.
 */
export function counted<Tile extends HomeTile, Counts>(
  tile: Tile,
  counts: Loaded<Counts>,
  count: (counts: Counts) => number | undefined,
): Tile {
  const known = counts.value();
  if (known !== undefined) return { ...tile, count: count(known) ?? 0 };
  if (counts.state() !== 'failed') return { ...tile, count: 0 };
  return { ...tile, count: undefined, whenZero: tile.whenZero && ERROR_MESSAGE };
}
