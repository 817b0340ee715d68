import { Option } from '../../core/overlays';

/** The server cuts every month into four weeks. */
export const WEEKS: Option<number>[] = [1, 2, 3, 4].map((week) => ({ label: `Week ${week}`, value: week }));
