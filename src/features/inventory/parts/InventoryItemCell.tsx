/*
 * Draws one cell of the inventory, with picture, name, optional type line and either a button or
 * the mark for what is in use, and tells grids how tall a row of such cells is. The cell passes
 * its props on to CallToAction, which turns the ctaType into a text or draws nothing. The height
 * constants feed both the styles and itemRowHeight, so a change to a margin or line height in the
 * styles has to be matched there.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { spokenLabel } from '@/core/text/spokenLabel';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { NewBadge } from '@/ui/controls/NewBadge';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, semantic } from '@/ui/theme/tokens';
import { InventoryColors } from '../featureColours';
import { CtaType } from './inventoryItems';

interface InventoryItemCellProps {
  name: string;
  /** A line under the name. */
  itemType?: string | undefined;
  ctaType?: CtaType | undefined;
  /**
   * Takes precedence over ctaType: the mark stands where the button would, and onPress is then out
   * of reach.
   */
  isEquipped?: boolean | undefined;
  showNewBadge?: boolean | undefined;
  /** Two where nothing stands below and no grid fixes the height. */
  nameLines?: number;
  /** Pressed on the button. */
  onPress?: (() => unknown) | undefined;
  /**
   * Without it the picture cannot be pressed, but it still carries the spoken label and the badge.
   */
  onImagePress?: (() => unknown) | undefined;
  style?: StyleProp<ViewStyle>;
  /** The picture. */
  children: ReactNode;
}

/**
 * Holds text keys, not texts. The Record type demands an entry for each CtaType, so a new one does
 * not compile until it is listed; undefined means that no button is drawn.
 */
const ctaTexts: Readonly<Record<CtaType, string | undefined>> = {
  [CtaType.Claim]: 'inventory_claim',
  [CtaType.Equip]: 'inventory_equip',
  [CtaType.None]: undefined,
  [CtaType.View]: 'inventory_view',
};

/** One of the player's goods, or of those to come. */
export function InventoryItemCell(props: InventoryItemCellProps) {
  // ctaType and onPress are left out because CallToAction receives the whole props and sets its
  // own default.
  const {
    name,
    nameLines = 1,
    itemType,
    isEquipped = false,
    showNewBadge = false,
    onImagePress,
    style,
    children,
  } = props;
  // The picture says all of it: players who listen need not hear the name three times.
  const label = spokenLabel(
    name,
    itemType,
    showNewBadge && loc('create_game_dialog_badge_new'),
    isEquipped && loc('inventory_equipped'),
  );
  return (
    <View style={[styles.cell, style]}>
      <BetterTouchableOpacity
        accessibilityLabel={label}
        disabled={!onImagePress}
        onPress={onImagePress}
        style={styles.picture}
      >
        {children}
        {showNewBadge && <NewBadge style={styles.new} />}
      </BetterTouchableOpacity>
      <FittingText aria-hidden numberOfLines={nameLines} style={styles.name}>
        {name}
      </FittingText>
      {itemType !== undefined && (
        <FittingText aria-hidden numberOfLines={1} style={styles.type}>
          {itemType}
        </FittingText>
      )}
      {isEquipped ? (
        <View aria-hidden>
          <InUse />
        </View>
      ) : (
        <CallToAction {...props} />
      )}
    </View>
  );
}

/**
 * The button is spoken with the name after its text, since several cells side by side would
 * otherwise all say the same word.
 */
function CallToAction({ ctaType = CtaType.None, name, onPress }: InventoryItemCellProps) {
  const text = ctaTexts[ctaType];
  // Reached for CtaType.None, which is also the default, so a cell without a ctaType ends below
  // its name or type.
  if (!text) return null;
  return (
    <StandardSecondaryButton
      accessibilityLabel={`${loc(text)}: ${name}`}
      buttonSize="small"
      onPress={onPress}
      style={styles.button}
    >
      {loc(text)}
    </StandardSecondaryButton>
  );
}

/** A mark for what the player uses, or has. */
export const InUse = ({ children = loc('inventory_equipped') }: { children?: string }) => (
  <View style={styles.inUse}>
    <Image source={Images.icon_equip_checkmark} resizeMode="contain" style={styles.check} />
    <FittingText numberOfLines={1} style={styles.inUseText}>
      {children}
    </FittingText>
  </View>
);

const [kPicture, kName, kType, kButton] = [88, 24, 17, 42] as const;
/**
 * Space between one row and the next, part of the row height and not of the cell's own style.
 */
const kGap = 12;

/** What a row of cells takes in a grid. */
export const itemRowHeight = ({ hasType = false, hasButton = true } = {}): number =>
  kPicture + kName + (hasType ? kType : 0) + (hasButton ? kButton : 0) + kGap;

const styles = StyleSheet.create({
  /** Three of them fit into a row of the narrowest phone. */
  cell: { width: 106, maxWidth: '100%', alignItems: 'center', paddingHorizontal: 2 },
  picture: { height: kPicture, alignItems: 'center', justifyContent: 'center' },
  new: { position: 'absolute', top: 0, left: -10, minWidth: 36 },
  name: {
    maxWidth: '100%',
    marginTop: 4,
    fontFamily: FontNames.museo700,
    fontSize: 15,
    lineHeight: 20,
    color: semantic.text,
    textAlign: 'center',
  },
  type: {
    maxWidth: '100%',
    fontFamily: FontNames.museo300,
    fontSize: 13,
    lineHeight: kType,
    color: semantic.quietText,
  },
  button: { maxWidth: '100%', marginTop: 6, height: 36 },
  inUse: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    maxWidth: '100%',
    height: 28,
    marginTop: 7,
    marginBottom: 1,
    paddingLeft: 6,
    paddingRight: 10,
    borderRadius: 14,
    backgroundColor: InventoryColors.equipped,
  },
  check: { width: 18, height: 18 },
  inUseText: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 14, color: InventoryColors.equippedText },
});
