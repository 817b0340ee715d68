/*
 * Shows the safety menu, whose entries lead to the entry form and to the list of observations.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../core/screen-scope';
import { to } from '../../core/screens';
import { FeatureMenu, MenuEntries } from '../../shared/homes/feature-menu';

/** The ways into the safety observations. */
@Component({
  selector: 'page-SiteObservationDashboard',
  imports: [FeatureMenu],
  template: `<feature-menu title="Site Observation Safety" [entries]="entries" />`,
})
export default class SiteObservationDashboard {
  protected readonly screen = screenScope('SiteObservationDashboard');

  /**
   * The names given to to() are keys of the screen map. Adding opens the form without a row, which
   * is what makes it an addition.
   */
  protected readonly entries: MenuEntries = [
    { text: 'Add Site Observation Safety', icon: 'add-circle', opens: to('AddSiteObservation') },
    { text: 'View Site Observation Safety', icon: 'list', opens: to('ViewSiteObservation') },
  ];
}
