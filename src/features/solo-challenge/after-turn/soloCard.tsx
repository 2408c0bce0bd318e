/*
 * Turns a ladder's next bot into a card for the list after a turn: data is built from the stores,
 * drawn by an observer cell and acted on by a press. The cell type carries both the ladder and the
 * means of payment, so its ending picks the cost, the icon and the texts. The built data is a
 * snapshot. A press therefore takes only the cell type from it and asks the ladder again for the
 * bot and its status, which may have changed since the card was drawn.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import {
  AfterTurnBaseCell,
  type AfterTurnCard,
  type AfterTurnCellData,
  type AfterTurnCellProps,
  type AfterTurnCellType,
  AfterTurnConstants,
  CardClock,
  CommonAfterTurnStyles,
} from '@/features/after-turn';
import { EnergyFeatureTaxonomy, EnergyType, EnergyWallet } from '@/features/energy';
import type { GameModel } from '@/features/games';
import { getTierBoxImage } from '@/features/rewards';
import { FittingText } from '@/ui/platform/FittingText';
import { GameTypeColors } from '@/ui/theme/tokens';
import { kAutoStart } from '../auto-start/AutoStartStore';
import { SoloBotAvatar } from '../controls/SoloBotAvatar';
import { SoloChallengeMasteryProgressBar } from '../controls/SoloChallengeMasteryProgressBar';
import { nextBotOf } from '../home/nextBot';
import { freeInText } from '../models/freeInText';
import { configOf, type SoloGoal, starsOf, tokenCostOf } from '../models/goals';
import type { GoalOnLadder } from '../models/goalAfter';
import { SoloChallengeCtaStatus } from '../models/SoloChallengeCtaStatus';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';

interface AfterTurnSoloChallengeData {
  readonly botPictureUrl: string;
  readonly botProfileFrameUrl: string | undefined;
  readonly challengeId: number;
  readonly currentMastery: number;
  readonly goal: SoloGoal;
  /**
   * Counts from 0 along the ladder.
   */
  readonly goalIndex: number;
  /** The box for the winner. */
  readonly mysteryBoxIdentifier: string | undefined;
  /** Until the next game is free, in milliseconds. */
  readonly timeRemaining: number;
}

/**
 * The two flags exclude each other, and both are false while the ladder has no running game.
 */
interface SoloCellData extends AfterTurnCellData {
  readonly soloChallenge: AfterTurnSoloChallengeData;
  readonly isStarted: boolean;
  readonly autoStarted: boolean;
  /** In whatever the game is paid with. */
  readonly cost: number;
  readonly currentTokens: number;
  /**
   * Held against the cost to tell whether the player has too few tickets.
   */
  readonly energy: number;
}

const seriesOf = (cellType: AfterTurnCellType): SoloChallengeUIStore =>
  DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon).selectStoreForAfterTurnCell(cellType);

/**
 * Works on the ending because a cell type is the ladder's name followed by the name of the
 * payment. None of the four endings is the end of another, so at most one matches, and a type that
 * ends in Play matches none.
 */
const isPaidWith = (cellType: AfterTurnCellType, means: 'PayCoin' | 'PayEnergy' | 'PayToken' | 'WatchToEarn') =>
  cellType.endsWith(means);

/**
 * Cards that are free or paid with a film come out at 0, as does a goal without a configured
 * price. The cell then leaves the number out.
 */
function costOf(cellType: AfterTurnCellType, goal: SoloGoal): number {
  if (isPaidWith(cellType, 'PayCoin')) return goal.bypass_attempt_wait_coin_cost ?? 0;
  if (isPaidWith(cellType, 'PayToken')) return tokenCostOf(goal);
  return isPaidWith(cellType, 'PayEnergy') ? (configOf(goal).energy_cost ?? 0) : 0;
}

