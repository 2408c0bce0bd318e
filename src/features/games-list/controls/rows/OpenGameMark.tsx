import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import type { GameModel } from '@/features/games';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { nextGame } from '../../models/nextGame';
import type { GameProps } from '../../slots';

/** Whether the game stands beside the list: on the board, or as the next one to play. */
function isBeside(game: GameModel): boolean {
  const { isShowingGameboard, shouldShowSidePanel } = DependencyContainer.get(ScreenStoreTypes.Tablet);
  // The board comes later than the first games.
  if (isShowingGameboard) return DependencyContainer.find(ScreenStoreTypes.Gameboard)?.attachedGameId === game.id;
  return DeviceInfoService.usesTabletUI() && shouldShowSidePanel && nextGame() === game;
}

/** Lies under a row of a tablet: what stands beside the list points at its game. */
export const OpenGameMark = observer(function OpenGameMark({ game }: GameProps) {
  if (!isBeside(game)) return null;
  const { soft, velvet } = SkuUtils.getColours();
  return (
    <View style={[styles.ground, { backgroundColor: soft }]}>
      <View style={[styles.arrow, { borderRightColor: velvet[0] }]} />
    </View>
  );
});

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, alignItems: 'flex-end', justifyContent: 'center' },
  arrow: { borderWidth: 14, borderLeftWidth: 0, borderRightWidth: 12, borderColor: 'transparent' },
});
