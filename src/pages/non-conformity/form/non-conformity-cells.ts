/*
 * Prepares a non-conformity for display: labelled cells for its header, and headed texts for those
 * who may only read the form's contents. Both functions accept no record at all, so they can be
 * called before the details have loaded.
 */
import { NonConformityDetail } from '../../../services/site-records';
import { dateText } from '../../../shared/cards/format';
import { Cells, detailLine } from '../../../shared/cards/info-cells';

export const JOINTLY = '(To be decided jointly by concerned persons & Functional Head)';

/**
 * Two groups hang on one field each. Without CheckListFor the parameter name is left out too, and
 * without ActivityName neither area nor floor appears, even if they have values. The other lines
 * are there for every record.
 */
export const detailCells = (nc: Partial<NonConformityDetail> = {}): Cells => [
  detailLine('NCRCode', nc.ObservationNCRCode),
  detailLine('NCR For', nc.AuditType),
  detailLine('Project Name', nc.ProjectName),
  nc.CheckListFor && detailLine('CheckList For', nc.CheckListFor),
  nc.CheckListFor && detailLine('Parameter Name', nc.CheckListParameterName),
  detailLine('NC Creator', nc.NCCreator),
  nc.ActivityName && detailLine('Activity', nc.ActivityName),
  nc.ActivityName && detailLine('Area', nc.SectionName),
  nc.ActivityName && detailLine('Floor', nc.FloorName),
  detailLine('Check Date', dateText(nc.AuditDate)),
  detailLine('Observation Type', nc.ObservationTypeName),
  detailLine('Responsible Person1', nc.ResponsiblePerson1),
  detailLine('Responsible Person2', nc.ResponsiblePerson2),
];

/** What the form holds, for those who may only read it. */
export const findings = (nc: Partial<NonConformityDetail> = {}) => [
  { heading: 'Description of NonConformity:', text: nc.DescriptionOfNonConfirmity },
  { heading: 'Root Cause of NonConformity:', text: nc.RootCause },
  { heading: 'Root Cause of NonConformity Description:', text: nc.RootCauseOfNonConfirmity },
  { heading: 'Corrective Action/s to be taken:', note: JOINTLY, text: nc.CorrectiveActions },
  { heading: 'Corrective Action/s Taken:', text: nc.CorrectiveActionsTaken },
];
