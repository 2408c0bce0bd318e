/** A fresh id for a local record, a list key or a notification; it ends in the device's time. */
export const uniqueId = (): string => `${Math.random().toString(36).slice(2, 7)}${Date.now()}`.toUpperCase();

/** The same where a number is asked for. */
export const uniqueNumericId = (): number => Number(`${Math.floor(Math.random() * 1000)}${Date.now()}`);

/** A version-4 UUID, for services that tell records apart by it. Nothing secret may rest on it. */
export const newUuid = (): string =>
  'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, place => {
    const digit = Math.floor(Math.random() * 16);
    return (place === 'x' ? digit : 8 + (digit % 4)).toString(16);
  });
