/*
 * Draws the puzzle's card on home: its title, a line that fits the player's situation, the time
 * left and the streak. Everything shown comes from observed stores, and a press is tracked before
 * it opens the puzzle. The time left is an observer of its own, so its minute tick redraws that
 * text and not the whole card.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { HomeCard } from '@/features/games-list';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { PuzzleSurfaceColors } from '../featureColours';
import { GuildsDailyPuzzleGameState } from '../models/puzzleNames';
import { GuildsDailyPuzzleTaxonomy as taxonomy } from '../taxonomy/GuildsDailyPuzzleTaxonomy';
import '../texts/puzzleTexts';
import { kCellHeight } from './kCellHeight';

const { Loss, Win } = GuildsDailyPuzzleGameState;
/**
 * Only finished games have a line of their own; the card falls back to a general text for the
 * rest.
 */
const lines = { [Win]: 'guilds_daily_puzzle_cell_won', [Loss]: 'guilds_daily_puzzle_cell_lost' } as const;

/** It ticks by itself, once a minute. */
const TimeLeft = observer(function TimeLeft() {
  const { currentGame, hasPuzzleExpired } = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
  // Without a running puzzle there is nothing to count down, and the title takes the whole row.
  if (!currentGame || hasPuzzleExpired) return null;
  // ends_at is in seconds and is brought to milliseconds before the subtraction. What is left is
  // then raised to at least a minute: with 20 seconds to go, left is 20,000 but 60,000 is
  // formatted, so the card shows neither zero nor a negative time.
  const left = currentGame.ends_at * kSecondInMillis - TimeUtils.serverNow(kMinuteInMillis);
  return (
    <FittingText numberOfLines={1} style={styles.time}>
      {LocUtils.getStringFromTimeInterval(Math.max(left, kMinuteInMillis), undefined, 1)}
    </FittingText>
  );
});

/** The puzzle's place on home. */
const ClubsDailyPuzzleCell = observer(function ClubsDailyPuzzleCell({
  cellHeight = kCellHeight,
}: {
  /**
   * ClubsDailyPuzzleCellFTUEDialog passes a height worked out from the place it lights up, so that
   * its copy covers the real cell.
   */
  cellHeight?: number;
}) {
  const { currentGame, hasPuzzleExpired, isPuzzleWaiting } = DependencyContainer.get(
    DomainStoreTypes.GuildsDailyPuzzle,
  );
  const { hasNoGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  const { getImageUriForDailyPuzzleStreakLevel } = DependencyContainer.get(ScreenStoreTypes.Streaks);
  // press calls this without the store in front, so it must work when detached. The same holds for
  // the streak image getter above.
  const { navigateToPuzzle } = DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle);
  // Counted once for each mounted card and not again on redraws.
  useMountEffect(() => taxonomy.trackGameListView());
  const press = () => {
    taxonomy.trackGameListClick();
    return navigateToPuzzle();
  };
  // An expired game's result no longer counts. A win whose time has run out gives undefined here,
  // and so the general text instead of the winning line.
  const state = hasPuzzleExpired ? undefined : currentGame?.state;
  // The check also narrows the type, which lets lines be indexed by state on the next line.
  const isOver = state === Win || state === Loss;
  // This choice gives way to the text for players without a club, whatever the state of the game.
  const line = isOver ? lines[state] : 'guilds_daily_puzzle_cell_text';
  // The default covers a missing game as well as a game without a streak. Expiry is not looked at,
  // so a streak of 3 stays on the card after the puzzle's time is up, while 0 hides the flame.
  const { streak = 0 } = currentGame ?? {};
  return (
    <HomeCard color={PuzzleSurfaceColors.stripe} height={cellHeight} isToActOn={isPuzzleWaiting} onPress={press}>
      <Image source={Images.logo_clubsdailypuzzle_horizontal_large} resizeMode="contain" style={styles.logo} />
      <View style={styles.content}>
        <View style={styles.header}>
          <FittingText numberOfLines={1} style={styles.title}>
            {loc('guilds_daily_puzzle_header_title')}
          </FittingText>
          <TimeLeft />
        </View>
        <View style={styles.header}>
          <FittingText numberOfLines={2} style={styles.text}>
            {loc(hasNoGuild ? 'guilds_daily_puzzle_cell_no_club' : line)}
          </FittingText>
          {streak > 0 && (
            <View style={styles.streak}>
              <Image source={getImageUriForDailyPuzzleStreakLevel(streak)} resizeMode="contain" style={styles.flame} />
              <FittingText numberOfLines={1} style={styles.days}>
                {streak}
              </FittingText>
            </View>
          )}
        </View>
      </View>
    </HomeCard>
  );
});
export default ClubsDailyPuzzleCell;

/**
 * Title and text take the free width with flex: 1, which pushes the time and the streak to the
 * right edge.
 */
const styles = StyleSheet.create({
  logo: { width: 84, height: 52, marginLeft: 16 },
  content: { flex: 1, gap: 4, marginHorizontal: 14 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 22, color: NeutralColors.quillInk },
  time: { fontFamily: FontNames.museo500, fontSize: 14, lineHeight: 18, color: NeutralColors.slate },
  text: { flex: 1, fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 19, color: NeutralColors.slate },
  streak: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  flame: { width: 18, height: 24 },
  days: { fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 21, color: NeutralColors.quillInk },
});
