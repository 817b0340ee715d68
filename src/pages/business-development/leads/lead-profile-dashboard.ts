/*
 * Shows a menu with two entries, one for the lead form and one for the list of leads; the form is
 * opened without a lead, so it starts empty and saves by inserting.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { to } from '../../../core/screens';
import { FeatureMenu, MenuEntries } from '../../../shared/homes/feature-menu';

@Component({
  selector: 'page-LeadProfileDashboard',
  imports: [FeatureMenu],
  template: '<feature-menu title="Lead Profile" [entries]="entries" />',
})
export default class LeadProfileDashboard {
  protected readonly screen = screenScope('LeadProfileDashboard');

  protected readonly entries: MenuEntries = [
    { text: 'Add Lead Profile', icon: 'add-circle', opens: to('AddLeadProfile') },
    { text: 'View Lead Profile', icon: 'list', opens: to('ViewLeadProfile') },
  ];
}
