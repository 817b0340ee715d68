/*
 * Shows a menu that leads to adding a client company or to viewing them; the class supplies the
 * entries and feature-menu displays them.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { to } from '../../../core/screens';
import { FeatureMenu, MenuEntries } from '../../../shared/homes/feature-menu';

@Component({
  selector: 'page-CompanyMasterDashboard',
  imports: [FeatureMenu],
  template: '<feature-menu title="Company Master" [entries]="entries" />',
})
export default class CompanyMasterDashboard {
  protected readonly screen = screenScope('CompanyMasterDashboard');

  /**
   * AddCompanyMaster gets no Client from here, so it opens empty and inserts.
   */
  protected readonly entries: MenuEntries = [
    { text: 'Add Company Master', icon: 'add-circle', opens: to('AddCompanyMaster') },
    { text: 'View Company Master', icon: 'list', opens: to('ViewCompanyMaster') },
  ];
}