function buildSoloChallengeData(series: SoloChallengeUIStore, { goal, ladder }: GoalOnLadder) {
  // Only the first claimable counts. A goal without any gives no box, and the button gets no box
  // icon.
  const [box] = goal.rewards.claimables;
  return {
    botPictureUrl: series.getSoloBotImageUrl(goal.index, ladder),
    botProfileFrameUrl: series.getSoloBotProfileFrameUrl(goal.index, ladder),
    challengeId: ladder.challengeModel.id,
    currentMastery: starsOf(goal),
    goal,
    goalIndex: goal.index,
    mysteryBoxIdentifier:
      box && DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(box)?.thumbnail_image,
    timeRemaining: ladder.nextAttemptRemainingTimeInMillis,
  };
}

const scoreOf = ({ opponentsScore, playersScore }: GameModel): string =>
  sprintf(loc('gamelist_vs'), String(playersScore), String(opponentsScore));

/**
 * Gives one entry at most. Without a next bot, or without a name for it, the list is empty and
 * there is no card.
 */
function build(cellType: AfterTurnCellType): readonly SoloCellData[] {
  const series = seriesOf(cellType);
  const { activeCurrentChallengeGame: game, tokenCount } = series.soloChallengeStore;
  const next = nextBotOf(series);
  const title = next && series.getSoloBotDisplayName(next.goal.index, next.ladder);
  if (!next || !title) return [];
  // A game that began by itself counts as such up to its first move: with one move it is
  // autoStarted, with two it is isStarted.
  const autoStarted = game !== undefined && DependencyContainer.get(kAutoStart).isAutoStartGame(game);
  const isStarted = game !== undefined && !autoStarted;
  // A score comes before the waiting text, which is for coins only. Where both are missing the
  // subtitle stays undefined, and that lets the cell show the stars.
  const subtitle = isStarted ? scoreOf(game) : isPaidWith(cellType, 'PayCoin') ? freeInText(next.goal) : undefined;
  // A game that began by itself still hands over its id, though a free card for it says start and
  // not play.
  return [
    {
      cellType,
      buttonText: loc(isStarted || !cellType.endsWith('Play') ? 'atux_button_text_play' : 'atux_button_text_start'),
      title,
      subtitle,
      gameId: game?.id,
      isStarted,
      autoStarted,
      soloChallenge: buildSoloChallengeData(series, next),
      cost: costOf(cellType, next.goal),
      currentTokens: tokenCount,
      energy: DependencyContainer.get(DomainStoreTypes.Energy).energy(EnergyType.SoloSeriesEnergy),
    },
  ];
}

/** Begins the game or goes on with it. The ladder says what it costs by now. */
async function press({ cellType }: SoloCellData) {
  const series = seriesOf(cellType);
  const next = nextBotOf(series);
  // The ladder can have run out of bots since the card was built. The card stays, and the press is
  // reported as in vain.
  if (!next) return { shouldRemoveCell: false, isInVain: true };
  const { goal, ladder } = next;
  // Only the Energy status has to get tickets first. If that fails, no game is requested at all.
  const status = series.ctaStatusOf(goal, ladder);
  const isReady =
    status !== SoloChallengeCtaStatus.Energy ||
    (await series.getTicketsFor(goal, ladder, EnergyFeatureTaxonomy.playButton));
  // Filled by the callback while the call below is awaited. It stays undefined when tickets were
  // not to be had or no game came, and the press then counts as in vain.
  let opened: GameModel | undefined;
  if (isReady)
    await series.handleGameCreateCTAPress(status, goal, ladder, false, (_, game) => {
      opened = game;
    });
  return { shouldRemoveCell: false, isInVain: !opened };
}

/**
 * Play has no entry, so a free card finds no icon and shows no price.
 */
const priceIcons: readonly (readonly [means: Parameters<typeof isPaidWith>[1], icon: Picture])[] = [
  ['PayEnergy', Images.sc_ticket_small],
  ['PayToken', Images.icon_sc_token],
  ['PayCoin', Images.icon_coin_small],
  ['WatchToEarn', Images.icon_watch_to_earn],
];

