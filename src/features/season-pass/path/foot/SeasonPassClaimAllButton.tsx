/*
 * Shows the button for claiming all waiting levels, with an animated entry and exit. The store
 * says whether it should be there; local state keeps it mounted a little longer, until its exit
 * has played. During that time it is disabled and keeps its last number.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Animated, Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { CustomEasing, easings } from '@/ui/animation/easings';
import { useAnimatedToggle } from '@/ui/animation/useAnimatedToggle';
import { solidButton } from '@/ui/buttons/solidButton';
import { StandardButtonText } from '@/ui/buttons/StandardButtonText';
import { StandardGradientButton } from '@/ui/buttons/StandardGradientButton';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../../claims/texts/claimTexts';
import { SeasonPassColor } from '../../featureColours';

interface SeasonPassClaimAllButtonProps {
  onPress: () => unknown;
  /** How many levels it claims. */
  numTiers: number;
}

/**
 * Shared by the exit animation and the timer that unmounts the button, so that it is not removed
 * halfway through its fade.
 */
const kLeaving = 100;
const coming = { duration: 250, easing: CustomEasing.easeOutBack };
const leaving = { duration: kLeaving, easing: easings.linear };

/** Claims everything that waits on the path. It pops in when that is worth a button, and goes afterwards. */
export const SeasonPassClaimAllButton = observer(function SeasonPassClaimAllButton({
  numTiers,
  onPress,
}: SeasonPassClaimAllButtonProps) {
  const { currentSeasonThemeConfig, shouldShowClaimAll } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const [isShown, setShown] = useState(false);
  // On its way out it keeps the number that it had.
  const [shownTiers, setShownTiers] = useState(numTiers);
  // Setting state while rendering is allowed here because the condition turns false once the
  // numbers match. If 5 levels are claimed and the count falls to 0 as the button is called off,
  // the label stays at 5.
  if (shouldShowClaimAll && shownTiers !== numTiers) setShownTiers(numTiers);
  // If the button is wanted again within the 100 ms, the cleanup clears the timer, which would
  // otherwise remove it while it is shown.
  useEffect(() => {
    if (shouldShowClaimAll) setShown(true);
    const timer = shouldShowClaimAll ? undefined : setTimeout(() => setShown(false), kLeaving);
    return () => clearTimeout(timer);
  }, [shouldShowClaimAll]);
  // On entry isShown is still false in the first render and becomes true through the effect, so
  // the toggle goes from false to true with the button already mounted, and it pops in.
  const presence = useAnimatedToggle(isShown && shouldShowClaimAll, coming, leaving);
  // Must stay below the hooks, since React needs them to run in the same order in every render.
  if (!isShown) return null;
  return (
    <Animated.View style={[styles.place, { opacity: presence, transform: [{ scale: presence }] }]}>
      <StandardGradientButton
        height={52}
        fixedWidth={kWidth}
        shadowHeight={5}
        buttonStyle={solidButton(
          currentSeasonThemeConfig?.pglSolidColor ?? SeasonPassColor.rewardClaimButton,
          NeutralColors.white,
        )}
        disabled={!shouldShowClaimAll}
        onPress={onPress}
      >
        <StandardButtonText style={styles.label}>
          {sprintf(loc('season_pass_claim_x_tiers', { count: shownTiers }), shownTiers)}
        </StandardButtonText>
      </StandardGradientButton>
      <Image source={Images.icon_unclaimed_box} style={styles.box} />
    </Animated.View>
  );
});

/**
 * Serves as the button's fixed width and as the upper limit of its wrapper, which may shrink when
 * the row is narrow.
 */
const kWidth = 262;

const styles = StyleSheet.create({
  place: { flexShrink: 1, maxWidth: kWidth },
  label: {
    flex: 1,
    marginRight: 14,
    marginLeft: 60,
    fontFamily: FontNames.museo700,
    fontSize: 20,
    lineHeight: 24,
    color: NeutralColors.white,
    textAlign: 'center',
  },
  box: { position: 'absolute', bottom: -2, left: -6, pointerEvents: 'none' },
});
