import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import type { GameModel } from '@/features/games';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { GameListConstants } from '../models/GameListConstants';
import { listedOpponent } from '../models/listedOpponent';
import { resultLine } from '../models/resultLine';
import { openResults } from './openResults';
import { kQuietArrow, quietLine } from './quietLine';
import { CardRow } from './rows/CardRow';

const kFaces = 2;
const kFace = 26;
/** The width of a letter, in points. */
const kLetter = 7.2;

interface FoldedResultsProps {
  games: readonly GameModel[];
  /** With the air above it, if it is a card of its own. */
  height: number;
}

/** Games that have ended, in one row: a press opens their list. */
export const FoldedResults = observer(function FoldedResults({ games, height }: FoldedResultsProps) {
  const [width, setWidth] = useState(200);
  const air = height - GameListConstants.FoldedResultsHeight;
  return (
    <View style={{ marginTop: air }}>
      <CardRow isFirst={air > 0} isLast height={GameListConstants.FoldedResultsHeight}>
        <BetterTouchableHighlight
          accessibilityRole="button"
          underlayColor={MainColors.screenBackground}
          onPress={() => openResults()}
          style={styles.touchable}
        >
          <View style={quietLine.row}>
            <View style={[quietLine.picture, styles.faces]}>
              {games.slice(0, kFaces).map((game, index) => (
                <Avatar
                  key={game.id}
                  user={listedOpponent(game)}
                  size={kFace}
                  includePresence={false}
                  style={index > 0 && styles.nextFace}
                />
              ))}
            </View>
            <View style={styles.text} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
              <FittingText numberOfLines={1} maxFontSizeMultiplier={GameListConstants.LargestText} style={styles.line}>
                {resultLine(games, Math.floor(width / kLetter))}
              </FittingText>
            </View>
            <Image source={Images.icon_chevron_down_white} tintColor={kQuietArrow} style={styles.arrow} />
          </View>
        </BetterTouchableHighlight>
      </CardRow>
    </View>
  );
});

const styles = StyleSheet.create({
  touchable: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  faces: { flexDirection: 'row', justifyContent: 'center' },
  nextFace: { marginLeft: -8 },
  text: { flex: 1 },
  line: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 19, color: NeutralColors.slate },
  arrow: { width: 13, height: 13 },
});
