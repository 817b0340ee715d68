const PAGE_SIZE = 8;

/** The report takes its days without leading zeros: "2024-03-05" is "2024-3-5". */
export const reportDay = (day: string) => day.split('-').map(Number).join('-');

/** One page of rows, the first being 1. A page beyond the last is the last. */
export function pageOf<Row>(all: Row[], wanted: number) {
  const count = Math.max(1, Math.ceil(all.length / PAGE_SIZE));
  const number = Math.min(wanted, count);
  return { number, count, rows: all.slice((number - 1) * PAGE_SIZE, number * PAGE_SIZE) };
}
