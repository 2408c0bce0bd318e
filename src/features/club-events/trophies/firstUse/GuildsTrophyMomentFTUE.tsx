/*
 * Shows a two-page dialog that explains trophies with a still picture and a tooltip beneath it.
 * The page index is its only state and picks the tooltip, the side of its arrow, the button's text
 * and whether the flow is forced. The overlay's button and the hardware back key both go through
 * `goOn`, which turns the page first and dismisses the dialog the second time.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { Tooltip } from '@/ui/tooltip/bubbles/Tooltip';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import { kDooberOffsets, kDoobersWidth, TrophyDoober } from '../flight/TrophyDoober';
import { kCounterRadius, TrophyHudCounter } from '../flight/TrophyHudCounter';
import { TrophyHudDetailText } from '../flight/TrophyHudTexts';
import '../texts/trophyTexts';

/**
 * Fixed figures for the picture, whatever the player has really won.
 */
const example = { count: 124, points: 150, trophies: 3 };

/** What has just flown, standing still. */
const Preview = ({ pageIndex }: { pageIndex: number }) => (
  <View style={styles.preview}>
    <View style={styles.lines}>
      <TrophyHudDetailText text={sprintf(loc('guilds_trophy_source_classic_game_cumulative_score'), example.points)} />
      <TrophyHudDetailText
        text={sprintf(loc('guilds_trophy_source_reward_description', { count: example.trophies }), example.trophies)}
      />
    </View>
    <View style={styles.doobers}>
      {kDooberOffsets.map((_, index) => (
        <TrophyDoober key={index} index={index} />
      ))}
    </View>
    <TrophyHudCounter count={example.count} style={styles.counter} />
    <View style={styles.bubble}>
      <ZoomInView key={pageIndex}>
        <Tooltip
          tooltipText={loc(
            pageIndex === 0 ? 'guilds_leaderboard_ftue_trophy_tooltip_1' : 'guilds_leaderboard_ftue_trophy_tooltip_2',
          )}
          arrowPosition="top"
          arrowAlignment={pageIndex === 0 ? 'left' : 'right'}
          backgroundStyle={styles.ground}
          tooltipTextStyle={styles.text}
        />
      </ZoomInView>
    </View>
  </View>
);

/** After the first trophies of a game: what they are, and where they go. */
export default function GuildsTrophyMomentFTUE() {
  // It is also the key of the tooltip's `ZoomInView`, so a new page mounts a fresh bubble instead
  // of only changing the text in the old one.
  const [pageIndex, setPageIndex] = useState(0);
  const dialogController = useDialogController();
  // Marked as seen on opening, not on closing, so a player who leaves on the first page has still
  // seen it.
  useMountEffect(() => {
    DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard).markGuildLeaderboardTrophyMomentSeen();
    GuildsLeaderboardTaxonomy.trackTrophyEarnFTUEViewed();
  });
  function goOn(): void {
    if (pageIndex === 0) {
      GuildsLeaderboardTaxonomy.trackTrophyEarnFTUEClicked();
      setPageIndex(1);
      // The component stays mounted between the pages and the mount effect runs only once, so the
      // second page's view has to be tracked here.
      GuildsLeaderboardTaxonomy.trackTrophyEarnFTUEGoToGameboardViewed();
    } else {
      GuildsLeaderboardTaxonomy.trackTrophyEarnFTUEGoToGameboardClicked();
      // The button is told to keep the dialog open, which leaves the closing to this call. Without
      // a controller nothing happens.
      void dialogController?.dismiss();
    }
  }
  // Back does what the button does, so on the first page it turns to the second instead of
  // closing. Returning true follows the platform's convention for a press that has been handled.
  useHardwareBack(() => {
    goOn();
    return true;
  });
  return (
    <StandardOverlay
      title={loc('guilds_leaderboard_ftue_trophy_title')}
      middleContent={<Preview pageIndex={pageIndex} />}
      buttonText={loc(
        pageIndex === 0 ? 'guilds_leaderboard_ftue_trophy_cta_1' : 'guilds_leaderboard_ftue_trophy_cta_2',
      )}
      buttonProps={{ keepOpenOnPress: true }}
      forceFlow={pageIndex === 0}
      onPress={goOn}
    />
  );
}

/**
 * The places below are fixed and fit each other. Across, the lines end at 12 + 175 = 187 and the
 * counter, 100 wide, begins at 200. Downwards, two lines end at 55, the trophies reach from 60 to
 * 174, and the bubble begins at 186.
 */
const kWidth = 300;
const styles = StyleSheet.create({
  preview: { width: kWidth, height: 290 },
  lines: { position: 'absolute', left: 12, top: 0, width: 175, gap: 3 },
  doobers: { position: 'absolute', left: 30, top: 100, width: kDoobersWidth },
  /** It doesn't stand at the screen's edge here. */
  counter: { position: 'absolute', right: 0, top: 92, overflow: 'hidden', borderRadius: kCounterRadius },
  ground: { paddingHorizontal: 14, paddingVertical: 10, borderRadius: 12, backgroundColor: NeutralColors.white },
  text: { fontFamily: FontNames.museo500, fontSize: 16, lineHeight: 21, color: NeutralColors.quillInk },
  bubble: { position: 'absolute', left: 0, right: 0, top: 186, alignItems: 'center' },
});
