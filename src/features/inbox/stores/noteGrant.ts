import { GrantFailureReason, type GrantResult } from '@/features/rewards';
import { InboxTaxonomy } from '../InboxTaxonomy';
import type { InboxMessageModel } from '../models/InboxMessageModel';
import { TabbedInboxScreenTab } from '../models/inboxNames';
import type { InboxScreenStore } from './InboxScreenStore';

const { Claimed, Expired } = GrantFailureReason;

/** The message goes with its gift, also where there is none any more. Otherwise the player may try again. */
export function noteGrant({ error }: GrantResult, message: InboxMessageModel, store: InboxScreenStore): void {
  const { convMsgId, id, record } = message;
  const place = [record.ctaReward ?? '', TabbedInboxScreenTab.Messages, id, convMsgId] as const;
  const position = store.getMessagesSectionTaxonomy(message);
  if (error) InboxTaxonomy.trackItemGrantFailure(error.reason, ...place, position);
  else InboxTaxonomy.trackItemGrantSuccess(...place, position);
  if (!error || error.reason === Claimed || error.reason === Expired) store.markMessageAsHidden(id);
}
