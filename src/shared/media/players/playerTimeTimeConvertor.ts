/** Seconds as "01:15"; parts of a second are left out. */
export function playerTimeTimeConvertor(seconds: number): string {
  const whole = Math.floor(seconds);
  return [Math.floor(whole / 60), whole % 60].map(part => String(part).padStart(2, '0')).join(':');
}
