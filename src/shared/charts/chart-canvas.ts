import { Component, input } from '@angular/core';
import type { ChartConfiguration, ChartType } from 'chart.js';
import { DrawnChart } from './drawn-chart';

// A canvas cannot read the theme's colours.
export const INK = '#1f2933';
export const LINE = '#dde3ea';
export const ZERO_LINE = '#5b6775';

/**
 * What every chart is drawn on; it fills its container. A chart is drawn when it comes into view, and the large
 * library is fetched with the first one.
 */
@Component({
  selector: 'chart-canvas',
  imports: [DrawnChart],
  template: `
    @defer (on viewport) {
      <drawn-chart [configuration]="configuration()" [description]="description()" />
    } @placeholder {
      <div></div>
    }
  `,
  styles: ':host { display: block; height: 100% }',
})
export class ChartCanvas<Kind extends ChartType> {
  readonly configuration = input.required<ChartConfiguration<Kind>>();
  /** The figures in words, for those who cannot see them. */
  readonly description = input.required<string>();
}
