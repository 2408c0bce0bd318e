import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import type { GameProps } from '../../slots';

/** Lies under a row: on a tablet the board beside the list points at its game. */
export const OpenGameMark = observer(function OpenGameMark({ game }: GameProps) {
  const { isShowingGameboard } = DependencyContainer.get(ScreenStoreTypes.Tablet);
  // The board comes later than the first games.
  const isOpen = isShowingGameboard && DependencyContainer.find(ScreenStoreTypes.Gameboard)?.attachedGameId === game.id;
  if (!isOpen) return null;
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
