/*
 * Sorts a check list into completed, pending or draft by an exact match of its approval word, and
 * holds the number, text, icon and tone for each.
 */
import { APPROVED, DRAFT, PENDING } from '../../../constants/identifiers';
import { CheckListRow } from '../../../services/check-list-records';

/** How the register sorts its check lists. A row with any other word belongs nowhere. */
const COMPLETED_LISTS = {
  type: 1,
  value: 'completed',
  text: 'Completed',
  icon: 'checkmark',
  tone: 'good',
  words: [APPROVED],
} as const;
export const PENDING_LISTS = {
  type: 2,
  value: 'pending',
  text: 'Pending',
  icon: 'time',
  tone: 'bad',
  words: [PENDING],
} as const;
export const DRAFT_LISTS = {
  type: 3,
  value: 'draft',
  text: 'Draft',
  icon: 'warning',
  tone: 'waiting',
  words: [DRAFT, ''],
} as const;

export const STATUSES = [COMPLETED_LISTS, PENDING_LISTS, DRAFT_LISTS];

/**
 * Gives the entry of STATUSES itself, so callers may compare with ===. A missing row gives
 * undefined.
 */
export const statusOf = (row: CheckListRow | undefined) =>
  STATUSES.find(({ words }) => words.some((word) => word === row?.ApprovalStatus));
