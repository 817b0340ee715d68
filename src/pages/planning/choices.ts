import { Option } from '../../core/overlays';

/** The server cuts every month into four weeks. */
export const WEEKS: Option<number>[] = [1, 2, 3, 4].map((week) => ({ label: `Week ${week}`, value: week }));

/** The choices behind a first one that stands for all of them, and is 0. */
export const withAll = <T>(all: string, choices: Option<T>[]): Option<T | 0>[] => [
  { label: all, value: 0 },
  ...choices,
];
