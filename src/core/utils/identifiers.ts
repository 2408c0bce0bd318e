/** A fresh id for a local record, a list key or a notification; it ends in the device's time. */
export const uniqueId = (): string => `${Math.random().toString(36).slice(2, 7)}${Date.now()}`.toUpperCase();

/** The same where a number is asked for. */
export const uniqueNumericId = (): number => Number(`${Math.floor(Math.random() * 1000)}${Date.now()}`);
