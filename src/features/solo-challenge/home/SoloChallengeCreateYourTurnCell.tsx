/*
 * Draws the home card of one ladder, main or flash, around the next bot to play. The kind picks
 * the store, and nextBotOf finds the goal and its ladder there; both are then spread into the two
 * inner components, one for the clock or the tickets and one for the bot. Each part is an observer
 * of its own, so a change in the tickets or in the bot's status need not redraw the whole card. A
 * press on the card goes to the ladder, while a press on the button goes to pressOnHome with the
 * goal and ladder that are on display.
 */
import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { ChallengeCountdown } from '@/features/challenges';
import { EnergyFeatureTaxonomy, EnergyType, EnergyWallet } from '@/features/energy';
import { GameListConstants, HomeCard } from '@/features/games-list';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, GameTypeColors, NeutralColors } from '@/ui/theme/tokens';
import { GoalCooldown } from '../controls/GoalCooldown';
import { SoloBotDifficultyImage } from '../controls/difficulty';
import { SoloBotAvatar } from '../controls/SoloBotAvatar';
import { SoloChallengeButton } from '../controls/SoloChallengeButton';
import { SoloChallengeMasteryProgressBar } from '../controls/SoloChallengeMasteryProgressBar';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { SoloLadderColors } from '../featureColours';
import { configOf } from '../models/goals';
import type { GoalOnLadder } from '../models/goalAfter';
import { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import { SoloChallengeUIUtils } from '../models/SoloChallengeUIUtils';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';
import { nextBotOf, statusOnHome } from './nextBot';
import { pressOnHome } from './pressOnHome';
import { SoloChallengeTierProgressBar } from './SoloChallengeTierProgressBar';
import './texts/homeTexts';

interface SoloChallengeCreateYourTurnCellProps {
  soloChallengeMultiType: SoloChallengeMultiType;
}

/** The next bot of a ladder, who can be played from home. Only the button pays for it: the card leads to the ladder. */
export const SoloChallengeCreateYourTurnCell = observer(function SoloChallengeCreateYourTurnCell({
  soloChallengeMultiType: kind,
}: SoloChallengeCreateYourTurnCellProps) {
  const series = DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon).getStoreByMultiType(kind);
  // May find no bot. The card then keeps its title and still leads to the ladder, but has neither
  // a right section nor a body.
  const next = nextBotOf(series);
  const sequence = series.soloChallengeStore.currentChallengeSequence;
  // Only a flash ladder goes by the name of its event. The main ladder, and a flash ladder without
  // a sequence or a name, fall back on the general title.
  const isFlash = kind === SoloChallengeMultiType.FLASH;
  return (
    <HomeCard
      isToActOn
      hasButton
      title={(isFlash && sequence?.eventName) || loc('solo_challenge_section_title')}
      color={GameTypeColors.soloseries}
      height={GameListConstants.YourTurnCellHeightMiniLadders}
      rightSection={next && <TimeOrTickets series={series} {...next} />}
      onPress={() => series.navigateToLadder()}
    >
      {next && <NextBot series={series} {...next} />}
    </HomeCard>
  );
});

/**
 * Builds on GoalOnLadder, so that what nextBotOf returns can be spread into the components as it
 * is.
 */
interface NextBotProps extends GoalOnLadder {
  series: SoloChallengeUIStore;
}

/** Players with too few tickets see their number, which leads to more. */
const TimeOrTickets = observer(function TimeOrTickets({ goal, series }: NextBotProps) {
  const energyStore = DependencyContainer.get(DomainStoreTypes.Energy);
  const { currentChallengeSequence, isSoloSeriesEnergyEnabled } = series.soloChallengeStore;
  // While tickets are switched off each goal costs 0, whatever its config says. When they are on,
  // a goal with an energy_cost of 2 needs 2, and one without a cost needs 0.
  const cost = isSoloSeriesEnergyEnabled ? (configOf(goal).energy_cost ?? 0) : 0;
  if (!energyStore.hasEnoughEnergy(EnergyType.SoloSeriesEnergy, cost))
    return (
      <EnergyWallet
        isMiniWallet
        energyType={EnergyType.SoloSeriesEnergy}
        taxonomyFrom={EnergyFeatureTaxonomy.gameslist}
      />
    );
  // Counts down to the end of the whole event, taken from the sequence. The wait for a single bot
  // is the business of GoalCooldown, further down the card.
  return (
    <ChallengeCountdown
      challengeModel={currentChallengeSequence?.challengeModel}
      stringFormat={loc('lrm3_solo_series_event_ends_in')}
      expiredText={loc('lrm3_solo_series_event_expired')}
      numComponents={1}
      adjustsFontSizeToFit
      style={styles.clock}
      textStyle={styles.time}
    />
  );
});

