/*
 * Two fixed lists of choices that pair the number a record holds with the label the user sees.
 */
import { Option } from '../../core/overlays';

export const VIOLATION_TYPES: Option<number>[] = [
  { label: 'UnSafe Act', value: 1 },
  { label: 'Unsafe Condition', value: 2 },
];

export const NCR_TYPES: Option<number>[] = [
  { label: 'Internal', value: 1 },
  { label: 'Client', value: 2 },
];
