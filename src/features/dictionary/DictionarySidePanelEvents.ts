export const DictionarySidePanelEvents = {
  /** Turns the panel beside the board to the dictionary. */
  Dictionary: 'DictionarySidePanelEvents.Dictionary',
} as const;
