/**
 * Maps screen names to dynamic imports, so calling an entry loads its screen.
 */
export const meetingsScreens = {
  MeetingDetails: () => import('./meeting-details'),
  MeetingTasks: () => import('./meeting-tasks'),
  MeetingTimesheet: () => import('./meeting-timesheet'),
  TaskDetails: () => import('./task-details'),
};
