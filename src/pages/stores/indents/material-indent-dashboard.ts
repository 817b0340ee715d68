/*
 * Offers a menu to create an indent or to view existing ones, each entry depending on the user's
 * rights for the indent page. The rights are looked up once, when the component is created.
 */
import { Component, inject } from '@angular/core';
import { Permissions } from '../../../core/permissions';
import { isOne } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { to } from '../../../core/screens';
import { FeatureMenu, MenuEntries } from '../../../shared/homes/feature-menu';
import { INDENT_PAGE } from './indent-rules';

/** The way to a new indent, and to those of a project. */
@Component({
  selector: 'page-miDashboard',
  imports: [FeatureMenu],
  template: `<feature-menu title="Material Indent" [entries]="entries" />`,
})
export default class MaterialIndentDashboard {
  protected readonly screen = screenScope('MaterialIndentDashboard');
  private readonly rights = inject(Permissions).findPagePermission(INDENT_PAGE);

  /**
   * Each entry follows its own flag: with `CanAdd` 1 and `CanView` 0 only the first is offered.
   * `rights` must be declared above, as it is read here at once.
   */
  protected readonly entries: MenuEntries = [
    isOne(this.rights?.CanAdd) && {
      text: 'CREATE INDENT',
      icon: 'add-circle',
      opens: to('MaterialIndentPurchase'),
    },
    isOne(this.rights?.CanView) && { text: 'VIEW INDENTS', icon: 'list', opens: to('ViewMaterialIndent') },
  ];
}
