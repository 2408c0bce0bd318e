import type { DeepLinkParameters } from './vocabulary/DeepLinkParameters';
import type { LinkedGamesListSection } from './vocabulary/deepLinkSections';

/** A link as it reaches a screen or a store: what to do, and whether it has been done. */
export interface DeepLinkInfo {
  /** Each time that a link is followed it has another one. */
  readonly id: string;
  readonly info: DeepLinkParameters;
  /** False after a call of `didExecute`: a screen that is drawn again does not repeat the link. */
  canExecute(): boolean;
  didExecute(): void;
  readonly contentIdentifier?: DeepLinkParameters['qv_content_identifier'];
  readonly edit?: unknown;
  /** The target is to open an item, not only to show it. */
  readonly open?: true;
  readonly section?: LinkedGamesListSection;
  /** As the target's screen calls its tab. */
  readonly tabKey?: string;
  readonly userId?: number;
}

/** Screens find the link in their parameters. */
export interface DeepLinkProps {
  readonly deepLinkInfo: DeepLinkInfo;
}

/** What a store or a component offers to be reached by links. */
export interface IDeepLinkableObject {
  executeDeepLink(deepLinkInfo: DeepLinkInfo): unknown;
  /** Asked of the components inside `DeepLinkable`. True also where the target shows already: an untaken link waits on. */
  canHandleDeepLink?(deepLinkInfo: DeepLinkInfo): boolean;
}

export const isDeepLinkableObject = (object: unknown): object is IDeepLinkableObject =>
  typeof (object as Partial<IDeepLinkableObject> | null | undefined)?.executeDeepLink === 'function';

const nothing: DeepLinkInfo = { id: '', info: {}, canExecute: () => false, didExecute: () => {} };

/** The link that has opened a screen, or one that is never to be executed. */
export const getDeepLinkInfo = (route?: { readonly params?: unknown }): DeepLinkInfo =>
  (route?.params as Partial<DeepLinkProps> | undefined)?.deepLinkInfo ?? nothing;
