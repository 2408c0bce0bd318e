interface DoNotDisturbSchedule {
  /** Full hours of the device's day. Where the end comes first, it is that of the next day. */
  readonly dndStartHour: number;
  readonly dndEndHour: number;
}

export const newGoalsDoNotDisturbSchedule: DoNotDisturbSchedule = { dndStartHour: 21, dndEndHour: 9 };

const at = (date: Date, hour: number, days = 0): Date =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + days, hour);

/** Whether the player is to be left alone then, and until when. */
export function checkDateBetweenDoNotDisturbTime(date: Date, { dndStartHour, dndEndHour }: DoNotDisturbSchedule) {
  const isOverMidnight = dndEndHour < dndStartHour;
  const isBeforeEnd = date.getHours() < dndEndHour || (date.getHours() === dndEndHour && date.getMinutes() === 0);
  const start = at(date, dndStartHour, isOverMidnight && isBeforeEnd ? -1 : 0);
  const dndEndDate = at(date, dndEndHour, isOverMidnight && !isBeforeEnd ? 1 : 0);
  return { isBetweenDND: start <= date && date < dndEndDate, dndEndDate };
}
