export const kSecondInMillis = 1000;
export const kMinuteInMillis = 60 * kSecondInMillis;
export const kHourInMillis = 60 * kMinuteInMillis;
export const kDayInMillis = 24 * kHourInMillis;
export const kWeekInMillis = 7 * kDayInMillis;

export const kMinuteInSeconds = 60;
export const kHourInSeconds = 60 * kMinuteInSeconds;
export const kDayInSeconds = 24 * kHourInSeconds;

export const kHoursInDay = 24;

/** The days of the daily login bonus begin at midnight here. */
export const kPacificTimeZone = 'US/Pacific';
