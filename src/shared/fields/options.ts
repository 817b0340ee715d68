import { Option } from '../../core/overlays';

/** Rows as the choices of a field: the user reads one of their fields, the form holds another. */
export const optionsOf = <Row, Key extends keyof Row>(
  rows: Row[],
  label: keyof Row,
  value: Key,
): Option<Row[Key]>[] => rows.map((row) => ({ label: String(row[label] ?? ''), value: row[value] }));
