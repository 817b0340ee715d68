/** A moment as the server writes it: the clock of India, without a zone. */
export function serverTime(daysFromNow = 0): string {
  const india = 5.5 * 60 * 60 * 1000;
  return new Date(Date.now() + daysFromNow * 24 * 60 * 60 * 1000 + india).toISOString().slice(0, 19);
}

/** A day of India's calendar as "2026-03-05". */
export const serverDay = (daysFromNow = 0) => serverTime(daysFromNow).slice(0, 10);

/** A day as the server stores it: as its first moment. */
export const storedDay = (moment: string) => `${moment.slice(0, 10)}T00:00:00`;

/** A day as some lists send it: "05/03/2026". */
export const dayFirst = (moment: string) => moment.slice(0, 10).split('-').reverse().join('/');
