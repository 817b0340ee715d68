/*
 * Shows a feature menu whose single entry opens ViewSafetyNonConformity; the menu component gets
 * the title and the entries and does the rest.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../core/screen-scope';
import { to } from '../../core/screens';
import { FeatureMenu, MenuEntries } from '../../shared/homes/feature-menu';

/** A way into the safety non-conformities; the homes open their list directly. */
@Component({
  selector: 'page-NonConformityDashboard',
  imports: [FeatureMenu],
  template: `<feature-menu title="Non-Conformity Safety" [entries]="entries" />`,
})
export default class NonConformityDashboard {
  protected readonly screen = screenScope('NonConformityDashboard');

  /**
   * An entry names its target through to(), so another way in takes just another element here.
   */
  protected readonly entries: MenuEntries = [
    { text: 'View Non Conformity Safety', icon: 'list', opens: to('ViewSafetyNonConformity') },
  ];
}
