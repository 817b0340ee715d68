import { afterRenderEffect, Component, ElementRef, input, viewChild } from '@angular/core';
import { Chart, ChartConfiguration, ChartType } from 'chart.js';

// A canvas cannot read the theme's colours.
export const INK = '#1f2933';
export const LINE = '#dde3ea';
export const ZERO_LINE = '#5b6775';

/**
 * What every chart is drawn on; it fills its container. Put each chart into a `@defer` block: the library is
 * large, and is then loaded with the first chart that comes into view.
 */
@Component({
  selector: 'chart-canvas',
  template: `<canvas #canvas role="img" [attr.aria-label]="description()"></canvas>`,
  styles: ':host { position: relative; display: block; height: 100% }',
})
export class ChartCanvas<Kind extends ChartType> {
  readonly configuration = input.required<ChartConfiguration<Kind>>();
  /** The figures in words, for who cannot see them. */
  readonly description = input.required<string>();

  private readonly canvas = viewChild.required<ElementRef<HTMLCanvasElement>>('canvas');

  constructor() {
    afterRenderEffect((discard) => {
      const chart = new Chart(this.canvas().nativeElement, this.configuration());
      discard(() => chart.destroy());
    });
  }
}
