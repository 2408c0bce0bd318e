import { observer } from 'mobx-react-lite';
import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { IDeepLinkableObject } from '@/shell/links/DeepLinkInfo';
import { spacing } from '@/ui/theme/tokens';
import { HomeColumns } from '../models/HomeColumns';
import type { GameListSectionType } from '../models/GameListSectionType';
import { GameList } from './GameList';
import { ListWidthContext } from './ListWidth';
import type { VisibleSections } from './useVisibleSections';

const kCards = 340;
const kGap = 16;
const kWidth = kCards + 2 * spacing.listSide;

/** On a wide screen the games that wait stand beside all else. */
export const GameColumns = observer(function GameColumns({ ref }: { ref?: Ref<IDeepLinkableObject> }) {
  const [columns] = useState(() => new HomeColumns(DependencyContainer.get(ScreenStoreTypes.GameList)));
  const [visible] = useState((): VisibleSections => new Map());
  const games = useRef<IDeepLinkableObject>(null);
  const others = useRef<IDeepLinkableObject>(null);
  useImperativeHandle(ref, () => ({
    canHandleDeepLink: ({ section }) => section !== undefined,
    executeDeepLink: async info => {
      const isOfGames = columns.isOfGames(info.section as GameListSectionType);
      await (isOfGames ? games : others).current?.executeDeepLink(info);
    },
  }));
  const isOther = (type: GameListSectionType) => !columns.isOfGames(type);
  return (
    <View style={styles.columns}>
      <View style={styles.games}>
        <GameList
          ref={games}
          source={columns.games}
          visible={visible}
          has={type => columns.isOfGames(type)}
          isBelowCard={false}
        />
      </View>
      <View style={styles.others}>
        <ListWidthContext.Provider value={kWidth}>
          <GameList ref={others} source={columns.others} visible={visible} has={isOther} isBelowCard={false} />
        </ListWidthContext.Provider>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row', paddingHorizontal: kGap - spacing.listSide },
  /** The cards bring a margin of their own. */
  games: { flex: 1, marginRight: kGap - 2 * spacing.listSide },
  others: { width: kWidth },
});