const NextBot = observer(function NextBot({ goal, ladder, series }: NextBotProps) {
  const isNarrow = useIsNarrow();
  // While the bot rests, each minute would draw the whole card.
  const status = computed(() => statusOnHome(series, goal, ladder)).get();
  // An effect event sees the status and goal of the latest render without being a dependency, so
  // the effect below does not have to name them.
  const countView = useEffectEvent(() => SoloChallengeTaxonomy.trackGameListCreateCellViewed(true, status, goal));
  // Counts one view when the card appears and one more when another bot takes its place. Going
  // from goal 2 to goal 3 counts again; a new status of goal 3 does not, though the status is part
  // of the report.
  useEffect(() => countView(), [goal.index]);
  const { difficulty } = configOf(goal);
  // May be missing, and then there is no label either. A narrow screen leaves out the written word
  // and shows only the image, so the accessibility label is what still tells the difficulty there.
  const word = SoloChallengeUIUtils.getBotDifficultyText(difficulty);
  // The column on the right takes the width that the picture leaves. Its lower part depends on the
  // goal: a completed one shows the stars of its mastery, any other the progress through the tiers
  // of the ladder.
  return (
    <View style={[styles.row, isNarrow && styles.narrowRow]}>
      <SoloBotAvatar
        challengeId={ladder.challengeModel.id}
        goalIndex={goal.index}
        size={isNarrow ? 56 : 68}
        borderColor={SoloLadderColors.nextRing}
      />
      <View style={styles.right}>
        <View style={styles.top}>
          <View style={styles.bot}>
            <FittingText numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.name}>
              {series.getSoloBotDisplayName(goal.index, ladder)}
            </FittingText>
            <View style={styles.difficulty} accessibilityLabel={word ?? undefined}>
              <SoloBotDifficultyImage difficulty={difficulty} />
              {!isNarrow && (
                <FittingText numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.detail}>
                  {word}
                </FittingText>
              )}
            </View>
            <GoalCooldown goal={goal} isNarrow={isNarrow} />
          </View>
          <SoloChallengeButton
            ctaStatus={status}
            goal={goal}
            isLarge={!isNarrow}
            freePlayTextOverride={loc('solo_challenge_gamelist_play_free')}
            onPress={() => pressOnHome(series, { goal, ladder })}
          />
        </View>
        {goal.completed ? (
          <SoloChallengeMasteryProgressBar isStraight goal={goal} style={styles.stars} />
        ) : (
          <SoloChallengeTierProgressBar goal={goal} ladder={ladder} />
        )}
      </View>
    </View>
  );
});

/**
 * narrowRow comes after row in the style array, so its values win. Together with the picture of 56
 * in place of 68, it gives the texts and the button 25 more: 12 from the picture, 4 from the gap
 * and 9 from the padding. The name's column has flex 1 and takes what the button leaves, so a long
 * name shrinks and does not push the button out.
 */
const styles = StyleSheet.create({
  clock: { maxWidth: 120 },
  time: { fontSize: 14 },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 17, paddingRight: 12 },
  narrowRow: { gap: 8, paddingLeft: 12, paddingRight: 8 },
  right: { flex: 1, gap: 10 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  bot: { flex: 1 },
  name: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 23, color: NeutralColors.quillInk },
  difficulty: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 2 },
  detail: { flexShrink: 1, fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 19, color: NeutralColors.slate },
  stars: { alignSelf: 'flex-start' },
});
