/*
 * Shows a menu with two entries, one for the project form and one for the list of projects; the
 * form is opened without a project, so it starts empty and saves by inserting.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { to } from '../../../core/screens';
import { FeatureMenu, MenuEntries } from '../../../shared/homes/feature-menu';

@Component({
  selector: 'page-UpcomingProjectsDashboard',
  imports: [FeatureMenu],
  template: '<feature-menu title="Upcoming Projects" [entries]="entries" />',
})
export default class UpcomingProjectsDashboard {
  protected readonly screen = screenScope('UpcomingProjectsDashboard');

  protected readonly entries: MenuEntries = [
    { text: 'Add Upcoming Projects', icon: 'add-circle', opens: to('UpcomingProjects') },
    { text: 'View Upcoming Projects', icon: 'list', opens: to('ViewUpcomingProjects') },
  ];
}
