/*
 * Draws a header band with the player, an optional card, an optional button and the coins in one
 * row, all of which wait for a logged-in user. `Hud` hands its own props on to `Player`, which
 * takes its texts and the badge count from the Hud store. `Player` draws one of two trees,
 * depending on whether the caller gives children. A press goes to the store first and then to the
 * caller's handler.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import {
  Animated,
  StatusBar,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import type { CurrentUserModel } from '@/features/players';
import type { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { NewsDot, spokenNews } from '@/ui/controls/NewsDot';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { HeroBand } from '@/ui/headers/HeroBand';
import { useHeldRoom } from '@/ui/layout/HeldRoomStore';
import { useTopInset } from '@/ui/layout/topInset';
import { getProfileFrameUrl } from '@/ui/pictures/getProfileFrameUrl';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames, GameListColors, MainColors, NeutralColors, spacing } from '@/ui/theme/tokens';
import { hudButton } from '../../slots';
import { CoinBalance, kNarrow } from './CoinBalance';

interface HudProps {
  /** Without it a press on the player does nothing. */
  primaryActionPress?: () => void;
  /**
   * Called for a press on the coins. Without it they get no handler at all.
   */
  secondaryActionPress?: () => void;
  /**
   * Stops presses on the player only: the coins and the button before them do not heed it.
   */
  disableInteraction?: boolean;
  hideBadge?: boolean;
  badgeKey?: NotificationBadgeKey | null;
  hideCoinBalance?: boolean;
  style?: StyleProp<ViewStyle>;
  avatarStyle?: StyleProp<ViewStyle>;
  /**
   * May hold animated values, as it goes to an `Animated.View`. It has no effect when `children`
   * replace the caption.
   */
  captionStyle?: Animated.WithAnimatedValue<ViewStyle> | undefined;
  /** Between the player and their coins, where there is room for it. */
  card?: ReactNode;
  /** In place of the caption. */
  children?: ReactNode;
}

/** Who is playing, what is new for them, and their coins. */
export const Hud = observer(function Hud(props: HudProps) {
  const { card, hideCoinBalance = false, secondaryActionPress, style } = props;
  const isNarrow = useWindowDimensions().width < kNarrow;
  const hudStore = DependencyContainer.get(ScreenStoreTypes.Hud);
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const topInset = useTopInset();
  // Also true on a device with a notch when the inset is 0. The top padding then becomes 6 points,
  // unless `style` sets another.
  const isBelowLowBar = !DeviceInfoService.hasNotch() || topInset === 0;
  // The press is tracked before the caller's handler runs, since that may leave the screen.
  const onCoinBalancePress = () => {
    hudStore.trackStoreButtonClick();
    secondaryActionPress?.();
  };
  // Without `secondaryActionPress` the coins get undefined instead of `onCoinBalancePress`, so
  // that no press is tracked that leads nowhere.
  return (
    <HeroBand style={[styles.header, isNarrow && styles.narrow, isBelowLowBar && styles.belowLowBar, style]}>
      <StatusBar barStyle="light-content" />
      {loggedInUser && <Player {...props} player={loggedInUser} isNarrow={isNarrow} />}
      {loggedInUser && card && (
        <View style={styles.card}>
          <View style={styles.cardEdge}>{card}</View>
        </View>
      )}
      {loggedInUser && <ButtonBeforeCoins />}
      {loggedInUser && !hideCoinBalance && <CoinBalance onPress={secondaryActionPress && onCoinBalancePress} />}
    </HeroBand>
  );
});

interface PlayerProps extends HudProps {
  readonly player: CurrentUserModel;
  readonly isNarrow: boolean;
}

