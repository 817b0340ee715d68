/*
 * Shows a menu with two entries, one opening an empty log book and the other the list of stored
 * ones.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../core/screen-scope';
import { to } from '../../core/screens';
import { FeatureMenu, MenuEntries } from '../../shared/homes/feature-menu';

/** The way to a new log book, and to those of a project. */
@Component({
  selector: 'page-OperatorLogBookDashboard',
  imports: [FeatureMenu],
  template: `<feature-menu title=" Operator Log Book " [entries]="entries" />`,
})
export default class OperatorLogBookDashboard {
  protected readonly screen = screenScope('OperatorLogBookDashboard');

  /**
   * Each name given to to() must be a key of the log book screens, or the entry has nowhere to
   * lead.
   */
  protected readonly entries: MenuEntries = [
    { text: 'Add Log Book ', icon: 'add-circle', opens: to('OperatorLogBook') },
    { text: 'View Log Book ', icon: 'list', opens: to('ViewLogBook') },
  ];
}
