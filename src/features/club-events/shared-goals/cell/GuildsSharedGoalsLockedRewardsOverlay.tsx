/*
 * Covers the reward strip while the rewards are locked, says why, and offers a button to go and
 * contribute. The explanation is a tooltip opened by an event: either the player presses the link,
 * or it opens by itself when the overlay comes into sight and the store still calls it new. Both
 * ways run through explain, whose onShow callback tells the store that it was seen and counts the
 * view.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardButtonText } from '@/ui/buttons/StandardButtonText';
import { StandardGradientButton } from '@/ui/buttons/StandardGradientButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import type { AnchorHandle } from '@/ui/tooltip/anchors/AnchorHandle';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { SharedGoalColors } from '../../featureColours';
import { GuildsSharedGoalsTaxonomy } from '../GuildsSharedGoalsTaxonomy';

/**
 * Emitter and tooltip must use the same name, or a press would open nothing.
 */
const kEvent = 'GuildsSharedGoalsLockedTooltip';

function explain(): void {
  DependencyContainer.get(ServiceTypes.EventEmitter).emit(kEvent, {
    bypassPopupStore: true,
    ignoreExecuteTooltip: true,
    // Marking as seen waits for the tooltip to be shown: if it does not appear, it stays new and
    // can open by itself another time. A tooltip opened by a press counts too.
    onShow: () => {
      DependencyContainer.get(ScreenStoreTypes.GuildsSharedGoals).seenSharedGoalLockedRewardTooltip();
      GuildsSharedGoalsTaxonomy.trackNotContributedTooltipView();
    },
  });
}

/**
 * The link is the anchor of the tooltip, and its handle offers the same explain as a press.
 */
const Why = ({ ref }: { ref?: Ref<AnchorHandle> }) => {
  useImperativeHandle(ref, () => ({ executeTooltip: explain }));
  return (
    <BetterTouchableOpacity hitSlop={12} onPress={explain}>
      <Text maxFontSizeMultiplier={1.1} style={styles.link}>
        {loc('guilds_shared_goal_locked_overlay_details')}
      </Text>
    </BetterTouchableOpacity>
  );
};
const WhyWithTooltip = withTooltip(Why);

interface LockedRewardsProps {
  /** The player has it before their eyes. */
  isSeen: boolean;
  /**
   * The caller decides where the button leads; nothing is done here besides the call.
   */
  onButtonPress: () => unknown;
}

/** The club has reached a milestone, and its rewards wait for the player to do something for the club. */
export const GuildsSharedGoalsLockedRewardsOverlay = observer(function GuildsSharedGoalsLockedRewardsOverlay({
  isSeen,
  onButtonPress,
}: LockedRewardsProps) {
  // Tells whether the tooltip may still open unasked. The link ignores it and works every time.
  const { shouldShowSharedGoalLockedRewardTooltip: isNew } = DependencyContainer.get(
    ScreenStoreTypes.GuildsSharedGoals,
  );
  // An effect event reads the latest isNew without making it a dependency, so a change in the
  // store alone does not open the tooltip.
  const explainNew = useEffectEvent(() => {
    if (isSeen && isNew) explain();
  });
  // Runs on mount and whenever isSeen changes. If the overlay mounts out of sight, the first run
  // does nothing and the one after isSeen turns true explains.
  useEffect(() => explainNew(), [isSeen]);
  // Used twice: as the visible text, and after the button's label for screen readers, to whom the
  // short label alone would not say what the button is for.
  const description = loc('guilds_shared_goal_locked_overlay_description');
  // The text column takes the room that lock, link and button leave, and shrinks its font to at
  // most 70% before it is cut at two lines.
  return (
    <Gradient colors={SharedGoalColors.lock} style={styles.strip}>
      <Image source={Images.icon_white_lock} style={styles.lock} />
      <View style={styles.texts}>
        <FittingText numberOfLines={2} minimumFontScale={0.7} style={styles.text}>
          {description}
        </FittingText>
      </View>
      <WhyWithTooltip
        event={kEvent}
        tooltipText={loc('guilds_shared_goal_locked_overlay_tooltip')}
        tooltipPosition="above"
        arrowAlignment="center"
        useStandardTooltip
      />
      <StandardGradientButton
        height={34}
        minWidth={60}
        maxWidth={110}
        shadowHeight={3}
        paddingHorizontal={12}
        buttonStyle={white}
        accessibilityLabel={`${loc('pgl_cell_go')}: ${description}`}
        onPress={onButtonPress}
      >
        <StandardButtonText style={styles.label}>{loc('pgl_cell_go')}</StandardButtonText>
      </StandardGradientButton>
    </Gradient>
  );
});

/**
 * Both gradient colours are the same, which gives the gradient button a flat face. Kept outside
 * the component, so each render passes the same object.
 */
const white = {
  fontColor: PrimaryColors.denim,
  gradientTopColor: NeutralColors.white,
  gradientBottomColor: NeutralColors.white,
  shadowColor: SharedGoalColors.whiteButtonBack,
};

/**
 * The strip fills its parent absolutely, so the parent must have a height of its own; the overlay
 * adds none.
 */
const styles = StyleSheet.create({
  strip: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 9,
    paddingLeft: 14,
    paddingRight: 12,
  },
  lock: { width: 20, height: 20, resizeMode: 'contain' },
  texts: { flex: 1 },
  text: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 18, color: NeutralColors.white },
  link: {
    fontFamily: FontNames.museo500,
    fontSize: 14,
    lineHeight: 18,
    color: NeutralColors.white,
    textDecorationLine: 'underline',
  },
  label: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 20, color: PrimaryColors.denim },
});
