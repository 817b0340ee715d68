/*
 * Builds a menu of at most two ways from the user's rights on the labour slip page, which are
 * looked up once when the component is created and not followed afterwards.
 */
import { Component, inject } from '@angular/core';
import { Permissions } from '../../core/permissions';
import { isOne } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { to } from '../../core/screens';
import { LABOUR_SLIP_PAGE } from '../../services/departmental-labour-service';
import { FeatureMenu, MenuEntries } from '../../shared/homes/feature-menu';

/** The way to a new labour slip, and to those of a project. */
@Component({
  selector: 'page-DLSMenu',
  imports: [FeatureMenu],
  template: `<feature-menu title="Dept. Labour Slip" [entries]="entries" />`,
})
export default class DLSMenu {
  protected readonly screen = screenScope('DLSMenu');
  private readonly result = inject(Permissions).findPagePermission(LABOUR_SLIP_PAGE);

  /**
   * Reads `result`, so it has to stay below it. A right that is not one leaves false in the place
   * of its entry.
   */
  protected readonly entries: MenuEntries = [
    isOne(this.result?.CanAdd) && {
      text: 'Create Labour Slip',
      icon: 'add-circle',
      opens: to('DLSTransactionNew'),
    },
    isOne(this.result?.CanView) && { text: 'View Labour Slips', icon: 'list', opens: to('DLSView') },
  ];
}
