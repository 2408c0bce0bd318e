import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { comesTrue } from '@/core/utils/comesTrue';
import type { IDeepLinkableObject } from '@/shell/links/DeepLinkInfo';
import { InteractionManager } from '@/ui/platform/InteractionManager';
import type { GameListSection } from '../models/GameListSection';
import type { GameListSectionType } from '../models/GameListSectionType';

/** `viewPosition`: 0 brings the section to the list's top, 1 to its lower end. */
export type ScrollTo = (type: GameListSectionType, viewPosition?: number) => void;

/** A new device has no games until the server has answered. The link waits no longer than this. */
const kLongestWait = 10_000;

/** Follows links to the sections of a list. */
export const linkTarget = (
  source: { readonly sections: readonly GameListSection[] },
  scrollTo: ScrollTo,
): IDeepLinkableObject => ({
  canHandleDeepLink: ({ section }) => section !== undefined,
  async executeDeepLink({ section }) {
    if (!section) return;
    await DependencyContainer.get(DomainStoreTypes.AppLifeCycle).whenColdLaunched;
    const isThere = () => source.sections.some(({ type }) => type === section);
    if (!(await comesTrue(isThere, kLongestWait))) return;
    await InteractionManager.whenInteractionsEnd();
    scrollTo(section);
  },
});
