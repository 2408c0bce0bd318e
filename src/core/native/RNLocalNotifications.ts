/** The notifications that the device shows at a set time, without a server. */
export interface RNLocalNotifications {
  cancelAll(): void;
}
