/*
 * Opens the announcement before a game as a dialog, in three variants, and shows two of its
 * smaller pieces on their own. The ladder function builds the complete announcement, and a variant
 * passes only what differs. A press looks up the variant by name and hands its function to the
 * dialog store.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { LocaleCode } from '@/core/text/LocaleCode';
import { HighlightText } from '@/ui/controls/HighlightText';
import { GameStartPlayerNameWaitingComponent } from '@/ui/overlay/start-of-game/GameStartPlayerNameWaitingComponent';
import { QuickPlayEventsStars } from '@/ui/overlay/start-of-game/QuickPlayEventsStars';
import { StartOfGameFooter } from '@/ui/overlay/start-of-game/StartOfGameFooter';
import { StartOfGameHeader } from '@/ui/overlay/start-of-game/StartOfGameHeader';
import { StartOfGameLine } from '@/ui/overlay/start-of-game/StartOfGameLine';
import { StartOfGameOverlay } from '@/ui/overlay/start-of-game/StartOfGameOverlay';
import { StartOfGamePlayer } from '@/ui/overlay/start-of-game/StartOfGamePlayer';
import { StartOfGameVersusComponent } from '@/ui/overlay/start-of-game/StartOfGameVersusComponent';
import { WordRivalsStartOfGameStars } from '@/ui/overlay/start-of-game/WordRivalsStartOfGameStars';
import { Fonts, semantic, StartOfGameColors } from '@/ui/theme/tokens';
import { Openers } from './frame/Openers';
import { samplePlayers } from './frame/samplePlayers';
import { say } from './frame/say';
import { State, States } from './frame/States';

/**
 * The overlay below asserts that both exist, so the sample list must hold at least two players.
 */
const [maya, greta] = samplePlayers;

/**
 * The overrides are spread last and so win over everything above them. This also holds for a key
 * that is present with the value undefined: it removes the default, whereas a key left out keeps
 * it. The b tags in the score line mark the part that gets the highlight style, here the number
 * 240.
 */
const ladder = (more: Partial<Parameters<typeof StartOfGameOverlay>[0]> = {}) => (
  <StartOfGameOverlay
    animatedPlayers
    header={
      <StartOfGameHeader topText={say('Solo ladder', 'Sololeiter')} bottomText={say('Third bot', 'Dritter Bot')} />
    }
    versusLeft={<StartOfGamePlayer side="left" user={maya!} name="Maya" detail="Level 24" />}
    versus={<StartOfGameVersusComponent />}
    versusRight={<StartOfGamePlayer side="right" user={greta!} name="Greta" detail="Level 31" />}
    middleContent={
      <View style={styles.middle}>
        <StartOfGameLine>
          {say('I’m small, but I can make you pause.', 'Ich bin klein, aber ich bringe dich zum Nachdenken.')}
        </StartOfGameLine>
        <QuickPlayEventsStars
          count={1}
          maxCount={3}
          starImage={Images.icon_star_mastery_large_on}
          emptyImage={Images.icon_star_mastery_large_off}
          starStyle={styles.star}
          starContainerStyle={styles.stars}
        />
        <HighlightText highlightTextStyle={styles.points} style={[Fonts.body, styles.text]}>
          {say('Score <b>240</b> points for all three', 'Mit <b>240</b> Punkten bekommst du alle drei')}
        </HighlightText>
      </View>
    }
    footer={
      <StartOfGameFooter
        gameTypeImage={Images.icon_solo_series_small}
        gameTypeName={say('Solo ladder', 'Sololeiter')}
        locale={LocaleCode.EN}
      />
    }
    {...more}
  />
);

/**
 * Functions rather than finished elements, so the overlay is built and its texts are asked for
 * when a variant opens, not when the module loads. The word rivals variant keeps the left player
 * and the animation from ladder, but replaces the header, the middle sign, the right player and
 * the footer. Its middleContent of undefined takes out the line, the stars and the score text. An
 * empty View stands in as the picture of the player who is not known yet.
 */
const starts: Record<string, () => ReactNode> = {
  'two players': () => ladder(),
  'without a way back': () => ladder({ forceFlow: true, onAnimationsCompleted: () => alert('All is there') }),
  'word rivals': () =>
    ladder({
      header: (
        <StartOfGameHeader
          gradientTop={StartOfGameColors.lightningDuelGradientTopColor}
          gradientBottom={StartOfGameColors.lightningDuelGradientBottomColor}
          topText={say('Word rivals', 'Wortrivalen')}
        />
      ),
      versus: <StartOfGameVersusComponent isBadge />,
      versusRight: <StartOfGamePlayer side="right" picture={<View />} name={<GameStartPlayerNameWaitingComponent />} />,
      middleContent: undefined,
      footer: <WordRivalsStartOfGameStars />,
    }),
};

/** The announcement before a game, and the pieces that it is made of. */
export default function StartOfGame() {
  // The store comes from the container during render, so it must be registered before this page is
  // shown. The names given to Openers are the keys of starts, which is why the lookup can be
  // asserted as present.
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  return (
    <States title="Start of a game">
      <State name="opens over the screen">
        <Openers names={Object.keys(starts)} onOpen={name => dialogUIStore.show(starts[name]!)} />
      </State>
      <State name="stars">
        <QuickPlayEventsStars count={3} maxCount={5} />
      </State>
      <State name="who will it be">
        <GameStartPlayerNameWaitingComponent />
      </State>
    </States>
  );
}

/**
 * The highlight takes only the font family from smallCta and sets no size, so it can follow the
 * size of the body text around it. The base text has its own colour for the dark background.
 */
const styles = StyleSheet.create({
  middle: { alignItems: 'center', gap: 12 },
  stars: { marginTop: 40 },
  points: { fontFamily: Fonts.smallCta.fontFamily, color: semantic.reward },
  star: { width: 70, height: 72, marginHorizontal: 6 },
  text: { color: semantic.textOnVelvet },
});
