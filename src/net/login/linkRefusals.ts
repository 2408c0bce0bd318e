/** Why a player's account at the social network could not be connected. */
export type LinkRefusal =
  /** Another player has it; the name is that player's, if known. */
  | { readonly reason: 'heldByAnother'; readonly userName?: string }
  /** The player has connected another one before. */
  | { readonly reason: 'otherConnected' };

type Explain = (refusal: LinkRefusal) => void;
let explain: Explain | undefined;

/** Nothing here draws: whoever does shows the dialogs. */
export const registerLinkRefusalDialogs = (show: Explain): void => {
  explain = show;
};

export const explainLinkRefusal: Explain = refusal => explain?.(refusal);
