/**
 * The whole table, for layouts that read it as one object (`import * as CONSTANTS from '../../constants'`).
 * Everything else imports from the single files: even one name taken from here brings all texts into the first bundle.
 */
export * from './settings';
export * from './identifiers';
export * from './images';
export * from './texts/common';
export * from './texts/shell';
export * from './texts/erp-home';
export * from './texts/hrms-home';
export * from './texts/leave';
export * from './texts/procurement-approvals';
export * from './texts/stores';
export * from './texts/requisition-slips';
export * from './texts/labour-slips';
export * from './texts/log-books';
export * from './texts/service-requests';
export * from './texts/quality';
export * from './texts/site-observations';
export * from './texts/non-conformity';
export * from './texts/planning';
export * from './texts/conveyance';
export * from './texts/profile';
export * from './texts/business-development';
export * from './texts/it-requests';
