/*
 * Chooses the foot of a card from the item's state: a button to equip it, a mark that it is owned,
 * a bare price, or a pulsing button to buy it. The states are sorted out by early returns, so
 * their order matters: the price is looked at only after the owned things have been dealt with,
 * and an owned thing without a price keeps its foot.
 */
import { StyleSheet, View } from 'react-native';
import type { ImageSourcePropType } from 'react-native';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { InUse } from '@/features/inventory';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { PulseAnimationWrapper } from '@/ui/controls/PulseAnimationWrapper';
import { PrimaryColors } from '@/ui/theme/tokens';
import { CollectionItemState } from '../stores/ItemStates';
import { CoinPrice } from './CoinPrice';

interface CardFootProps {
  state: CollectionItemState;
  name: string;
  /** In coins; nothing where it can't be bought. */
  price: number | undefined;
  coin: ImageSourcePropType;
  /** On the ground of a card that is too dear. */
  color: string;
  /**
   * Undefined leaves the button in place but disabled.
   */
  onOpen: (() => void) | undefined;
  onEquip: (() => void) | undefined;
}

/** What the player can do with a thing, at the foot of its card. */
export function CardFoot({ coin, color, name, onEquip, onOpen, price, state }: CardFootProps) {
  const { Locked, Unlockable, UnlockedEquipped, UnlockedUnequipped } = CollectionItemState;
  if (state === UnlockedUnequipped) {
    return (
      <StandardSecondaryButton
        accessibilityLabel={`${loc('inventory_equip')}: ${name}`}
        buttonSize="small"
        disableUpperCasing
        disabled={!onEquip}
        onPress={onEquip}
        style={styles.button}
      >
        {loc('inventory_equip')}
      </StandardSecondaryButton>
    );
  }
  // Catches whatever is neither for sale nor waiting to be equipped. Only UnlockedEquipped is
  // called equipped; another state would read as simply owned.
  if (state !== Locked && state !== Unlockable) {
    return (
      <View style={styles.mark}>
        <InUse>{loc(state === UnlockedEquipped ? 'inventory_equipped' : 'collection_card_yours')}</InUse>
      </View>
    );
  }
  // Compared with undefined, so a price of 0 is still shown.
  if (price === undefined) return null;
  if (state === Locked) return <CoinPrice source={coin} price={price} color={color} />;
  // Only Unlockable gets this far. The button shows nothing but a price, so its label adds the
  // action and the item's name for screen readers.
  return (
    <PulseAnimationWrapper
      eventKey={AppEvents.PulsingAnimationCollectionUnlockButton}
      pulseColor={PrimaryColors.denim}
      iterations={3}
      style={styles.pulse}
    >
      <StandardPrimaryButton
        accessibilityLabel={`${loc('collection_item_purchase_confirmation_unlock_text')}: ${name}, ${price}`}
        buttonSize="small"
        disabled={!onOpen}
        onPress={onOpen}
        style={styles.price}
      >
        <PriceLabel price={price} currency={coin} />
      </StandardPrimaryButton>
    </PulseAnimationWrapper>
  );
}

const styles = StyleSheet.create({
  /** The mark keeps its distance from what stands above it in a list. */
  mark: { maxWidth: '100%', marginTop: -6 },
  button: { maxWidth: '100%', minWidth: 84 },
  pulse: { maxWidth: '100%' },
  price: { minWidth: 92, maxWidth: '100%' },
});
