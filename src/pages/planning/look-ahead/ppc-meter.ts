import { Component, computed, input } from '@angular/core';
import { LPSViewRow } from '../../../services/planning-records';
import { ProgressBar } from '../../../shared/cards/progress-bar';

/** How far a row of the plan has come. The bar shows its progress, the number its percent plan complete. */
@Component({
  selector: 'ppc-meter',
  imports: [ProgressBar],
  template: `<progress-bar [filled]="width()" [percent]="row().DailyPPC" [pace]="pace()"
    >Daily PPC :</progress-bar
  >`,
})
export class PpcMeter {
  readonly row = input.required<LPSViewRow>();

  protected readonly pace = computed(() => (Number(this.row().DailyPPC) === 100 ? 'good' : 'slow'));
  protected readonly width = computed(() => (Number(this.row().DailyPPC) > 100 ? 100 : this.row().Progress));
}
