import { Component, computed, input, OnInit, output } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { SELECT_PROJECT } from '../../constants/texts/common';
import { Loaded } from '../../core/loadable';
import { ChoiceField } from '../fields/choice-field';
import { choicesOf, withStored } from '../fields/options';
import { ProjectChoice, ProjectId } from './project-choice';

/** The field of a `ProjectChoice`. */
@Component({
  selector: 'project-select',
  imports: [ChoiceField, ReactiveFormsModule],
  template: `
    <choice-field
      nothing="No Projects Found"
      [label]="label"
      [formControl]="of().control"
      [choices]="choices()"
      [feeds]="feeds() ?? of().feeds"
      (picked)="picked.emit($event)"
    />
  `,
})
export class ProjectSelect implements OnInit {
  readonly of = input.required<ProjectChoice>();
  /** The stored record whose project is shown by name, also where the user's list no longer holds it. */
  readonly stored = input<{ ProjectID: ProjectId | null; ProjectName: string | null }>();
  /** The same as the choice's own, for a form whose load has more to go by than the project. */
  readonly feeds = input<Loaded<unknown>>();
  readonly picked = output<ProjectId>();

  protected readonly label = SELECT_PROJECT;
  protected readonly choices = computed(() =>
    withStored(
      choicesOf(this.of().projects, 'ProjectName', 'ProjectID'),
      this.stored,
      'ProjectName',
      'ProjectID',
    ),
  );

  ngOnInit() {
    void this.of().load();
  }
}
