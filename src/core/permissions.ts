import { inject, Injectable } from '@angular/core';
import { LocalStore } from './local-store';
import { DashboardPermissionRow, PermissionRow } from './records';
import { isOne } from './reply';
import { Session } from './session';

/** Whether a user may see a dashboard section. */
export const checkDashboardSection = (rows: DashboardPermissionRow[] | undefined, section: string) =>
  Array.isArray(rows) && rows.some((row) => row.SectionName === section);

/** What the signed-in user may do. Permissions that arrive late show up by themselves. */
@Injectable({ providedIn: 'root' })
export class Permissions {
  private readonly store = inject(LocalStore);
  private readonly session = inject(Session);

  isAdministrator = () => isOne(this.session.user()?.IsAdministrator);

  /** Whether the user holds a server page, named without its ending, within a module. */
  checkModulePage(page: string, module: string): boolean {
    const rows = this.rows('permissionModulePages');
    return rows.some((row) => row.ModuleName === module && row.PageName === `${page}.aspx`);
  }

  /** The user's rights on one server page, named with its ending. */
  findPagePermission(pageFile: string): PermissionRow | undefined {
    return this.rows('userPermission').find((row) => row.PageName === pageFile);
  }

  mayView(pageFile: string): boolean {
    return isOne(this.findPagePermission(pageFile)?.CanView);
  }

  /** Nothing where no page list is stored. */
  checkPageListed(pageFile: string): boolean | undefined {
    return this.store.get('userPermissionPages')?.includes(pageFile);
  }

  private rows(key: 'userPermission' | 'permissionModulePages'): PermissionRow[] {
    const rows = this.store.get(key);
    return Array.isArray(rows) ? rows : [];
  }
}
