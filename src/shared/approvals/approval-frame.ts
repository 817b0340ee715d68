import { Component, input } from '@angular/core';
import { ApprovalSteps } from './approval-steps';
import { DecisionFooter } from './decision-footer';
import { Cells, InfoCells } from '../cards/info-cells';
import { ScreenFrame } from '../frames/screen-frame';

/**
 * The frame of a transaction that waits for approval: what it is about stays above its sections, and who may
 * decide finds the buttons below them.
 */
@Component({
  selector: 'approval-frame',
  imports: [DecisionFooter, InfoCells, ScreenFrame],
  template: `
    <screen-frame [title]="title()">
      <info-cells ngProjectAs="[fixed]" class="header-band" [cells]="header()" />
      <ng-content />
      @if (steps().mayDecide()) {
        <decision-footer ngProjectAs="[footer]" [steps]="steps()" />
      }
    </screen-frame>
  `,
  // A header of free texts must leave room for the sections.
  styles: '.header-band { max-height: 38vh; overflow-y: auto }',
  host: { class: 'whole-screen' },
})
export class ApprovalFrame {
  readonly title = input.required<string>();
  readonly header = input.required<Cells>();
  readonly steps = input.required<ApprovalSteps>();
}
