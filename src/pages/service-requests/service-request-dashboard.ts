/*
 * Shows a menu with three ways into the service requests: raising one, viewing those of a project,
 * and viewing those assigned to the user.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../core/screen-scope';
import { to } from '../../core/screens';
import { FeatureMenu, MenuEntries } from '../../shared/homes/feature-menu';

/** The ways into the service requests for plant and machinery. */
@Component({
  selector: 'page-ServiceRequestDashboard',
  imports: [FeatureMenu],
  template: `<feature-menu title=" Service Request " [entries]="entries" />`,
})
export default class ServiceRequestDashboard {
  protected readonly screen = screenScope('ServiceRequestDashboard');

  /**
   * Each name given to `to` has to be a key in the screen map; the array order is the menu order.
   */
  protected readonly entries: MenuEntries = [
    { text: 'Add Service Request ', icon: 'add-circle', opens: to('ServiceRequest') },
    { text: 'View Service Request ', icon: 'list', opens: to('ViewServiceRequest') },
    { text: 'View Assigned Service Request ', icon: 'build', opens: to('ViewAssignedServiceRequest') },
  ];
}
