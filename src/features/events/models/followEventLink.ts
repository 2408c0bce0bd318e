import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { eventsOnTab } from '../slots';

/** Hands a link to the feature whose events it means. Cells could not take it: those further down are not drawn yet. */
export const followEventLink = (link: DeepLinkInfo): unknown =>
  eventsOnTab
    .all()
    .find(({ links }) => links?.canHandleDeepLink(link))
    ?.links?.executeDeepLink(link);
