import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { Id } from '../core/records';
import { ServerClient } from '../core/server-client';

/** Daily progress reports, activities and their plans. */
@Injectable({ providedIn: 'root' })
export class PlanningService {
  private readonly server = inject(ServerClient);

  getPlanningApprovals(userId: Id) {
    return this.server.get('fails', path`DailyProgress/GetDailyProgressApprovalByUserID/${userId}`);
  }

  getDelayedActivitySnapshotByProjects(projectId: Id) {
    return this.server.get('fails', path`DailyProgress/GetActivityDelayedByProjects/${projectId}`);
  }

  getActivityPlanningMilestone(projectId: Id) {
    return this.server.get('fails', path`DailyProgress/GetActivityPlanningMilestone/${projectId}`);
  }
}
