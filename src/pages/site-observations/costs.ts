import { FormControl } from '@angular/forms';
import { numberOrZero } from '../../core/reply';
import { Cost, SiteObservationRow } from '../../services/site-records';
import { decimalNumber } from '../../shared/fields/controls';

/** Holds a stored cost as it came, until the user types. */
export const costControl = () => new FormControl<Cost>(null, decimalNumber);

/** Material and labour together, with two decimals. What is empty counts as 0. */
export const calculateReworkCost = (material: Cost | undefined, labour: Cost | undefined) =>
  (numberOrZero(material) + numberOrZero(labour)).toFixed(2);

/** That of a stored observation is the sum of its two parts, but stays as it is where neither was stored. */
export function storedReworkCost({
  MaterialCost,
  LabourCost,
  ReworkCost,
}: Partial<SiteObservationRow>): Cost {
  const sum = calculateReworkCost(MaterialCost, LabourCost);
  return Number(sum) ? sum : ReworkCost || sum;
}
