/** What a chat offers the player. */
export enum ConversationState {
  Available = 'Available',
  /** Nobody has written yet. */
  NewConversation = 'NewConversation',
  /** The player has still to accept the opponent's messages. */
  NotOptedIn = 'NotOptedIn',
  Muted = 'Muted',
  /** The player has switched chat off for all games. */
  Disabled = 'Disabled',
  /** The game server doubts the player's good manners. */
  Restricted = 'Restricted',
  Unavailable = 'Unavailable',
  /** The game is over: a new one takes the place of writing. */
  Rematch = 'Rematch',
}
