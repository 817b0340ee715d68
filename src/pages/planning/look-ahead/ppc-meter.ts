import { Component, computed, input } from '@angular/core';
import { LPSViewRow } from '../../../services/planning-records';

/** How far a row of the plan has come. The bar shows its progress, the number its percent plan complete. */
@Component({
  selector: 'ppc-meter',
  template: `
    <b>Daily PPC :</b>
    <div class="meter" [class.green]="isOnPlan()" [class.orange]="row().Progress === 0">
      <span [style.width.%]="width()"></span>
    </div>
    <b>{{ row().DailyPPC }}%</b>
  `,
  styleUrl: './ppc-meter.css',
})
export class PpcMeter {
  readonly row = input.required<LPSViewRow>();

  protected readonly isOnPlan = computed(() => Number(this.row().DailyPPC) === 100);
  protected readonly width = computed(() => (Number(this.row().DailyPPC) > 100 ? 100 : this.row().Progress));
}
