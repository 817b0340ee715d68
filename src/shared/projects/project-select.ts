import { Component, computed, ElementRef, inject, input, OnInit, output } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { SELECT_PROJECT } from '../../constants/texts/common';
import { ChoiceField } from '../fields/choice-field';
import { withStored } from '../fields/options';
import { ProjectChoice, ProjectId } from './project-choice';

/** The field of a `ProjectChoice`. A tap on it fetches again a list that has failed. */
@Component({
  selector: 'project-select',
  imports: [ChoiceField, ReactiveFormsModule],
  template: `
    <choice-field
      nothing="No Projects Found"
      [label]="label"
      [formControl]="of().control"
      [choices]="choices()"
      (picked)="picked.emit($event)"
    />
  `,
})
export class ProjectSelect implements OnInit {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly of = input.required<ProjectChoice>();
  /** The stored record whose project is shown by name, also where the user's list no longer holds it. */
  readonly stored = input<{ ProjectID: ProjectId | null; ProjectName: string | null }>();
  readonly picked = output<ProjectId>();

  protected readonly label = SELECT_PROJECT;
  protected readonly choices = computed(() =>
    withStored(
      this.of()
        .projects.value()
        ?.map(({ ProjectID, ProjectName }) => ({ label: ProjectName, value: ProjectID })),
      this.stored()?.ProjectID,
      this.stored()?.ProjectName,
    ),
  );

  ngOnInit() {
    void this.of().load();
    this.element.addEventListener('click', (tap) => this.tryAgain(tap), true);
  }

  /** Comes before the field, which would open an empty list. */
  private tryAgain(tap: Event) {
    if (this.of().projects.state() !== 'failed') return;
    tap.preventDefault();
    tap.stopPropagation();
    void this.of().load();
  }
}
