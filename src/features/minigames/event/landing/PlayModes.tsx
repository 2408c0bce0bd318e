/*
 * Fills the tooltip over the earn button, either with the games to choose from or with a sentence
 * on what can be earned. Choosing a game marks the classic introduction as seen, reports the
 * choice and opens the game or the ladder. Which report is sent depends on whether the collections
 * tooltip has been seen.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { SectionDivider } from '@/ui/controls/SectionDivider';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import { StepText } from '../../tours/StepText';
import { withIcons } from '../../tours/withIcons';
import { openClassicGame } from '../stores/waysToEarn';
import { pointsOf } from './pointsOf';

/** The games in which tiles carry points. */
export const PlayModes = observer(function PlayModes({ event }: { event: MinigameEvent }) {
  const store = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  // The functions are taken off the store and called without it, so they must not rely on a
  // receiver.
  const { firstUses, hasSeenCollectionsFTUETooltip, showSoloChallengeLadder, soloChallengeTypeToShow } = store;
  const { eventIdAndStageForTaxonomy: stage, eventType, resourceAmount } = event;
  // The flag was read at render, so marking the introduction as seen earlier in the same press
  // cannot change which report is sent.
  const track = (gameType: GameType) => {
    if (hasSeenCollectionsFTUETooltip)
      MinigameEventsTaxonomy.trackProgressCardEarnCTA(eventType, gameType, true, resourceAmount, stage);
    else MinigameEventsTaxonomy.trackLandingPageFtueStartGame(eventType, Taxonomy.click, gameType);
  };
  const navigateToClassicGame = () => {
    // Marked even if no game opens.
    firstUses.markSeenClassicFtue();
    // The start is reported only after a game has opened. A failed attempt is reported only to
    // players who have not seen the collections tooltip; for the others it passes without a
    // report.
    if (openClassicGame()) track(GameType.Classic);
    else if (!hasSeenCollectionsFTUETooltip) MinigameEventsTaxonomy.trackLandingPageFtueNoGame(eventType);
  };
  const navigateToSoloChallenge = () => {
    firstUses.markSeenClassicFtue();
    // Reported before the ladder is shown, since that call gives no result to wait for here.
    track(GameType.SoloSeries);
    showSoloChallengeLadder();
  };
  // The second row and its divider appear only when the store names a solo challenge type, so the
  // list may hold a single game.
  return (
    <View style={styles.modes}>
      <Mode text={loc('minigame_events_landing_cta_tooltip_classic')} onPress={navigateToClassicGame} />
      {soloChallengeTypeToShow !== undefined && (
        <>
          <SectionDivider />
          <Mode text={loc('minigame_events_landing_cta_tooltip_sc')} onPress={navigateToSoloChallenge} />
        </>
      )}
    </View>
  );
});

/** What there is to earn in those games. */
export const WhatPointsAre = observer(function WhatPointsAre({ event }: { event: MinigameEvent }) {
  const { getEventPointImageSource } = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const text = sprintf(loc('minigame_events_landing_cta_tooltip_ftue'), pointsOf(event));
  return <StepText>{withIcons(text, getEventPointImageSource(event.challengeId), 'PlayModes')}</StepText>;
});

/**
 * The buttons of all rows bear the same title, so the spoken label adds the row's text to tell
 * them apart.
 */
const Mode = ({ onPress, text }: { text: string; onPress: () => unknown }) => (
  <View style={styles.mode}>
    <FittingText numberOfLines={2} style={styles.text}>
      {text}
    </FittingText>
    <CapsuleButton
      title={loc('minigame_events_landing_cta_tooltip_play')}
      accessibilityLabel={`${loc('minigame_events_landing_cta_tooltip_play')}: ${text}`}
      onPress={onPress}
      borderRadius={17}
      style={styles.button}
    />
  </View>
);

const styles = StyleSheet.create({
  modes: { width: 257, gap: 6 },
  mode: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  text: { flex: 1, fontFamily: FontNames.museo500, fontSize: 16, lineHeight: 20, color: NeutralColors.quillInk },
  button: { position: 'relative', height: 34, minWidth: 74 },
});
