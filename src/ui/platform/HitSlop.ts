/** On devices every touchable widens its own touch area; see the browser's variant. */
export const HitSlop = (_props: { slop?: unknown }): null => null;
