/*
 * Lays the season's header over the screen in two layers. The lower one holds the band and the
 * level card and moves up as the shrink value grows; the upper one holds the back button, the tabs
 * and the info button and stays put. The upper layer paints a band of its own, so the card
 * vanishes behind it instead of showing through. The heights are shared with the code that lays
 * out and shrinks the header, and have to change together.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { Animated, type HostInstance, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { FocusedBackLayer } from '@/shell/navigation/FocusedBackLayer';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { HeaderInfoButton } from '@/ui/headers/HeaderInfoButton';
import { HeroBand } from '@/ui/headers/HeroBand';
import { Gradient } from '@/ui/layout/Gradient';
import { useTopInset } from '@/ui/layout/topInset';
import { ShadowStyles, spacing, velvetShadows } from '@/ui/theme/tokens';
import { PointsFlight } from '../flight/PointsFlight';
import '../texts/seasonTexts';
import { SeasonHeading } from './SeasonHeading';
import { SeasonPassPlayerLevelProgressBar } from './SeasonPassPlayerLevelProgressBar';
import { SeasonTabs, type SeasonTabsProps } from './SeasonTabs';

/**
 * Without the top inset, which is added as a margin above the row.
 */
export const kTabsHeight = 47;
/** The height of the band: the card hangs over its edge. */
const kBandHeight = 91;
const kCardTop = 6;
/**
 * Space under the card. It counts towards the height that shrinks, so the card is gone entirely at
 * the end of the way.
 */
const kCardBack = 4;

/**
 * With the gaps, the shrinking height is 6 + 70 + 4 = 80 points, or 6 + 58 + 4 = 68 on small
 * screens. The larger one equals kMaxShrinkAnimationRange.
 */
const cardHeightOn = (isSmall: boolean): number => (isSmall ? 58 : 70);
/** What hangs below the tabs and makes room while the player drags a list. */
export const shrinkingHeightOn = (isSmall: boolean): number => kCardTop + cardHeightOn(isSmall) + kCardBack;

interface SeasonHeaderProps extends SeasonTabsProps {
  onLeave: () => void;
  /** How far the card has gone below the tabs, in points. */
  shrinkAnimationValue: Animated.Value;
  isSmall: boolean;
}

/** The way back, the two tabs, and below them the card with the player's level. */
export const SeasonHeader = observer(function SeasonHeader({
  isSmall,
  onLeave,
  shrinkAnimationValue,
  ...tabs
}: SeasonHeaderProps) {
  const inset = useTopInset();
  // The value counts upwards as the header shrinks, so it is negated: 80 lifts the layer by 80
  // points. The node is made once and stays tied to the value of the first render, so the caller
  // has to keep passing the same one.
  const [lift] = useState(() => ({ transform: [{ translateY: Animated.multiply(shrinkAnimationValue, -1) }] }));
  return (
    <View style={styles.header}>
      <Animated.View style={[styles.band, lift]}>
        <HeroBand style={{ height: kBandHeight }} />
        <LevelCard top={inset + kTabsHeight + kCardTop} height={cardHeightOn(isSmall)} />
      </Animated.View>
      <View style={styles.tabs}>
        <View style={styles.bandAbove}>
          <HeroBand style={{ height: kBandHeight }} />
        </View>
        <View style={[styles.row, { marginTop: inset }]}>
          <View style={styles.side}>
            <FocusedBackLayer>
              <HeaderLeftButton onBackEventHandled={onLeave} containerStyle={styles.back} />
            </FocusedBackLayer>
          </View>
          <SeasonTabs {...tabs} />
          <HeaderInfoButton accessibilityLabel={loc('season_pass_info')} onPress={explain} onLongPress={debug} />
        </View>
      </View>
    </View>
  );
});

/**
 * The store is looked up at the press, not when the module loads.
 */
const explain = () => DependencyContainer.get(ScreenStoreTypes.SeasonPass).turns.showInfoDialog();

/** Developers have more to try. */
const debug = () =>
  DependencyContainer.get(DomainStoreTypes.Debug).supportsDebugMenu
    ? DependencyContainer.get(ScreenStoreTypes.SeasonPass).showDebugDialog()
    : explain();

const LevelCard = observer(function LevelCard({ height, top }: { top: number; height: number }) {
  const { velvet, velvetBack } = SkuUtils.getColours();
  // Links two siblings: the progress bar puts the view of its key picture here, and the flight
  // takes it as the target. It is null until that view is mounted.
  const keyIcon = useRef<HostInstance>(null);
  // The gem is 16 points lower than the card, 54 or 42, which leaves 8 above and below it.
  return (
    <View style={[styles.cardPlace, { top, height }]}>
      <Gradient colors={velvet} style={[styles.card, { boxShadow: velvetShadows.card(velvetBack) }]}>
        <SeasonPassPlayerLevelProgressBar
          gemSize={height - 16}
          setDooberImageRef={view => void (keyIcon.current = view)}
          shouldShowLevelUpCelebration
          shouldShowLevelUpRewardIconAnimation
        >
          <SeasonHeading />
        </SeasonPassPlayerLevelProgressBar>
        <PointsFlight target={keyIcon} />
      </Gradient>
    </View>
  );
});

/**
 * On wide screens the card stops growing here and stays centred. It has to stand above the styles,
 * which read it as the module loads.
 */
const kCardWidth = 586;

/**
 * The header itself lets touches through to the list beneath, and so does the moving layer with
 * the card. The tabs' layer still takes them.
 */
const styles = StyleSheet.create({
  header: { ...ShadowStyles.header, position: 'absolute', top: 0, right: 0, left: 0, pointerEvents: 'box-none' },
  band: { position: 'absolute', top: 0, right: 0, left: 0, pointerEvents: 'none' },
  tabs: { overflow: 'hidden' },
  bandAbove: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: kTabsHeight,
    paddingHorizontal: 6,
  },
  side: { width: spacing.touchTarget },
  back: { marginRight: 0 },
  cardPlace: { position: 'absolute', right: 0, left: 0, alignItems: 'center', paddingHorizontal: spacing.listSide },
  card: {
    flex: 1,
    justifyContent: 'center',
    width: '100%',
    maxWidth: kCardWidth,
    paddingHorizontal: 8,
    borderRadius: 18,
  },
});
