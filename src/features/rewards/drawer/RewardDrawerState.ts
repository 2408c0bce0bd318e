export enum RewardDrawerState {
  Closed = 'Closed',
  Opening = 'Opening',
  Open = 'Open',
  Closing = 'Closing',
}
