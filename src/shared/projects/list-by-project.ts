import { computed } from '@angular/core';
import { loadable, Loaded, LoadSettings } from '../../core/loadable';
import { ProjectChoice, ProjectId } from './project-choice';

/**
 * The rows of the chosen project, fetched whenever that changes: the project's `first` rule decides whether they
 * wait for the list of projects. Until a project is chosen, they wait and fail with that list.
 *
 *   project = new ProjectChoice({ source: projectsOfPage('ManageSlip.aspx'), first: onlyElseOwn });
 *   slips = listByProject(this.project, { fetch: (id) => this.service.getSlips(id), read: list<Slip> });
 *
 *   <project-select fixed [of]="project" /> <card-list [rows]="slips" … />
 */
export function listByProject<Row>(project: ProjectChoice, settings: LoadSettings<Row[], [ProjectId]>) {
  const rows = loadable(settings);
  project.fetches(rows);

  const state = computed(() => {
    if (rows.state() !== 'not asked') return rows.state();
    return project.projects.hasArrived() ? 'not asked' : project.projects.state();
  });
  const source = () => [rows.state() === 'not asked' ? project.projects : rows];
  const load = new Loaded(state, rows.value, rows.nothingText, source);
  return Object.assign(load, { reload: () => void rows.repeat() });
}
