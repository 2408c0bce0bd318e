/*
 * Draws a spotlight step that holds a working copy of the puzzle's cell with a hand above it. The
 * step finds the place to light up through an event: its request sends out refCallback, and a
 * listener that has the real cell can answer with it. The height that comes back, less the list's
 * spacer, sizes the copy.
 */
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { GameListConstants } from '@/features/games-list';
import { AnimatedFTUEHand } from '@/ui/tour/AnimatedFTUEHand';
import { SpotlightStep } from '@/ui/tour/SpotlightStep';
import type { ViewRequest } from '@/ui/tour/ViewRequest';
import ClubsDailyPuzzleCell from '../elsewhere/ClubsDailyPuzzleCell';

/** Where on the cell the hand points. */
const kHand = { left: '45%', top: '80%' } as const;

/** Points at the puzzle's place on home, which can be pressed. Any other press closes it. */
export function ClubsDailyPuzzleCellFTUEDialog() {
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  return (
    <SpotlightStep
      request={refCallback => events.emitWithType(AppEvents.GuildsDailyPuzzleGameslistCellRef, { refCallback })}
      text={loc('guilds_daily_puzzle_one_click_dialog_tooltip')}
      side="above"
    >
      {({ height }) => (
        <>
          <ClubsDailyPuzzleCell cellHeight={height - GameListConstants.SpacerHeight} />
          <View style={styles.hand}>
            <AnimatedFTUEHand autoPlay />
          </View>
        </>
      )}
    </SpotlightStep>
  );
}

/**
 * The hand lies over the cell, so it must let touches through or it would swallow the very press
 * it invites.
 */
const styles = StyleSheet.create({ hand: { position: 'absolute', ...kHand, pointerEvents: 'none' } });

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    /**
     * The tuple is the event's argument list, merged into the shared interface so that
     * emitWithType can check the request passed above.
     */
    [AppEvents.GuildsDailyPuzzleGameslistCellRef]: [request: ViewRequest];
  }
}
