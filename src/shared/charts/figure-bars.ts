/*
 * Turns a few labelled figures into the configuration of a bar chart and into a text that says the
 * same. Both are computed from the inputs and handed to `ChartCanvas`. The bars take their height
 * from the numbers, while a plugin inside the configuration writes each figure's own value over
 * its bar once the bars are drawn.
 */
import { Component, computed, input } from '@angular/core';
import type { Chart, ChartConfiguration } from 'chart.js';
import { numberOrZero } from '../../core/reply';
import { FieldValue, words } from '../cards/format';
import { ChartCanvas, INK, LINE, ZERO_LINE } from './chart-canvas';

export interface Figure {
  label: string;
  value: FieldValue;
  /** Red, green and blue: "54, 162, 235". */
  rgb: string;
}

/** A few figures side by side, each a bar in its own colour with its value written above. */
@Component({
  selector: 'figure-bars',
  imports: [ChartCanvas],
  template: `<chart-canvas [configuration]="configuration()" [description]="description()" />`,
  styles: ':host { display: block; height: 100% }',
})
export class FigureBars {
  readonly heading = input.required<string>();
  readonly figures = input.required<Figure[]>();

  protected readonly description = computed(() => {
    const figures = this.figures().map(({ label, value }) => words(label, value));
    return `${this.heading()} (${figures.join(', ')})`;
  });
  /**
   * Labels, numbers and colours go in as parallel lists, so the order of the figures ties them
   * together. "54, 162, 235" becomes `rgba(54, 162, 235, 0.2)` for the fill and the full colour
   * for the border.
   */
  protected readonly configuration = computed((): ChartConfiguration<'bar'> => {
    // Read once for both the data and the plugin below: `writeValues` looks up a figure by the
    // index of its bar, so the two must come from the same list.
    const figures = this.figures();
    return {
      type: 'bar',
      data: {
        labels: figures.map(({ label }) => label),
        datasets: [
          {
            data: figures.map(({ value }) => numberOrZero(value)),
            backgroundColor: figures.map(({ rgb }) => `rgba(${rgb}, 0.2)`),
            borderColor: figures.map(({ rgb }) => `rgb(${rgb})`),
            borderWidth: 1,
          },
        ],
      },
      options: {
        events: [],
        maintainAspectRatio: false,
        plugins: {
          title: { display: true, text: this.heading(), color: INK, font: { size: 15 } },
          legend: { display: false },
          tooltip: { enabled: false },
        },
        scales: {
          x: { grid: { display: false }, ticks: { autoSkip: false } },
          y: {
            beginAtZero: true,
            // Room for the value of the highest bar.
            grace: '25%',
            grid: { color: ({ tick }) => (tick?.value === 0 ? ZERO_LINE : LINE) },
          },
        },
      },
      plugins: [{ id: 'values', afterDatasetsDraw: (chart) => writeValues(chart, figures) }],
    };
  });
}

/** Above the bar's end, or above the zero line where the bar hangs from it. */
function writeValues(chart: Chart<'bar'>, figures: Figure[]) {
  const { ctx } = chart;
  const zero = chart.scales['y'].getPixelForValue(0);
  // The library goes on drawing with this context; without the restore at the end, font, colour
  // and alignment would leak into that.
  ctx.save();
  ctx.font = `600 13px ${chart.options.font?.family}`;
  ctx.fillStyle = INK;
  ctx.textAlign = 'center';
  ctx.textBaseline = 'bottom';
  // Pixels count downwards. With zero at 200, a bar that ends at 120 gets its text at 117, and a
  // negative one that ends at 260 gets it at 197.
  chart.getDatasetMeta(0).data.forEach(({ x, y }, i) => {
    ctx.fillText(words(figures[i].value), x, Math.min(y, zero) - 3);
  });
  ctx.restore();
}
