import { Component, DestroyRef, inject, input, OnInit, output, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ERROR_MESSAGE, SELECT_PROJECT } from '../../constants/texts/common';
import { EventBus } from '../../core/event-bus';
import { Option } from '../../core/overlays';
import { UserContext } from '../../core/records';
import { list } from '../../core/reply';
import { Session } from '../../core/session';
import { CommonService, ProjectRow } from '../../services/common-service';
import { ChoiceField } from './choice-field';

export type ProjectId = ProjectRow['ProjectID'];

/**
 * What is chosen for the user: nothing; his own project, at once and whether or not it is listed; the only
 * project of a list of one; or his own until the list turns out to hold another one only.
 */
export type FirstProject = 'none' | 'own' | 'only' | 'own or only';

/**
 * A choice among the projects that the user may use on a page.
 *
 *   <project-select [control]="project" [closureType]="CloserType_Transaction" page="ManageOperatorLog.aspx"
 *     first="own or only" />
 *
 * The control's `valueChanges` reports the first choice as well; `picked` only what the user has chosen.
 */
@Component({
  selector: 'project-select',
  imports: [ChoiceField, ReactiveFormsModule],
  template: `
    <choice-field
      nothing="No Projects Found"
      [label]="label"
      [formControl]="control()"
      [choices]="projects()"
      (picked)="picked.emit($event)"
    />
  `,
})
export class ProjectSelect implements OnInit {
  private readonly commonService = inject(CommonService);
  private readonly bus = inject(EventBus);
  private readonly session = inject(Session);
  private readonly destroyed = inject(DestroyRef);

  readonly control = input.required<FormControl<ProjectId | null>>();
  /** The kind of page, as the server counts them. */
  readonly closureType = input.required<number>();
  /** The server's name of the page. Pages without one ask for "undefined". */
  readonly page = input('undefined');
  readonly first = input<FirstProject>('none');
  /** Says nothing when the projects can't be fetched. */
  readonly silent = input(false);
  readonly picked = output<ProjectId>();

  protected readonly label = SELECT_PROJECT;
  /** Nothing until they have arrived. */
  protected readonly projects = signal<Option<ProjectId>[] | undefined>(undefined);

  ngOnInit() {
    const user = this.session.user();
    if (!user) return;
    if (this.first().startsWith('own') && user.ProjectID) this.choose(user.ProjectID);
    void this.getProjects(user);
  }

  private async getProjects({ CompanyID, UserID }: UserContext) {
    const reply = await this.commonService
      .getProjects(CompanyID, UserID, this.closureType(), this.page())
      .catch(() => this.fail());
    const rows = list<ProjectRow>(reply) ?? [];
    this.projects.set(rows.map(({ ProjectID, ProjectName }) => ({ label: ProjectName, value: ProjectID })));
    if (this.first().endsWith('only') && rows.length === 1) this.choose(rows[0].ProjectID);
  }

  /** What the user has chosen meanwhile stays. */
  private choose(project: ProjectId) {
    if (this.control().pristine && !this.destroyed.destroyed) this.control().setValue(project);
  }

  private fail() {
    if (!this.silent() && !this.destroyed.destroyed) this.bus.publish('toastMessage', ERROR_MESSAGE);
  }
}
