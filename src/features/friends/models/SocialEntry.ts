import { createContext } from 'react';

/** From where the player has come to the friends. */
export const SocialEntry = {
  Collection: 'collection',
  Fab: 'fab',
  NavBar: 'navbar',
  Other: 'other',
  Profile: 'profile',
} as const;
export type SocialEntry = (typeof SocialEntry)[keyof typeof SocialEntry];

/** The screen of friends tells it to all that stands on it. */
export const SocialScreenContext = createContext<{ readonly entry: SocialEntry }>({ entry: SocialEntry.Other });
