/*
 * Builds the configuration and the spoken description of a pie from its heading and slices, and
 * leaves the drawing to `ChartCanvas`. Labels, sizes and colours are parallel lists taken from the
 * same slices, so their order must stay the same. The description names the labels without their
 * sizes.
 */
import { Component, computed, input } from '@angular/core';
import type { ChartConfiguration } from 'chart.js';
import { ChartCanvas, INK } from './chart-canvas';

/** A slice of the size 0 stands in the legend only. */
interface Slice {
  label: string;
  /**
   * Counts in proportion to the others: sizes 1 and 3 fill a quarter and three quarters of the
   * pie.
   */
  size: number;
  color: string;
}

/** A pie with its legend, to be read and not to be tapped. */
@Component({
  selector: 'pie-chart',
  imports: [ChartCanvas],
  template: `<chart-canvas [configuration]="configuration()" [description]="description()" />`,
  styles: ':host { display: block; height: 100% }',
})
export class PieChart {
  readonly heading = input.required<string>();
  readonly slices = input.required<Slice[]>();

  private readonly labels = computed(() => this.slices().map(({ label }) => label));
  protected readonly description = computed(() => `${this.heading()} (${this.labels().join(', ')})`);
  /**
   * The empty `events` also keep a tap on a legend entry from hiding its slice, which the library
   * would do by itself.
   */
  protected readonly configuration = computed((): ChartConfiguration<'pie'> => ({
    type: 'pie',
    data: {
      labels: this.labels(),
      datasets: [
        {
          data: this.slices().map(({ size }) => size),
          backgroundColor: this.slices().map(({ color }) => color),
        },
      ],
    },
    options: {
      animation: { duration: 500, easing: 'easeOutQuart' },
      events: [],
      maintainAspectRatio: false,
      plugins: {
        title: { display: true, text: this.heading(), color: INK, font: { size: 16 } },
        legend: { position: 'right', labels: { boxWidth: 12, color: INK, font: { size: 13 } } },
        tooltip: { enabled: false },
      },
    },
  }));
}
