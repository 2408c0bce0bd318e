export enum StreakState {
  Active = 'Active',
  /** It ends soon. */
  Expiring = 'Expiring',
  /** There is none. */
  Hidden = 'Hidden',
}
