import { isOfAnyDomain } from '@/shell/links/DeepLinkDomains';
import type { DeepLinkParameters } from '@/shell/links/vocabulary/DeepLinkParameters';

/** What a link says of its gift. */
export interface GiftLink {
  /** The package to ask the server for; empty where the link names none that counts. */
  readonly grantId: string;
  readonly campaign: string;
  readonly kingdom: string;
  readonly class: string;
  readonly family: string;
  readonly inboxMessageId: DeepLinkParameters['qv_inbox_message_id'];
  /** Says in the analytics of the grant where it came from. */
  readonly trackingOverrides: Readonly<Record<'class' | 'family' | 'genus', unknown>> | undefined;
}

/** A link can hold any words. Only those that look like words of the analytics are counted. */
const plainWord = (value: unknown): string => (/^[\w.-]{1,64}$/.test(String(value ?? '')) ? String(value) : '');

export function readGiftLink(info: DeepLinkParameters): GiftLink {
  const { qv_inbox_message_id: inboxMessageId, qv_inbox_conversation_message_id: genus, qv_grant_id: id } = info;
  // Buttons of the app itself have no link around their words.
  const isOurs = info.link === undefined || isOfAnyDomain(info.link);
  return {
    grantId: isOurs ? String(id ?? '').trim() : '',
    campaign: plainWord(info.qv_phylum),
    kingdom: plainWord(info.qv_kingdom),
    class: plainWord(info.qv_class),
    family: plainWord(info.qv_family),
    inboxMessageId,
    trackingOverrides: inboxMessageId === undefined ? undefined : { class: 'inbox', family: inboxMessageId, genus },
  };
}
