import { inject } from '@angular/core';
import { CloserType_Transaction } from '../../constants/identifiers';
import { loadable } from '../../core/loadable';
import { Id, UserContext } from '../../core/records';
import { list, sameId } from '../../core/reply';
import { ProjectRow } from '../../services/common-service';
import { ServiceRequestRow, ServiceRequestService } from '../../services/service-request-service';

/** Who holds this page of the server on a project may assign there. */
export const ASSIGN_PAGE = 'AssignMechanic.aspx';

/** Published with the request's type once an assignment is saved. */
export const AFTER_ASSIGNMENT = 'afterAssignMechineryOrManpower';

/** Published once a repair report is saved. */
export const AFTER_REPORT = 'AssignedServiceRequestWithoutLoader';

export const RAISED = 2;
const CLOSED = 3;

/**
 * Where the user may assign: nowhere until the server has said so, and as before when it fails to. It is asked with
 * each load of what may be assigned, since a failure shows only in the links that are missing.
 */
export function assignRight() {
  const service = inject(ServiceRequestService);
  const projects = loadable({
    fetch: (companyId: Id, userId: Id) =>
      service.checkAssignMechanicPermission(companyId, userId, CloserType_Transaction, ASSIGN_PAGE),
    read: list<ProjectRow>,
    failureToast: false,
  });
  return {
    projects,
    load: ({ CompanyID, UserID }: UserContext) => projects.load(CompanyID, UserID),
    holdsOn: (projectId: Id | null) => projects.rows().some(({ ProjectID }) => sameId(ProjectID, projectId)),
  };
}

export const isOpen = ({ StateID }: Pick<ServiceRequestRow, 'StateID'>) => !sameId(StateID, CLOSED);
