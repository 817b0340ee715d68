import { inject } from '@angular/core';
import { loadable } from '../../core/loadable';
import { LoadOverlay } from '../../core/overlays';
import { DashboardPermissionRow } from '../../core/records';
import { list } from '../../core/reply';
import { ScreenScope } from '../../core/screen-scope';
import { LoginService } from '../../services/login-service';

/** The dashboard sections that the user may see. Where they have failed, coming back asks for them again. */
export function dashboardSections(screen: ScreenScope, overlay?: LoadOverlay) {
  const service = inject(LoginService);
  const sections = loadable({
    fetch: () => service.refreshDashboardPermission(screen.user().UserID),
    read: list<DashboardPermissionRow>,
    overlay,
    failureToast: false,
  });
  screen.onReturn(() => sections.tryAgain());
  return sections;
}
