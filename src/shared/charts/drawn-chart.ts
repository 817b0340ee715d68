/*
 * Registers the parts of Chart.js that bars and pies need, then draws a given configuration on a
 * canvas. The chart is built in an effect after rendering, since the canvas element must exist
 * first, and it lives until the configuration changes or the component goes.
 */
import { afterRenderEffect, Component, ElementRef, input, viewChild } from '@angular/core';
import {
  ArcElement,
  BarController,
  BarElement,
  CategoryScale,
  Chart,
  ChartConfiguration,
  ChartType,
  Legend,
  LinearScale,
  PieController,
  Title,
  Tooltip,
} from 'chart.js';

Chart.register(
  ArcElement,
  BarController,
  BarElement,
  CategoryScale,
  Legend,
  LinearScale,
  PieController,
  Title,
  Tooltip,
);
Chart.defaults.font.family = getComputedStyle(document.body).fontFamily;

/** The part of a `ChartCanvas` that needs the library. Everything else takes only types from it. */
@Component({
  selector: 'drawn-chart',
  template: `<canvas #canvas role="img" [attr.aria-label]="description()"></canvas>`,
  styles: ':host { position: relative; display: block; height: 100% }',
})
export class DrawnChart<Kind extends ChartType> {
  readonly configuration = input.required<ChartConfiguration<Kind>>();
  readonly description = input.required<string>();

  private readonly canvas = viewChild.required<ElementRef<HTMLCanvasElement>>('canvas');

  constructor() {
    // A new configuration runs this again, with `discard` first: Chart.js refuses a canvas that
    // another chart still holds. The description is not read here, so a change of it redraws
    // nothing.
    afterRenderEffect((discard) => {
      const chart = new Chart(this.canvas().nativeElement, this.configuration());
      discard(() => chart.destroy());
    });
  }
}
