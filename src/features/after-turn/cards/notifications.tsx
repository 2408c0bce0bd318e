/*
 * Provides the card that asks players to turn on notifications, with or without coins as a reward.
 * `build` asks the opt-in store which offer applies and writes it into the card; the cell and
 * `press` then read the card and not the store. What the player was promised is therefore also
 * what the flow is started with.
 */
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { AuthorizationStatus, IncentivizedNotificationType } from '@/shell/notifications/push-opt-in/optInStatuses';
import { AfterTurnColors } from '../featureColours';
import type { AfterTurnCard, AfterTurnCellProps } from '../slots';
import { AfterTurnBaseCell } from '../dialog/AfterTurnBaseCell';
import { CommonAfterTurnStyles } from '../dialog/AfterTurnConstants';
import type { AfterTurnCellData } from '../models/AfterTurnCellData';
import { AfterTurnCellType } from '../models/AfterTurnCellType';

interface PushNotificationCellData extends AfterTurnCellData {
  /**
   * Present only together with `WithReward`.
   */
  readonly coinCount?: number;
  readonly incentivizedType: IncentivizedNotificationType;
}

const { WithReward, WithoutReward } = IncentivizedNotificationType;

/**
 * A function, so that the store is fetched on use and not while the modules load.
 */
const optIn = () => DependencyContainer.get(ScreenStoreTypes.IncentivizedNotification);

export function buildPushNotificationCellData(): readonly PushNotificationCellData[] {
  const { canUserAcceptOffer, coinAmount } = optIn();
  // Type, amount and subtitle are chosen together, so a card cannot name coins that its type does
  // not include.
  const offer = canUserAcceptOffer
    ? {
        coinCount: coinAmount,
        incentivizedType: WithReward,
        subtitle: sprintf(loc('atux_push_notification_subtitle_incentivized'), coinAmount),
      }
    : { incentivizedType: WithoutReward, subtitle: loc('atux_push_notification_subtitle_non_incentivized') };
  return [
    {
      ...offer,
      cellType: AfterTurnCellType.PushNotification,
      buttonText: loc('atux_button_text_enable'),
      title: loc('atux_push_notification_title'),
    },
  ];
}

const AfterTurnPushNotificationCell = ({ model, onRemoveItem }: AfterTurnCellProps<PushNotificationCellData>) => (
  <AfterTurnBaseCell
    model={model}
    stripeColor={AfterTurnColors.pushNotificationColor}
    titleStyle={styles.title}
    buttonIcon={model.incentivizedType === WithReward ? Images.image_incentivized_pn_coins_cta : undefined}
    onRemoveItem={onRemoveItem}
  >
    <Image source={Images.icon_atux_pn} style={CommonAfterTurnStyles.icon} />
  </AfterTurnBaseCell>
);

const styles = StyleSheet.create({ title: { color: AfterTurnColors.pushNotificationColor } });

export default {
  build: buildPushNotificationCellData,
  // The card goes away only when the system has granted permission. After any other status it
  // stays, and the player can try again.
  async press({ coinCount, incentivizedType }) {
    const status = await optIn().startATUXFlow(incentivizedType, coinCount);
    return { shouldRemoveCell: status === AuthorizationStatus.Authorized };
  },
  Cell: AfterTurnPushNotificationCell,
} satisfies AfterTurnCard<PushNotificationCellData>;
