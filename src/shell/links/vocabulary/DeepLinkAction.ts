/** What a link does. */
export const DeepLinkAction = {
  Chat: 'chat',
  Create: 'create',
  Discover: 'discover',
  Game: 'game',
  Navigate: 'navigate',
  Open: 'open',
  /** Nothing. */
  Undefined: 'undefined',
} as const;
export type DeepLinkAction = (typeof DeepLinkAction)[keyof typeof DeepLinkAction];

const supported: ReadonlySet<unknown> = new Set(
  Object.values(DeepLinkAction).filter(action => action !== DeepLinkAction.Undefined),
);

export const isSupportedAction = (action: unknown): action is DeepLinkAction => supported.has(action);
