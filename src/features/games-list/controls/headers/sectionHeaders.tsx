/*
 * Holds the header of each kind of game section in a table keyed by the section's type. The four
 * components take the same props and all draw a `GameSectionHeader`, differing in title, stripe
 * and what stands at the right. The fold button of the results acts through `openResults`, which
 * changes the store of the list.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import type { GameModel } from '@/features/games';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { LetterTile } from '@/ui/controls/LetterTile';
import { GameTypeColors, NeutralColors } from '@/ui/theme/tokens';
import { featureSections } from '../../slots';
import type { GameSectionType } from '../../models/GameListSectionType';
import { isGameWaiting } from '../../models/placings';
import '../../texts/gamesListTexts';
import { openResults } from '../openResults';
import { GameSectionHeader } from './GameSectionHeader';

interface SectionHeaderProps {
  /** The first of the section. */
  game: GameModel | undefined;
  /**
   * Only the header of `YourTurn` shows it.
   */
  count: number;
  /** Above it, in points. */
  air: number;
}

/** On a card without games the first feature below it colours the stripe. */
function featureColor(below: 'YourTurn' | 'TheirTurn'): string {
  // Filters and maps in one step: a section on another card, or one that is not shown, gives an
  // empty array and vanishes.
  const types = featureSections
    .all()
    .flatMap(section => (section.below === below && section.isShown() ? section.type : []));
  // One type whose name contains `SoloChallenge` is enough, wherever it stands among them.
  return types.some(type => type.includes('SoloChallenge')) ? GameTypeColors.soloseries : GameTypeColors.classic;
}

/**
 * With a game `stripeColor` stays undefined, so that the game's kind decides. The count is
 * compared with 0 because a bare 0 would itself be rendered, and React Native allows no text
 * outside a text element.
 */
const YourTurnHeader = observer(function YourTurnHeader({ game, count, air }: SectionHeaderProps) {
  return (
    <GameSectionHeader
      air={air}
      showStripe
      isToActOn
      title={loc('gamelist_your_move_title')}
      game={game}
      stripeColor={game ? undefined : featureColor('YourTurn')}
      rightSection={
        count > 0 && (
          <View accessible role="img" aria-label={loc('gamelist_spoken_games', { count })}>
            <LetterTile letter={String(count)} side={22} />
          </View>
        )
      }
    />
  );
});

/**
 * Chooses its stripe as `YourTurnHeader` does, but keeps the plain ground and shows no count.
 */
const TheirTurnHeader = observer(function TheirTurnHeader({ game, air }: SectionHeaderProps) {
  return (
    <GameSectionHeader
      air={air}
      showStripe
      title={loc('gamelist_their_move_title')}
      game={game}
      stripeColor={game ? undefined : featureColor('TheirTurn')}
    />
  );
});

/** Opened over games that wait, the results can be folded again. */
const ResultsHeader = observer(function ResultsHeader({ air }: SectionHeaderProps) {
  // Is false while no game waits, and React draws nothing for that. The `hitSlop` widens the
  // chevron's 16 points to a target of 12 + 16 + 12 = 40.
  const fold = isGameWaiting() && (
    <BetterTouchableOpacity accessibilityLabel={loc('gamelist_fold')} hitSlop={12} onPress={() => openResults(false)}>
      <Image source={Images.icon_chevron_up_white} tintColor={NeutralColors.slate} style={styles.fold} />
    </BetterTouchableOpacity>
  );
  // The growing title pushes the chevron to the far end of the row.
  return (
    <GameSectionHeader air={air} title={loc('gamelist_results_title')} textStyle={styles.title} rightSection={fold} />
  );
});

const CompletedHeader = observer(function CompletedHeader({ air }: SectionHeaderProps) {
  return <GameSectionHeader air={air} title={loc('gamelist_completed_title')} />;
});

const styles = StyleSheet.create({
  title: { flexGrow: 1 },
  fold: { width: 16, height: 16 },
});

/**
 * `satisfies` makes the build fail when a `GameSectionType` has no header here, yet keeps the
 * exact type of each component.
 */
export const sectionHeaders = {
  YourTurn: YourTurnHeader,
  TheirTurn: TheirTurnHeader,
  Results: ResultsHeader,
  CompletedGames: CompletedHeader,
} satisfies Record<GameSectionType, unknown>;
