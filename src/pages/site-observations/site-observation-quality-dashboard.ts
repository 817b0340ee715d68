/*
 * Shows the quality menu, whose entries lead to the quality entry form and list.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../core/screen-scope';
import { to } from '../../core/screens';
import { FeatureMenu, MenuEntries } from '../../shared/homes/feature-menu';

/** The ways into the quality observations. */
@Component({
  selector: 'page-SiteObservationDashboard',
  imports: [FeatureMenu],
  template: `<feature-menu title="Site Observation Quality" [entries]="entries" />`,
})
export default class SiteObservationQualityDashboard {
  protected readonly screen = screenScope('SiteObservationQualityDashboard');

  /**
   * These names must be the quality ones, since the screen opened decides which side is provided
   * and thus which service gets the data.
   */
  protected readonly entries: MenuEntries = [
    { text: 'Add Site Observation Quality', icon: 'add-circle', opens: to('AddSiteQualityObservation') },
    { text: 'View Site Observation Quality', icon: 'list', opens: to('ViewQualitySiteObservation') },
  ];
}
