import { Component, computed, input } from '@angular/core';
import type { ChartConfiguration } from 'chart.js';
import { ChartCanvas, LINE, ZERO_LINE } from './chart-canvas';

/** The bars of one colour: a value for each label of the chart. */
interface BarSet {
  label: string;
  color: string;
  values: number[];
}

export interface ValueAxis {
  title: string;
  min: number;
  max: number;
  step: number;
}

/** The lines across a chart, one of them at zero: whole steps, or several at a time where they would not fit. */
function lines({ min, max, step }: ValueAxis) {
  const space = step * Math.ceil((max - min) / step / 15);
  const first = Math.ceil(min / space);
  return Array.from({ length: Math.floor(max / space) - first + 1 }, (_, i) => ({
    value: (first + i) * space,
  }));
}

/** Long names keep their ends, which tell "Wing 11" from "Wing 12"; a tap on the chart shows them in full. */
const short = (name: string) => (name.length > 15 ? `${name.slice(0, 6)}…${name.slice(-8)}` : name);

/** Sets of bars over one axis. They stand in one line, as their values never meet. */
@Component({
  selector: 'bar-chart',
  imports: [ChartCanvas],
  template: `<chart-canvas [configuration]="configuration()" [description]="description()" />`,
  styles: ':host { display: block; height: 100% }',
})
export class BarChart {
  readonly labels = input.required<string[]>();
  readonly sets = input.required<BarSet[]>();
  readonly axis = input.required<ValueAxis>();

  /** "Delay (Tower A: -4, Tower B: 0), Ahead (…)" */
  protected readonly description = computed(() => {
    const bars = (values: number[]) => this.labels().map((label, i) => `${label}: ${values[i]}`);
    return this.sets()
      .map(({ label, values }) => `${label} (${bars(values).join(', ')})`)
      .join(', ');
  });
  protected readonly configuration = computed((): ChartConfiguration<'bar'> => {
    const { title, min, max } = this.axis();
    return {
      type: 'bar',
      data: {
        labels: this.labels(),
        datasets: this.sets().map(({ label, color, values }) => ({
          label,
          data: values,
          backgroundColor: color,
          borderColor: color,
          borderWidth: 1,
        })),
      },
      options: {
        animation: false,
        maintainAspectRatio: false,
        interaction: { mode: 'index', intersect: false },
        plugins: { legend: { labels: { boxWidth: 10 } } },
        scales: {
          x: {
            stacked: true,
            grid: { display: false },
            ticks: { autoSkip: false, maxRotation: 90, callback: (_, i) => short(this.labels()[i]) },
          },
          y: {
            stacked: true,
            min,
            max,
            title: { display: true, text: title },
            ticks: { autoSkip: false },
            afterBuildTicks: (scale) => void (scale.ticks = lines(this.axis())),
            grid: { color: ({ tick }) => (tick?.value === 0 ? ZERO_LINE : LINE) },
          },
        },
      },
    };
  });
}
