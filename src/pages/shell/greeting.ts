/** The part of the day, by the phone's clock. */
export function greetingMessage(now: Date): 'Morning' | 'Afternoon' | 'Evening' | 'Night' {
  const hour = now.getHours();
  if (hour >= 6 && hour <= 12) return 'Morning';
  if (hour > 12 && hour <= 16) return 'Afternoon';
  if (hour > 16 && hour <= 22) return 'Evening';
  return 'Night';
}
