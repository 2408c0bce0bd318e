/*
 * Shows how many trophies the player has not seen yet, and marks them as seen as soon as it is
 * mounted. The number is read from the store once, before the mount effect acknowledges the
 * trophies, and the view works with that copy from then on. The handlers here only track and, for
 * the secondary button, navigate; none of them closes the overlay itself.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { GuildsTaxonomy } from '@/features/clubs';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Gradient } from '@/ui/layout/Gradient';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { FittingText } from '@/ui/platform/FittingText';
import { ClubPrimaryColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../texts/trophyTexts';
import { acknowledge } from './acknowledge';

/**
 * Made once, outside the component, so that each render passes the same array.
 */
const scaled = [kMiddleContentStandardScaleAnimation];

function showSources(): void {
  GuildsTaxonomy.trackTrophySummaryOverlayHowToEarnClick();
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.GuildTrophySources });
}

/** Trophies that the player has won for the club and has not seen fly. */
export default function TrophySummaryOverlay() {
  // Kept as it was at first: the store counts none once they are seen.
  const [count] = useState(() => DependencyContainer.get(ScreenStoreTypes.GuildsTrophy).unacknowledgedTrophyCount);
  // Runs after the first render, when count has been taken already. Seeing the overlay is what
  // counts: whichever button the player leaves by, the trophies are acknowledged.
  useMountEffect(() => {
    GuildsTaxonomy.trackTrophySummaryOverlayView(String(count));
    acknowledge();
  });
  // The main button and the closing are tracked by the same call; only the argument true tells
  // them apart.
  return (
    <StandardOverlay
      subtitle={loc('guilds_trophy_summary_overlay_subtitle')}
      title={loc('guilds_trophy_summary_overlay_title')}
      message={loc('guilds_trophy_summary_overlay_message')}
      middleContent={
        <View style={styles.middle}>
          <Gradient colors={[ClubPrimaryColors.indigo, ClubPrimaryColors.purple]} style={styles.panel}>
            <FittingText numberOfLines={1} style={styles.count}>
              {numberText(count)}
            </FittingText>
            <FittingText numberOfLines={2} style={styles.description}>
              {loc('guilds_trophy_summary_overlay_description', { count })}
            </FittingText>
          </Gradient>
          <Image source={Images.trophy_trio_clubs_large} style={styles.trophies} />
        </View>
      }
      buttonText={loc('guilds_trophy_summary_overlay_cta')}
      onPress={() => GuildsTaxonomy.trackTrophySummaryOverlayDismiss(true)}
      secondaryButtonText={loc('guilds_trophy_summary_overlay_secondary_button')}
      onPressSecondary={showSources}
      onClosePress={() => GuildsTaxonomy.trackTrophySummaryOverlayDismiss()}
      animationOverrides={scaled}
    />
  );
}

/**
 * Half of the picture lies over the panel. The middle is padded by 80 / 2 = 40, so the panel
 * begins at half the picture's height; its own padding of 40 + 4 = 44 keeps the number 4 below the
 * picture. Both follow when the height changes here.
 */
const kTrophies = { width: 148, height: 80 };
const styles = StyleSheet.create({
  middle: { alignItems: 'center', paddingTop: kTrophies.height / 2 },
  panel: {
    alignItems: 'center',
    justifyContent: 'flex-end',
    width: 200,
    minHeight: 130,
    paddingTop: kTrophies.height / 2 + 4,
    paddingHorizontal: 16,
    paddingBottom: 16,
    borderRadius: 18,
  },
  trophies: { position: 'absolute', top: 0, ...kTrophies },
  count: { fontFamily: FontNames.museo900, fontSize: 30, lineHeight: 36, color: NeutralColors.white },
  description: {
    fontFamily: FontNames.museo500,
    fontSize: 16,
    lineHeight: 20,
    color: NeutralColors.white,
    textAlign: 'center',
  },
});
