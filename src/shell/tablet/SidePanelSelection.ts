/** What the panel beside the board shows. */
export enum SidePanelSelection {
  Chat = 0,
  Dictionary = 1,
}
