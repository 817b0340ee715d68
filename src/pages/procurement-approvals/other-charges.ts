import { Component, computed, input } from '@angular/core';
import { FoldSection } from '../../shared/cards/fold-section';
import { Cells } from '../../shared/cards/info-cells';

type Number5 = 1 | 2 | 3 | 4 | 5;

/** Up to five charges beside the items, as an order or bill carries them. */
export type OtherCharges = Record<`OtherChargeName${Number5}`, string | null> &
  Record<`OtherChargeAmount${Number5}` | `OtherChargeTaxAmount${Number5}`, number | null>;

/** The section of the other charges; there is none without an amount for the first charge. */
@Component({
  selector: 'other-charges',
  imports: [FoldSection],
  template: `
    @if ((of().OtherChargeAmount1 ?? 0) > 0) {
      <fold-section heading="Other Charges" [parts]="charges()" />
    }
  `,
})
export class OtherChargesSection {
  readonly of = input.required<OtherCharges>();

  protected readonly charges = computed(() =>
    ([1, 2, 3, 4, 5] as const)
      .filter((n) => this.of()[`OtherChargeName${n}`] !== '')
      .map((n): Cells => {
        const amount = this.of()[`OtherChargeAmount${n}`];
        const tax = this.of()[`OtherChargeTaxAmount${n}`];
        return [
          { icon: 'cube', text: this.of()[`OtherChargeName${n}`] },
          { icon: 'pricetag', text: amount, as: 'amount' },
          { icon: 'add', text: tax, as: 'amount' },
          { icon: 'cash', text: sum(amount, tax), as: 'amount' },
        ];
      }),
  );
}

/** Without the traces that sums of fractions leave behind. */
const sum = (amount: number | null, tax: number | null) =>
  Number((Number(amount ?? 0) + Number(tax ?? 0)).toFixed(4));
