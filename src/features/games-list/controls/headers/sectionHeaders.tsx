import { observer } from 'mobx-react-lite';
import { loc } from '@/core/text/loc';
import type { GameModel } from '@/features/games';
import { LetterTile } from '@/ui/controls/LetterTile';
import { GameTypeColors } from '@/ui/theme/tokens';
import { featureSections } from '../../slots';
import type { GameSectionType } from '../../models/GameListSectionType';
import '../../texts/gamesListTexts';
import { GameSectionHeader } from './GameSectionHeader';

interface SectionHeaderProps {
  /** The first of the section. */
  game: GameModel | undefined;
  count: number;
}

/** Of a card without games the first feature below it colours the stripe. */
function featureColor(below: 'YourTurn' | 'TheirTurn'): string {
  const types = featureSections
    .all()
    .flatMap(section => (section.below === below && section.isShown() ? section.type : []));
  return types.some(type => type.includes('SoloChallenge')) ? GameTypeColors.soloseries : GameTypeColors.classic;
}

const YourTurnHeader = observer(function YourTurnHeader({ game, count }: SectionHeaderProps) {
  return (
    <GameSectionHeader
      showStripe
      isToActOn
      title={loc('gamelist_your_move_title')}
      game={game}
      stripeColor={game ? undefined : featureColor('YourTurn')}
      rightSection={count > 0 && <LetterTile letter={String(count)} side={22} />}
    />
  );
});

const TheirTurnHeader = observer(function TheirTurnHeader({ game }: SectionHeaderProps) {
  return (
    <GameSectionHeader
      showStripe
      title={loc('gamelist_their_move_title')}
      game={game}
      stripeColor={game ? undefined : featureColor('TheirTurn')}
    />
  );
});

const ResultsHeader = observer(function ResultsHeader() {
  return <GameSectionHeader title={loc('gamelist_results_title')} />;
});

const CompletedHeader = observer(function CompletedHeader() {
  return <GameSectionHeader title={loc('gamelist_completed_title')} />;
});

export const sectionHeaders = {
  YourTurn: YourTurnHeader,
  TheirTurn: TheirTurnHeader,
  Results: ResultsHeader,
  CompletedGames: CompletedHeader,
} satisfies Record<GameSectionType, unknown>;
