import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { Id } from '../core/records';
import { asReply } from '../core/reply';
import { ServerClient } from '../core/server-client';
import { CommonService } from './common-service';
import { ActivityActualUpdate, LPSEndRequest } from './planning-records';

/** Daily progress reports, activities and their plans, and the manpower for them. */
@Injectable({ providedIn: 'root' })
export class PlanningService {
  private readonly common = inject(CommonService);
  private readonly server = inject(ServerClient);

  readonly getDPRApprovers = this.common.getNextApprovers.bind(this.common);
  readonly updateDPRApprover = this.common.changeApprover.bind(this.common);
  readonly disapproveDPR = this.common.disapproveTransaction.bind(this.common);

  getPlanningApprovals(userId: Id) {
    return this.server.get('fails', path`DailyProgress/GetDailyProgressApprovalByUserID/${userId}`);
  }

  getPlanningApprovalDetail(reportId: Id) {
    return this.server.get('fails', path`DailyProgress/GetDailyProgressByID/${reportId}`);
  }

  getBOQDetails(reportId: Id) {
    return this.server.get('fails', path`DailyProgress/GetBOQDetailsForDailyProgressReport/${reportId}`);
  }

  getActualActivity(projectId: Id) {
    return this.server.get('fails', path`DailyProgress/GetActivityActualHeaderForMobileApp/${projectId}`);
  }

  getActualActivityDetail(headerId: Id) {
    return this.server.get('fails', path`DailyProgress/GetActivityActualDetails/${headerId}`);
  }

  updateActualActivityDetail(model: ActivityActualUpdate) {
    return this.server.post('fails', path`DailyProgress/UpdateActivityActualDetails/`, model);
  }

  getProjectsForLPSMobile(companyId: Id, userId: Id) {
    return this.server.get('fails', path`DailyProgress/GetProjectsForLPSMobile/${companyId}/${userId}`);
  }

  getLPSPlanDetailsforMobileApp(projectId: Id) {
    return this.server.get('fails', path`DailyProgress/GetLPSPlanDetailsforMobileApp/${projectId}`);
  }

  getLPSViewDetailsforMobileApp(projectId: Id) {
    return this.server.get('fails', path`DailyProgress/GetLPSViewDetailsforMobileApp/${projectId}`);
  }

  getLPSViewDetails(projectId: Id, date: string | null, weekId: Id, month: string | 0, year: string | 0) {
    return this.server.get(
      'fails',
      path`DailyProgress/GetLPSViewDetailsNew/${projectId}/${date}/${weekId}/${month}/${year}`,
    );
  }

  updateLPSPlanDetails(model: LPSEndRequest) {
    return this.server.post('fails', path`DailyProgress/UpdateLPSPlanDetails/`, model);
  }

  getDelayedActivitySnapshotByProjects(projectId: Id) {
    return this.server.get('fails', path`DailyProgress/GetActivityDelayedByProjects/${projectId}`);
  }

  /** Gives `index` back beside the reply, for a caller that asks for several at once; a failure comes as itself. */
  getActivityDelayedByActivityandBlocks(projectId: Id, activityName: string, index: number) {
    return this.server
      .get('fails', path`DailyProgress/getActivityDelayedByActivityandBlocks/${projectId}/${activityName}`)
      .then((data) => ({ data, index }), asReply);
  }

  getActivityPlanningMilestone(projectId: Id) {
    return this.server.get('fails', path`DailyProgress/GetActivityPlanningMilestone/${projectId}`);
  }

  getManageActivityActualProjects(companyId: Id, userId: Id) {
    return this.server.get(
      'fails',
      path`Common/GetProjectsByCompanywiseAndPagewiseUserID/${companyId}/${userId}/ManageActivityActual.aspx`,
    );
  }

  getWeeklyManPowerTotalProjectWise(userId: Id) {
    return this.server.get('fails', path`DailyProgress/GetWeeklyManPowerTotalProjectWise/${userId}`);
  }

  getWeeklyManPowerTotalWeekWise(weekId: Id, userId: Id) {
    return this.server.get('fails', path`DailyProgress/GetWeeklyManPowerTotalWeekWise/${weekId}/${userId}`);
  }

  getWeeklyManPowerTotalCategoryWise(
    projectId: Id,
    weekId: Id,
    userId: Id,
    productivityId: Id,
    type: Id,
    excludeSunday: 0 | 1,
    isContractorWise: 0 | 1,
  ) {
    return this.server.get(
      'fails',
      path`DailyProgress/GetWeeklyManPowerTotalCategoryWise/${projectId}/${weekId}/${userId}/${productivityId}/${type}/${excludeSunday}/${isContractorWise}`,
    );
  }

  getProductivitiesForDPR() {
    return this.server.get('fails', path`DailyProgress/GetProductivitiesForDPR/`);
  }
}
