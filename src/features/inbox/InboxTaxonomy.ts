import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { GrantFailureReason } from '@/features/rewards';
import type { TabbedInboxScreenTab } from './models/inboxNames';

/** The conversation's message that has brought the entry, if one has. */
type MessageId = number | undefined;

/** `position` says where in its tab the entry stands: "0-2" is the second. */
const countEntry = (
  phylum: string,
  tab: TabbedInboxScreenTab,
  id: string,
  convMsgId: MessageId,
  position?: string,
  grantId?: string,
) =>
  countFlow({
    kingdom: Taxonomy.inbox,
    phylum,
    class: tab,
    family: id,
    genus: String(convMsgId ?? 0),
    ...(grantId !== undefined && { value: grantId }),
    ...(position !== undefined && { attribute: position }),
  });

/** What players get in the inbox, and what they do with it. */
export class InboxTaxonomy {
  /** The inbox was opened from home. */
  static trackGameslistClick = () =>
    countFlow({ kingdom: Taxonomy.gamesList, phylum: Taxonomy.inbox, class: Taxonomy.clicked });

  static trackMessageReceivedSuccess = (id: string, convMsgId: MessageId, tab: TabbedInboxScreenTab) =>
    countEntry('received', tab, id, convMsgId);

  static trackMessageExpired = (tab: TabbedInboxScreenTab, id: string, convMsgId: MessageId) =>
    countEntry('expired', tab, id, convMsgId);

  static trackMessageViewed = (tab: TabbedInboxScreenTab, id: string, convMsgId: MessageId, position: string) =>
    countEntry(Taxonomy.viewed, tab, id, convMsgId, position);

  static trackMessageClicked = (tab: TabbedInboxScreenTab, id: string, convMsgId: MessageId, position: string) =>
    countEntry(Taxonomy.clicked, tab, id, convMsgId, position);

  static trackItemGrantSuccess = (
    grantId: string,
    tab: TabbedInboxScreenTab,
    id: string,
    convMsgId: MessageId,
    position: string,
  ) => countEntry('grant_success', tab, id, convMsgId, position, grantId);

  static trackItemGrantFailure = (
    reason: GrantFailureReason,
    grantId: string,
    tab: TabbedInboxScreenTab,
    id: string,
    convMsgId: MessageId,
    position: string,
  ) => countEntry(`grant_failure_${reason}`, tab, id, convMsgId, position, grantId);
}
