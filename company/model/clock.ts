/** A moment as the server writes it: the clock of India, without a zone. */
export function serverTime(daysFromNow = 0): string {
  const india = 5.5 * 60 * 60 * 1000;
  return new Date(Date.now() + daysFromNow * 24 * 60 * 60 * 1000 + india).toISOString().slice(0, 19);
}
