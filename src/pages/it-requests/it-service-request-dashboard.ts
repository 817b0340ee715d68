/*
 * Shows a menu with three ways into the service requests: adding one, viewing them and the
 * dashboard. It loads nothing itself; the entries are fixed and the template hands them to the
 * menu.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../core/screen-scope';
import { to } from '../../core/screens';
import { FeatureMenu, MenuEntries } from '../../shared/homes/feature-menu';

/** The ways into the IT service requests. */
@Component({
  selector: 'page-ServiceRequestDashboard',
  imports: [FeatureMenu],
  template: `<feature-menu title=" Service Request " [entries]="entries" />`,
})
export default class ITServiceRequestDashboard {
  protected readonly screen = screenScope('ITServiceRequestDashboard');

  /**
   * Each target is a screen's name; 'ITServiceRequest' opens the form for a new request.
   */
  protected readonly entries: MenuEntries = [
    { text: 'Add Service Request ', icon: 'add-circle', opens: to('ITServiceRequest') },
    { text: 'View Service Request ', icon: 'list', opens: to('ViewITServiceRequest') },
    { text: 'View Dashboard ', icon: 'albums', opens: to('SRDashboard') },
  ];
}
