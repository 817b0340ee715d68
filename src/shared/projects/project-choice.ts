import { inject } from '@angular/core';
import { FormControl } from '@angular/forms';
import { CloserType_Transaction } from '../../constants/identifiers';
import { allOf, loadable, Loaded } from '../../core/loadable';
import { LoadOverlay } from '../../core/overlays';
import { UserContext } from '../../core/records';
import { list, sameId } from '../../core/reply';
import { Session } from '../../core/session';
import { CommonService, ProjectRow } from '../../services/common-service';

export type ProjectId = ProjectRow['ProjectID'];

/** Fetches the projects. A rejection, or a reply that is no list, is a failure. */
type ProjectSource = (user: UserContext) => Promise<unknown>;

/** The projects that the user may use on one of the server's pages. Pages without a name ask for "undefined". */
export function projectsOfPage(page: string, closureType = CloserType_Transaction): ProjectSource {
  const commonService = inject(CommonService);
  return ({ CompanyID, UserID }) => commonService.getProjects(CompanyID, UserID, closureType, page);
}

/** What is chosen for the user. It is asked twice: at once, and with the list when that has arrived. */
type FirstProject = (own: ProjectId | undefined, listed?: ProjectRow[]) => ProjectId | undefined;

/** His own project at once, whether or not it is listed. */
export const ownProject: FirstProject = (own) => own;

/** His own at once; then the only one, where the list holds just one. */
export const ownThenOnly: FirstProject = (own, listed) => (listed?.length === 1 ? listed[0].ProjectID : own);

/** Nothing until the list has arrived; then the only one, else his own. */
export const onlyElseOwn: FirstProject = (own, listed) => listed && ownThenOnly(own, listed);

/** The same, but nothing where the list is empty. */
export const onlyElseOwnIfAny: FirstProject = (own, listed) =>
  listed?.length ? ownThenOnly(own, listed) : undefined;

/** For forms, which post what they show: his own where it is listed. */
export const ownIfListed: FirstProject = (own, listed) =>
  listed?.find(({ ProjectID }) => sameId(ProjectID, own))?.ProjectID;

/** For forms: the only one, else his own where it is listed. */
export const onlyElseOwnIfListed: FirstProject = (own, listed) =>
  listed?.length === 1 ? listed[0].ProjectID : ownIfListed(own, listed);

type LoadByProject = Loaded<unknown> & { load: (project: ProjectId) => Promise<unknown> };

export interface ProjectChoiceSettings {
  source: ProjectSource;
  /**
   * Which project is preselected; without it, none. One that the user or a stored record has set is never replaced.
   */
  first?: FirstProject;
  /** The form's control, where the project is a field of a form. */
  control?: FormControl<ProjectId | null>;
  /** Covers the screen while the projects are fetched. */
  overlay?: LoadOverlay;
}

/**
 * A screen's choice of a project; `<project-select [of]="project" />` draws it and starts it.
 *
 *   project = new ProjectChoice({ source: projectsOfPage('ManageOperatorLog.aspx'), first: ownThenOnly });
 *
 * The control's `valueChanges` reports the first choice as well; the select's `picked` only the user's.
 */
export class ProjectChoice {
  private readonly session = inject(Session);

  readonly control: FormControl<ProjectId | null>;
  readonly projects = loadable(() => ({
    fetch: this.settings.source,
    read: list<ProjectRow>,
    overlay: this.settings.overlay,
    arrived: (listed = [], user) => this.chooseFirst(user, listed),
  }));
  /** What is fetched for the project: see `ChoiceField`. */
  feeds: Loaded<unknown> = allOf();
  private chosenForUser: ProjectId | null = null;

  constructor(private readonly settings: ProjectChoiceSettings) {
    this.control = settings.control ?? new FormControl<ProjectId | null>(null);
  }

  /** Fetches these whenever a project is chosen, and what has failed of them when it is chosen once more. */
  fetches(...loads: LoadByProject[]) {
    this.feeds = allOf(this.feeds, ...loads);
    this.control.valueChanges.subscribe((id) => id && loads.forEach((load) => void load.load(id)));
  }

  /** Nothing where the chosen project is not listed. */
  name(): string | undefined {
    return this.projects.rows().find(({ ProjectID }) => sameId(ProjectID, this.control.value))?.ProjectName;
  }

  async load() {
    const user = this.session.user();
    if (!user) return;
    this.chooseFirst(user);
    await this.projects.load(user);
  }

  private chooseFirst({ ProjectID: own }: UserContext, listed?: ProjectRow[]) {
    const { value, dirty } = this.control;
    const project = this.settings.first?.(own || undefined, listed);
    const isOurs = !dirty && (value ?? null) === this.chosenForUser;
    if (!project || !isOurs || sameId(project, value)) return;
    this.chosenForUser = project;
    this.control.setValue(project);
  }
}