/** Their picture, their name and what is new. */
const Player = observer(function Player({
  avatarStyle,
  badgeKey = null,
  captionStyle,
  children,
  disableInteraction = false,
  hideBadge = false,
  isNarrow,
  player,
  primaryActionPress,
}: PlayerProps) {
  const hudStore = DependencyContainer.get(ScreenStoreTypes.Hud);
  const { primaryText, secondaryText } = hudStore;
  const [velvet] = SkuUtils.getColours().velvet;
  // The dot and the spoken value both take this count, so hiding the badge changes what is heard
  // as well as what is seen.
  const badgeCount = hideBadge ? 0 : hudStore.badgeCount.value;
  const press = () => {
    hudStore.handleMainButtonPress();
    primaryActionPress?.();
  };
  // Shared by all buttons of the player, so that they act alike in both trees below. Without
  // `primaryActionPress` there is no handler, and the store does not hear of a press either.
  const button = {
    disabled: disableInteraction,
    accessibilityLabel: primaryText,
    'aria-valuetext': spokenNews(badgeCount),
    onPress: primaryActionPress && press,
  };
  const portrait = (
    <View>
      <Portrait player={player} style={avatarStyle} />
      <NewsDot count={badgeCount} badgeKey={badgeKey} ringColor={velvet} style={styles.badge} />
    </View>
  );
  // This hook has to stand above the return for `children`: React needs the same hooks in each
  // render, and the children may come and go.
  const { fontScale, width } = useWindowDimensions();
  const name = (
    <FittingText numberOfLines={1} style={styles.name}>
      {primaryText}
    </FittingText>
  );
  // Lies on a plain view when there are `children`, and on the button itself when there are none.
  // In the first case picture and name are two buttons with the same props, and the name's is
  // hidden from screen readers, which would otherwise meet the player twice.
  const look = [styles.player, isNarrow && styles.narrowPlayer];
  if (children) {
    // They may hold a button: inside another one nobody who hears the screen would reach it.
    return (
      <View style={look}>
        <BetterTouchableOpacity {...button}>{portrait}</BetterTouchableOpacity>
        <View style={styles.texts}>
          <BetterTouchableOpacity {...button} aria-hidden accessibilityRole="none">
            {name}
          </BetterTouchableOpacity>
          {children}
        </View>
      </View>
    );
  }
  // The caption's limit weighs the width against the type size. At a width of 390 and a scale of
  // 1.2 the quotient is 325, below `kNarrow`, so the caption does not grow. At a scale of 1 it is
  // 390, and no limit is passed.
  return (
    <BetterTouchableOpacity {...button} style={look}>
      {portrait}
      <View style={styles.texts}>
        {name}
        <Animated.View style={captionStyle}>
          {/* Where little room is left to the name, it would be larger than that. */}
          <FittingText
            numberOfLines={2}
            maxFontSizeMultiplier={width / fontScale < kNarrow ? 1 : undefined}
            style={styles.caption}
          >
            {secondaryText}
          </FittingText>
        </Animated.View>
      </View>
    </BetterTouchableOpacity>
  );
});

const kButton = 36;

/** Its room is there from the first frame. */
const ButtonBeforeCoins = observer(function ButtonBeforeCoins() {
  const button = hudButton.get();
  const isShown = button?.isShown() ?? false;
  // The width comes from the held room and not from `isShown`, so the place can stand empty before
  // the button does, and the coins need not move when it appears.
  const width = useHeldRoom('HudButton', isShown ? kButton : 0, kButton);
  // At a width of 0 the view goes altogether. An empty one would still cost the row a second gap.
  return width > 0 && <View style={{ width }}>{button && isShown && <button.Button />}</View>;
});

/** The player's own picture in the frame that they wear, or else in gold. */
const Portrait = observer(function Portrait({
  player,
  style,
}: {
  player: CurrentUserModel;
  style: StyleProp<ViewStyle>;
}) {
  const configStore = DependencyContainer.get(DomainStoreTypes.Config);
  // Only whether there is an address counts here, as `Avatar` gets the player and not the address.
  // `framed` is as large as the gold frame, so the texts beside it stand in the same place either
  // way.
  if (getProfileFrameUrl(player)) {
    return (
      <View style={[styles.framed, style]}>
        <Avatar user={player} size={AvatarSize.Small} />
      </View>
    );
  }
  // Asks for the picture at the size at which it is drawn. Where there is no address, the player's
  // initial fills the frame.
  const uri = player.getImageUrl(kPicture, configStore.getString('FacebookProfileUrlFormatter'));
  return (
    <View style={[styles.frame, style]}>
      {uri ? (
        <RemoteImage uri={uri} style={styles.picture} />
      ) : (
        <Text style={styles.initial}>{player.firstInitial}</Text>
      )}
    </View>
  );
});

const kPicture = 48;
/**
 * 48 + 6 = 54, which leaves 3 points of frame on each side of the picture. The styles below read
 * both sizes while the module loads, so these have to come first.
 */
const kFrame = kPicture + 6;

/**
 * `player` has `flex: 1` and takes what the other parts of the row leave, which keeps the coins at
 * the far end. In `cardEdge` the negative sides cancel the margin that a card of a list brings
 * along.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12, paddingBottom: 12 },
  narrow: { gap: 7 },
  /** A low bar leaves less air. */
  belowLowBar: { paddingTop: 6 },
  player: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 13, minHeight: 58 },
  narrowPlayer: { gap: 8 },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    width: kFrame,
    height: kFrame,
    borderRadius: kFrame / 2,
    backgroundColor: GameListColors.pictureFrame,
    boxShadow: `0 0 0 1px ${GameListColors.pictureFrameBack}, 0 3px 0 1px ${GameListColors.pictureFrameBack}`,
  },
  framed: { alignItems: 'center', justifyContent: 'center', width: kFrame, height: kFrame },
  picture: { width: kPicture, height: kPicture, borderRadius: kPicture / 2 },
  initial: { fontFamily: FontNames.tile, fontSize: 30, color: MainColors.tileLetter },
  texts: { flex: 1 },
  card: { width: 318, height: 66, marginRight: 20 },
  /** A card hangs from what it stands in by half its height, with the margin of a list. */
  cardEdge: { position: 'absolute', top: 0, left: -spacing.listSide, right: -spacing.listSide, height: 34 },
  badge: { top: 0, right: 0 },
  name: { fontFamily: FontNames.museo700, fontSize: 20, lineHeight: 22, color: NeutralColors.white },
  caption: { marginTop: 2, fontFamily: FontNames.museo300, fontSize: 14, lineHeight: 17, color: NeutralColors.white },
});
