import {
  ACTIVITY_MILESTONE_SECTION_NAME,
  DELAY_AHEAD_SECTION_NAME,
  QualityOpenNCR,
  SafetyOpenNCR,
  SUMMARY_DASHBOARD_SECTION_NAME,
} from '../../../constants/identifiers';
import {
  APPROVALS_DASHBOARD_IMAGE as APPROVALS,
  REPORTS_DASHBOARD_IMAGE as REPORTS,
} from '../../../constants/images';
import { to } from '../../../core/screens';
import { HomeTile } from '../../../shared/homes/tile-grid';

/** Shown to users whose dashboard permissions name the section. */
export const dashboardTiles: (HomeTile & { section: string })[] = [
  {
    section: DELAY_AHEAD_SECTION_NAME,
    caption: 'Progress\nStatus',
    icon: APPROVALS.CLOCK,
    opens: to('ActivityDelaySnapshot'),
  },
  {
    section: SUMMARY_DASHBOARD_SECTION_NAME,
    caption: 'Summary',
    icon: APPROVALS.COMBO_CHART,
    opens: to('SummaryDashBoard'),
  },
  {
    section: QualityOpenNCR,
    caption: 'Open NCR\nQuality',
    icon: APPROVALS.WEAR_SAFETY_HELMET,
    opens: to('OpenQCNCR'),
  },
  {
    section: SafetyOpenNCR,
    caption: 'Open NCR\nSafety',
    icon: APPROVALS.WORKERS,
    opens: to('OpenSafetyNCR'),
  },
  {
    section: ACTIVITY_MILESTONE_SECTION_NAME,
    caption: 'Activity Milestone',
    icon: APPROVALS.GOALS,
    opens: to('ActivityPlanningMilestone'),
  },
  {
    section: 'Man Power Planning',
    caption: 'Manpower',
    icon: REPORTS.FAMILY_MAN,
    opens: to('ManpowerDashBoard'),
  },
];
