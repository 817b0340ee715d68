/*
 * Shows a menu with two entries, one that opens the entry form and one that opens the list of
 * stored check lists.
 */
import { Component } from '@angular/core';
import { screenScope } from '../../core/screen-scope';
import { to } from '../../core/screens';
import { FeatureMenu, MenuEntries } from '../../shared/homes/feature-menu';

/** The ways into the routine safety check lists. */
@Component({
  selector: 'page-RoutineChecklist',
  imports: [FeatureMenu],
  template: `<feature-menu title="Routine Checklist" [entries]="entries" />`,
})
export default class RoutineChecklist {
  protected readonly screen = screenScope('RoutineChecklist');

  /**
   * The names given to `to` are keys of `routineChecklistsScreens`, so renaming a screen there
   * means renaming it here.
   */
  protected readonly entries: MenuEntries = [
    { text: 'Add Routine Checklist', icon: 'add-circle', opens: to('AddRoutineChecklist') },
    { text: 'View Routine Checklist', icon: 'list', opens: to('ViewRoutineChecklist') },
  ];
}
