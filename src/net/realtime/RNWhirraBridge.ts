/** The native part's ear on the realtime channel: for the board and the games list. */
export interface RNWhirraBridge {
  processMessage(line: string): void;
}
