/*
 * Charts the delays of the chosen project, activity by activity. The choice of a project drives
 * the load of the snapshot, and its rows become the activities with two sets of bars each. The
 * index in current ties the slides to the strip of names: scrolling the slides sets it, and the
 * strip then centres the matching name.
 */
import { afterRenderEffect, Component, computed, ElementRef, inject, signal, viewChild } from '@angular/core';
import { ClosureType_Dashboard } from '../../../constants/identifiers';
import { ACTIVITY_DELAY_SNAPSHOTS } from '../../../constants/texts/erp-home';
import { loadable } from '../../../core/loadable';
import { rowsIfAny, textOf } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { PlanningService } from '../../../services/planning-service';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { BarChart } from '../../../shared/charts/bar-chart';
import { requiredControl } from '../../../shared/fields/controls';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import {
  ownProject,
  ProjectChoice,
  ProjectId,
  projectsOfPage,
} from '../../../shared/projects/project-choice';
import { ProjectSelect } from '../../../shared/projects/project-select';
import { daysByActivity, DelaySnapshotRow } from './block-days';
import { glide } from './glide';

/** By how many days each activity of a project is late or ahead, block by block: one slide for each activity. */
@Component({
  selector: 'page-ActivityDelaySnapshot',
  imports: [BarChart, LoadNotice, ProjectSelect, ScreenFrame],
  templateUrl: './activity-delay-snapshot.html',
  styleUrl: './activity-delay-snapshot.css',
})
export default class ActivityDelaySnapshot {
  private readonly planningService = inject(PlanningService);
  protected readonly screen = screenScope('ActivityDelaySnapshot');

  protected readonly projects = new ProjectChoice({
    source: projectsOfPage('undefined', ClosureType_Dashboard),
    first: ownProject,
    control: requiredControl<ProjectId>(),
  });
  private readonly project = this.projects.control;
  protected readonly snapshot = loadable({
    fetch: (project: ProjectId) => this.planningService.getDelayedActivitySnapshotByProjects(project),
    read: rowsIfAny<DelaySnapshotRow>,
    overlay: ACTIVITY_DELAY_SNAPSHOTS.LOADING_DELAYED_SNAPSHOTS,
    failureToast: textOf,
  });
  protected readonly current = signal(0);

  protected readonly activities = computed(() =>
    daysByActivity(this.snapshot.rows()).map((activity) => ({
      ...activity,
      sets: [
        { label: 'Delay', color: 'rgba(255, 99, 132, 1)', values: activity.delay },
        { label: 'Ahead', color: 'rgba(75, 192, 192, 1)', values: activity.ahead },
      ],
    })),
  );

  private readonly slides = viewChild<ElementRef<HTMLElement>>('slides');
  private readonly names = viewChild<ElementRef<HTMLElement>>('names');

  constructor() {
    // Another project may have fewer activities, so an index kept from the last one could point
    // past the end.
    this.project.valueChanges.subscribe(() => this.current.set(0));
    this.projects.fetches(this.snapshot);
    // Runs after rendering because it measures elements, and again when the index changes. Before
    // there are names it does nothing. A name 80 wide at 300 in a strip 200 wide gives 300 - (200
    // - 80) / 2 = 240.
    afterRenderEffect(() => {
      const names = this.names()?.nativeElement;
      const name = names?.children[this.current()] as HTMLElement | undefined;
      if (!names || !name) return;
      // Only the strip moves: the browser's own way would scroll the whole screen to it as well.
      const left = name.offsetLeft - (names.clientWidth - name.offsetWidth) / 2;
      names.scrollTo({ left, behavior: 'smooth' });
    });
  }

  /**
   * Needs the slides to be rendered and the index to exist. Subtracting the first slide's offset
   * leaves the pure distance: with slides at 16 and 816 it glides to 800. It leaves current alone;
   * moved sets that from the scroll position.
   */
  protected moveTo(activity: number) {
    const slides = this.slides()!.nativeElement;
    const [first, slide] = [slides.children[0], slides.children[activity]] as HTMLElement[];
    glide(slides, slide.offsetLeft - first.offsetLeft, 1000);
  }

  /**
   * Takes the slides to be equally wide. With three activities, 800 of 1200 scrolled gives index
   * 2, and 350 gives 0.875, rounded to 1.
   */
  protected moved({ scrollLeft, scrollWidth }: HTMLElement) {
    this.current.set(Math.round((scrollLeft / scrollWidth) * this.activities().length));
  }
}
