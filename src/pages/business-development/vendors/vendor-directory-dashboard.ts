/*
 * Shows a menu of two entries: one opens the vendor form without a vendor, which makes it an add,
 * and the other opens the list of vendors.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { to } from '../../../core/screens';
import { FeatureMenu, MenuEntries } from '../../../shared/homes/feature-menu';

@Component({
  selector: 'page-VendorDirectoryDashboard',
  imports: [FeatureMenu],
  template: '<feature-menu title="Vendor Directory" [entries]="entries" />',
})
export default class VendorDirectoryDashboard {
  protected readonly screen = screenScope('VendorDirectoryDashboard');

  protected readonly entries: MenuEntries = [
    { text: 'Add New Vendor', icon: 'add-circle', opens: to('AddNewVendor') },
    { text: 'View Vendor Directory', icon: 'list', opens: to('ViewVendors') },
  ];
}