const AfterTurnSoloChallengeCell = observer(function AfterTurnSoloChallengeCell({
  model,
  onRemoveItem,
}: AfterTurnCellProps<SoloCellData>) {
  const { buttonText, cellType, cost, energy, soloChallenge, subtitle } = model;
  // Read live from the store and not from the model. When it is on, a ticket price appears only
  // for players who can't afford it.
  const { shouldShowEnergyFrictionAdjustments: isPriceForPoor } = DependencyContainer.get(
    ScreenStoreTypes.SoloChallengeCommon,
  );
  const { challengeId, goal, goalIndex, mysteryBoxIdentifier, timeRemaining } = soloChallenge;
  const isForTickets = isPaidWith(cellType, 'PayEnergy');
  const isPoor = isForTickets && energy < cost;
  const icon = priceIcons.find(([means]) => isPaidWith(cellType, means))?.[1];
  // Coins, tokens and films always show their icon. With a cost of 2 tickets, a player who has 1
  // sees the price in either case, while one who has 5 sees it only if the flag is off.
  const isPriceShown = icon !== undefined && (!isForTickets || !isPriceForPoor || isPoor);
  // Tickets will be spent although the button shows neither price nor box, so it gets a wording of
  // its own.
  const isPaidQuietly = isForTickets && !isPriceShown && !mysteryBoxIdentifier;
  // Takes the place of the stars only for players short of tickets while the flag is off.
  // Otherwise the stars show, unless there is a subtitle.
  const wallet = <EnergyWallet isMiniWallet energyType={EnergyType.SoloSeriesEnergy} />;
  const stars = <SoloChallengeMasteryProgressBar isStraight goal={goal} style={styles.stars} iconStyle={styles.star} />;
  return (
    <AfterTurnBaseCell
      {...{ model, onRemoveItem }}
      stripeColor={GameTypeColors.soloseries}
      subcontent={isPoor && !isPriceForPoor ? wallet : subtitle ? undefined : stars}
      buttonIcon={mysteryBoxIdentifier ? getTierBoxImage(mysteryBoxIdentifier, false) : undefined}
      buttonContent={
        isPriceShown ? (
          <View style={[styles.price, mysteryBoxIdentifier !== undefined && styles.besideBox]}>
            <FittingText
              numberOfLines={1}
              minimumFontScale={0.2}
              style={[CommonAfterTurnStyles.buttonTitle, styles.word]}
            >
              {buttonText}
            </FittingText>
            <Image source={icon} resizeMode="contain" style={styles.icon} />
            {cost > 0 && <FittingText style={CommonAfterTurnStyles.buttonTitle}>{numberText(cost)}</FittingText>}
          </View>
        ) : isPaidQuietly ? (
          <FittingText numberOfLines={1} style={CommonAfterTurnStyles.buttonTitle}>
            {loc('atux_button_text_play_now')}
          </FittingText>
        ) : undefined
      }
    >
      <SoloBotAvatar challengeId={challengeId} goalIndex={goalIndex} size={AfterTurnConstants.avatarSize} />
      {cellType.endsWith('Play') && <CardClock time={timeRemaining} />}
    </AfterTurnBaseCell>
  );
});

/** The next bot of a ladder, for whatever the game costs. */
export const soloCard = (cellType: AfterTurnCellType): AfterTurnCard<SoloCellData> => ({
  // Closes over the cell type, since building starts without a model. The press and the cell find
  // it in the data.
  build: () => build(cellType),
  leavesDrawer: true,
  press,
  Cell: AfterTurnSoloChallengeCell,
});

const styles = StyleSheet.create({
  stars: { height: 18, marginTop: 2, gap: 2.2 },
  star: { width: 15, height: 15, marginHorizontal: 0 },
  price: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  besideBox: { marginLeft: 14 },
  word: { maxWidth: 44 },
  icon: { width: 18, height: 16 },
});
