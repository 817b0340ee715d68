import { Component, input, output } from '@angular/core';
import { Loaded } from '../../core/loadable';
import { CardList } from '../cards/card-list';
import { Cells } from '../cards/info-cells';
import { ProjectChoice } from './project-choice';
import { ProjectSelect } from './project-select';
import { ScreenFrame } from '../frames/screen-frame';

/**
 * A whole screen: the choice of a project, and below it a card for each of its rows (`listByProject`).
 *
 *   <project-list title="View Slips" [project]="project" [rows]="slips" [card]="card" (tapped)="open($event)" />
 */
@Component({
  selector: 'project-list',
  imports: [CardList, ProjectSelect, ScreenFrame],
  template: `
    <screen-frame [title]="title()">
      <div fixed class="form-fields"><project-select [of]="project()" /></div>
      <card-list [rows]="rows()" [card]="card()" [tappable]="true" (tapped)="tapped.emit($event)" />
    </screen-frame>
  `,
  host: { class: 'whole-screen' },
})
export class ProjectList<Row> {
  readonly title = input.required<string>();
  readonly project = input.required<ProjectChoice>();
  readonly rows = input.required<Loaded<Row[]>>();
  readonly card = input.required<(row: Row) => Cells>();
  readonly tapped = output<Row>();
}
