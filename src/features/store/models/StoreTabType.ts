/** The tabs of the store, as links and navigation name them. */
export const StoreTabType = {
  Coins: 'coins',
  Powerups: 'powerups',
  Premiums: 'premiums',
} as const;
export type StoreTabType = (typeof StoreTabType)[keyof typeof StoreTabType];

/** From left to right. */
export const kTabOrdering: readonly StoreTabType[] = [StoreTabType.Coins, StoreTabType.Powerups, StoreTabType.Premiums];

/** The tab of a package or a section: the server calls them "tab_1", its sections "tab_1_tab_sub_2". */
export function tabForTabId(id: string | undefined): StoreTabType | undefined {
  const place = /^tab_(\d)/.exec(id ?? '')?.[1];
  return place === undefined ? undefined : kTabOrdering[Number(place)];
}
