/**
 * Turns an hour from 0 to 23 into the text key of a greeting; each limit belongs to the later
 * part, so 12 is already afternoon, and 23 still evening.
 */
export type Greeting = 'home_greet_night' | 'home_greet_morning' | 'home_greet_afternoon' | 'home_greet_evening';

export function greetingAt(hour: number): Greeting {
  if (hour < 5) return 'home_greet_night';
  if (hour < 12) return 'home_greet_morning';
  return hour < 17 ? 'home_greet_afternoon' : 'home_greet_evening';
}
