import { Component } from '@angular/core';
import { screenScope } from '../../../core/screen-scope';
import { to } from '../../../core/screens';
import { FeatureMenu, MenuEntries } from '../../../shared/homes/feature-menu';

/** The ways into the look-ahead plan: to end its rows, and to read it. */
@Component({
  selector: 'page-LPSPlanMenu',
  imports: [FeatureMenu],
  template: `<feature-menu title="LPS Plan" [entries]="entries" />`,
})
export default class LPSMenu {
  protected readonly screen = screenScope('LPSMenu');

  protected readonly entries: MenuEntries = [
    { text: 'Add Details', icon: 'add-circle', opens: to('LPSPlanDetails') },
    { text: 'View Details', icon: 'list', opens: to('LPSView') },
  ];
}
