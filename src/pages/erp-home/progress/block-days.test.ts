/*
 * Checks how rows of the snapshot turn into blocks, bars and an axis for each activity.
 */
import { parseJson } from '../../../core/ordered-json';
import { daysByActivity, DelaySnapshotRow } from './block-days';

/**
 * JSON.parse would not do here: a plain object lists keys like "2" and "12" first, in rising
 * order, and the order of the reply would be lost.
 */
const read = (text: string) => daysByActivity(parseJson(text) as DelaySnapshotRow[]);

describe('the days by which activities are late or ahead', () => {
  // Positive days count as delay and point down, so 7 becomes -7; "-3" becomes 3 ahead. Null and
  // text count as 0, and block B, absent from the first row, is left out.
  it('takes the blocks from the first row, in the order of the reply', () => {
    const [first, second] = read(`[
      { "Activity Name": "Slab", "Version": 2, "12": 7, "2": "-3", "A": null },
      { "Activity Name": "Brickwork", "Version": 2, "A": "late", "B": 90, "2": 0 }
    ]`);
    expect(first).toMatchObject({
      name: 'Slab',
      blocks: ['12', '2', 'A'],
      delay: [-7, 0, 0],
      ahead: [0, 3, 0],
      isOnTime: false,
    });
    expect(second).toMatchObject({ blocks: ['12', '2', 'A'], delay: [0, 0, 0], isOnTime: true });
  });

  // In each case the axis ends 10 beyond the longest bar on either side: 150 late and 30 ahead
  // give -160 to 40.
  it.each([
    { days: [0, 0], min: -10, max: 10, step: 10 },
    { days: [150, -30], min: -160, max: 40, step: 50 },
    { days: [-17, -300], min: -10, max: 310, step: 10 },
    { days: [20, -20], min: -30, max: 30, step: 10 },
    { days: [23, 100], min: -110, max: 10, step: 10 },
  ])('leaves room around $days', ({ days: [A, B], ...axis }) => {
    expect(daysByActivity([{ 'Activity Name': '', Version: 1, A, B }])[0].axis).toMatchObject(axis);
  });

  it('finds nothing in no rows', () => expect(daysByActivity([])).toEqual([]));
});
