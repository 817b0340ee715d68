import { Component } from '@angular/core';
import { screenScope } from '../../core/screen-scope';
import { to } from '../../core/screens';
import { FeatureMenu, MenuEntries } from '../../shared/homes/feature-menu';

/** The way to a new requisition slip, and to those of a project. */
@Component({
  selector: 'page-MaterialRequisitionSlipDashBoard',
  imports: [FeatureMenu],
  template: `<feature-menu title="Requisition Slip" [entries]="entries" />`,
})
export default class MaterialRequisitionSlipDashBoard {
  protected readonly screen = screenScope('MaterialRequisitionSlipDashBoard');

  protected readonly entries: MenuEntries = [
    { text: 'Add Requisition Slip', icon: 'add-circle', opens: to('MaterialRequisitionSlip') },
    { text: 'View Requisition Slips', icon: 'list', opens: to('ViewRequisitionSlips') },
  ];
}
