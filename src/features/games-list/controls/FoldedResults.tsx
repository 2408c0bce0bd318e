import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { GameModel } from '@/features/games';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames, MainColors, NeutralColors, spacing } from '@/ui/theme/tokens';
import { GameListConstants } from '../models/GameListConstants';
import { listedOpponent } from '../models/listedOpponent';
import '../texts/gamesListTexts';
import { CardRow } from './rows/CardRow';

const kFaces = 3;
const kGap = 12;

/** Games that have ended, in one row: a press opens their list. */
export const FoldedResults = observer(function FoldedResults({ games }: { games: readonly GameModel[] }) {
  const gameListStore = DependencyContainer.get(ScreenStoreTypes.GameList);
  return (
    <View style={styles.row}>
      <CardRow isFirst isLast height={GameListConstants.FoldedResultsHeight - kGap}>
        <BetterTouchableHighlight
          accessibilityRole="button"
          underlayColor={MainColors.screenBackground}
          onPress={() => gameListStore.openResults()}
          style={styles.touchable}
        >
          <View style={styles.content}>
            <View style={styles.faces}>
              {games.slice(0, kFaces).map(game => (
                <View key={game.id} style={styles.face}>
                  <Avatar user={listedOpponent(game)} size={AvatarSize.XXXSmall} />
                </View>
              ))}
            </View>
            <FittingText numberOfLines={1} maxFontSizeMultiplier={GameListConstants.LargestText} style={styles.title}>
              {loc('gamelist_results_folded', { count: games.length })}
            </FittingText>
            <Image source={Images.icon_chevron_down_white} tintColor={NeutralColors.slate} style={styles.arrow} />
          </View>
        </BetterTouchableHighlight>
      </CardRow>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { marginTop: kGap },
  touchable: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  content: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: spacing.listSide },
  faces: { flexDirection: 'row', paddingLeft: 5 },
  face: { marginLeft: -5 },
  title: { flex: 1, fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20, color: NeutralColors.quillInk },
  arrow: { width: 16, height: 16 },
});
