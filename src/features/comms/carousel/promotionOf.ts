/*
 * Works out the texts and the press handler that both carousel templates use, so that what a cell
 * says and where it leads agree.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { ReferralState } from '@/features/friends';
import { type CarouselCellProps, GameListTaxonomy, pressOnCell } from '@/features/games-list';
import type { CommsChannelEntryModel } from '../models/CommsChannelEntryModel';
import { CommsChannelType } from '../models/commsChannelNames';
import { CommsChannelCarouseCellHelper } from './CommsChannelCarouseCellHelper';

/** What both templates are given. */
export interface PromotionCellProps extends CarouselCellProps {
  readonly model: CommsChannelEntryModel;
  /** Where the carousel stands. */
  readonly fromTaxonomySource?: string | undefined;
}

const isInvited = () =>
  DependencyContainer.find(DomainStoreTypes.Referral)?.referralState === ReferralState.ReferralStateRecipient;

/** What a promotion says and does. Players whom a friend has invited find that invitation in place of one. Observable. */
export function promotionOf(props: PromotionCellProps) {
  const { fromTaxonomySource = props.layout, model } = props;
  // Needs both a referral entry and an invited player. If the store is not found, the promotion
  // keeps its own texts and link.
  const invitation =
    model.commsType === CommsChannelType.Referral && isInvited()
      ? DependencyContainer.find(ScreenStoreTypes.Referral)
      : undefined;
  // With ?? only a missing text falls back to the model; an empty one from the invitation stays
  // empty.
  return {
    title: invitation?.widgetTitle ?? model.title,
    subtitle: invitation?.widgetSubtitle ?? model.subtitle,
    press: pressOnCell(props, () => {
      // Reported before leaving, and under the promotion's featureId even when the invitation
      // opens.
      GameListTaxonomy.trackFeatureCarouselPress(model.featureId, fromTaxonomySource);
      if (invitation) invitation.handleReferralRecipientClick();
      else CommsChannelCarouseCellHelper.openCommsChannelLink(model);
    }),
  };
}
