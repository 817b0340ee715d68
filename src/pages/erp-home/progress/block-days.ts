import { columnsOf } from '../../../core/ordered-json';
import { numberOrZero } from '../../../core/reply';
import type { ValueAxis } from '../../../shared/charts/bar-chart';

/**
 * One activity of a project: its name, its version, and for each block, under the block's name, the days by
 * which it is late (above 0) or ahead (below 0).
 */
export interface DelaySnapshotRow {
  'Activity Name': string;
  Version: number | string;
  [block: string]: unknown;
}

/** An activity's days as its chart shows them: delays below the line, days ahead above it. */
interface ActivityDays {
  name: string;
  version: number | string;
  blocks: string[];
  delay: number[];
  ahead: number[];
  isOnTime: boolean;
  axis: ValueAxis;
}

/** All activities show the blocks that the first row names behind its first two members. */
export function daysByActivity(rows: DelaySnapshotRow[]): ActivityDays[] {
  const blocks = rows.length ? columnsOf(rows[0]).slice(2) : [];
  return rows.map((row) => {
    const days = blocks.map((block) => numberOrZero(row[block]));
    const delay = days.map((day) => (day > 0 ? -day : 0));
    const ahead = days.map((day) => (day < 0 ? -day : 0));
    const [lowest, highest] = [Math.min(0, ...delay), Math.max(0, ...ahead)];
    return {
      name: row['Activity Name'],
      version: row.Version,
      blocks,
      delay,
      ahead,
      isOnTime: lowest === 0 && highest === 0,
      axis: {
        title: 'Days',
        min: lowest - (lowest % 10) - 10,
        max: highest - (highest % 10) + 10,
        step: lowest < -100 ? 50 : 10,
      },
    };
  });
}
