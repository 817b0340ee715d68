import {
  APPROVALS_DASHBOARD_IMAGE as APPROVALS,
  REPORTS_DASHBOARD_IMAGE as REPORTS,
} from '../../../constants/images';
import { to } from '../../../core/screens';
import { HomeTile } from '../../../shared/homes/tile-grid';

/** The reports whose pages the user may view decide whether the section is shown at all. */
export const reportTiles: (HomeTile & { pageFile?: string })[] = [
  {
    pageFile: 'ReportMaterialStock.aspx',
    caption: 'Stock Register Report',
    icon: REPORTS.CHECK,
    opens: to('StockregisterReport'),
  },
  {
    pageFile: 'ReportMasterStockStatement.aspx',
    caption: 'Master Stock Register',
    icon: REPORTS.ATTENDANCE,
    opens: to('MasterStockRegister'),
  },
  { caption: 'Multisite Sparable', icon: APPROVALS.MULTI_SPARABLE, opens: to('MultisiteSparableReport') },
  {
    caption: 'Site ObservationQC',
    icon: REPORTS.SITEOBSERVATIONQUALITY,
    opens: to('SiteObservationQcComponent'),
  },
];
