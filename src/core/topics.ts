import { Id, UserContext } from './records';

/**
 * Every topic between screens with what it carries. A topic that carries a record of an area is added beside that
 * record:
 *
 *   declare module '../../core/topics' {
 *     interface Topics { addIndentItem: [item: IndentItemRow] }
 *   }
 */
export interface Topics {
  // The app answers these for all screens.
  toastMessage: [text: string];
  toastMsg: [text: string];
  checkPermission: [pageFile: string];
  sendNotification: [playerId: string | null, text: string, heading: string];
  'user:changed': [user: UserContext];
  notificationsWanted: [];
  /** A change was sent from this screen. */
  serverChanged: [sender: HTMLElement];
  /** Asks the list beneath this screen whether it still holds what was opened there, before it is decided on. */
  decisionDue: [decider: HTMLElement];
  /** Something on this screen is about to be brought into sight: its lists have to be drawn to their end. */
  wantedInSight: [screen: HTMLElement];

  // The homes count again.
  ApprovalsDashboardLoaded: [];
  HRMSApprovalDashboardLoaded: [];
  HRMSReminderDashboardLoaded: [];
  loadNotificationCount: [];

  // A list loads again.
  AssignedServiceRequestWithoutLoader: [];
  DPRApprovalsLoaded: [];
  EmpCOnfApprovalsLoaded: [];
  GetLeadProfile: [];
  GetLeadProfileWithLoader: [];
  GetServiceRequestDBWithoutLoader: [];
  GetServiceRequestWithoutLoader: [];
  IRApprovalsLoaded: [];
  LBApprovedLoaded: [];
  LeaveApprovalsLoaded: [];
  LoadDLSbyProject: [projectId: number];
  LoadLogBooks: [];
  LoadQCSiteObservationsWithOutLoader: [];
  LoadSiteObservationsWithOutLoader: [];
  MIApprovalsLoaded: [];
  MISSPUNCHApprovalsLoaded: [];
  MPApplyLoaded: [];
  MRISApprovalsLoaded: [];
  ONDutyApprovalsLoaded: [];
  PBApprovalsLoaded: [];
  POApprovalsLoaded: [];
  RCApprovalsLoaded: [];
  RFIApprovalsLoaded: [];
  UnassignedServiceRequestWithoutLoader: [];
  WOApprovalsLoaded: [];
  loadBudgetWastageApprovals: [];
  loadConveyanceApprovals: [];
  loadDLSApprovals: [];
  loadSiteObservationsNCQualityWithOutLoader: [];
  loadSiteObservationsNCSafetyWithOutLoader: [];
  /** Machinery or manpower was assigned to a request of this type. */
  afterAssignMechineryOrManpower: [serviceTypeId: Id | null];
  loadVendors: [hasChanged: boolean];
  loadViewDetails: [];
}

export type Topic = keyof Topics;

/** A topic that carries nothing, such as the one by which a list loads again. */
export type BareTopic = { [T in Topic]: Topics[T] extends [] ? T : never }[Topic];
