import { Component } from '@angular/core';
import { screenScope } from '../../core/screen-scope';
import { to } from '../../core/screens';
import { FeatureMenu, MenuEntries } from '../../shared/homes/feature-menu';

/** The way to a new quality check list, and to the register of the user's own. */
@Component({
  selector: 'page-QualityCheckListDashboard',
  imports: [FeatureMenu],
  template: `<feature-menu title="Quality Checklist" [entries]="entries" />`,
})
export default class QualityCheckListDashboard {
  protected readonly screen = screenScope('QualityCheckListDashboard');

  protected readonly entries: MenuEntries = [
    { text: 'Add Quality Checklist', icon: 'add-circle', opens: to('QualityCheckList') },
    { text: 'View Quality Checklist', icon: 'list', opens: to('ViewCheckList') },
  ];
}
