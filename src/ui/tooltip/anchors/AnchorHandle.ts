/** What an element offers that a tooltip points at. */
export interface AnchorHandle {
  /** Does what a tap on the element does; nothing where that does nothing. */
  executeTooltip(): void;
}
