/*
 * Replays short sequences of what an employee and the server do to a fare, and compares the four
 * figures left at the end. Each step is a function that takes the fare, so a case is a list of
 * steps run in order on a new instance. Figures that were typed are expected back as text,
 * computed ones as numbers.
 */
import { describe, expect, it } from 'vitest';
import { Fare } from './fare';

type Step = (fare: Fare) => void;

const distance =
  (km: number): Step =>
  (fare) =>
    fare.takeDistance(km);
const mode =
  (id: number | string, rate: number): Step =>
  (fare) =>
    fare.takeMode(id, rate);
const amount =
  (text: string): Step =>
  (fare) =>
    fare.Amount.setValue(text);
const extra =
  (text: string): Step =>
  (fare) => {
    // Setting the control computes nothing by itself; the total and the amount follow only from
    // the call after it.
    fare.ExtraKM.setValue(text);
    fare.addExtraKM();
  };
/**
 * 12 km at 4 would be 48, so the amount of 50 shows whether filling leaves the stored figure
 * alone.
 */
const stored: Step = (fare) => fare.fill({ MappedKM: 10, ExtraKM: 2, TotalKM: 12, Rate: 4, Amount: 50 });

describe('the fare of a claim', () => {
  // In the last case the 10 stored km and the typed '5' make 15, and the stored rate of 4 makes
  // that 60.
  it.each<[string, Step[], [km: number, extra: unknown, total: number, amount: unknown]]>([
    ['extra km after the projects', [distance(12), mode(1, 5), extra('3')], [12, '3', 15, 75]],
    ['extra km before the projects', [extra('3'), mode(1, 5), distance(12)], [12, '3', 15, 75]],
    [
      'negative extra km, unrounded',
      [distance(12), mode(1, 4.5), extra('-1.75')],
      [12, '-1.75', 10.25, 46.125],
    ],
    ['emptied extra km', [distance(12), mode(1, 5), extra('3'), extra('')], [12, '', 12, 60]],
    ['an unmapped pair', [distance(12), mode(1, 5), extra('3'), distance(0)], [0, '3', 3, 15]],
    ['decimals without noise', [distance(12.1), mode(1, 0.7), extra('3.3')], [12.1, '3.3', 15.4, 10.78]],
    [
      'the bus drops the extra km',
      [distance(12), extra('3'), mode('3', 0), amount('250')],
      [12, 0, 12, '250'],
    ],
    ['extra km replace a typed amount', [mode(3, 2), amount('250'), extra('4')], [0, '4', 4, 8]],
    [
      'without a rate, more km leave it',
      [mode(3, 0), amount('250'), extra('4'), distance(12)],
      [12, '4', 16, '250'],
    ],
    [
      'a distance that comes after it leaves it',
      [mode(3, 0), distance(0), amount('250'), (fare) => fare.takeLateDistance(12)],
      [12, 0, 12, '250'],
    ],
    ['another mode replaces it', [distance(12), mode(3, 0), amount('250'), mode(2, 9)], [12, 0, 12, 108]],
    [
      'another kind of trip',
      [distance(12), mode(3, 0), extra('3'), amount('250'), (fare) => fare.startOver()],
      [0, 0, 0, 0],
    ],
    ['a stored claim is not computed anew', [stored], [10, 2, 12, 50]],
    ['a stored rate holds until a mode is chosen', [stored, extra('5')], [10, '5', 15, 60]],
  ])('%s', (_, steps, figures) => {
    const fare = new Fare();
    steps.forEach((step) => step(fare));
    expect([fare.KM(), fare.ExtraKM.value, fare.TotalKM(), fare.Amount.value]).toEqual(figures);
  });
});
