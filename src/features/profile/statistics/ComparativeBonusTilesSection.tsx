/*
 * Draws four bars, one for each kind of bonus square, that set the player's share against the
 * opponent's. The shares come in as props from 0 to 1 and go on unchanged to `TileProgressBar`,
 * which turns them into widths and percentages. An axis below tells whose side is whose.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { loc } from '@/core/text/loc';
import type { BonusTiles } from '@/features/players';
import { LocalizedImages } from '@/ui/pictures/LocalizedImages';
import { board, FontNames } from '@/ui/theme/tokens';
import { profileStyles } from '../controls/profileStyles';
import '../texts/profileTexts';
import { TileProgressBar } from './TileProgressBar';

/**
 * The player's own shares keep the names of `BonusTiles`, so a caller can spread them in; the
 * opponent's need a prefix to stand beside them.
 */
interface ComparativeBonusTilesSectionProps extends BonusTiles {
  opponentDisplayName: string;
  opponentDl: number;
  opponentTl: number;
  opponentDw: number;
  opponentTw: number;
}

/**
 * Keyed like `BonusTiles`, so that `draw` can look a kind up. The images are functions, called
 * when a bar is drawn and not when this module loads.
 */
const looks = {
  dl: { image: () => LocalizedImages.bonus_dl_left, color: board.DL.square, text: board.DL.label },
  tl: { image: () => LocalizedImages.bonus_tl_left, color: board.TL.square, text: board.TL.label },
  dw: { image: () => LocalizedImages.bonus_dw_left, color: board.DW.square, text: board.DW.label },
  tw: { image: () => LocalizedImages.bonus_tw_left, color: board.TW.square, text: board.TW.label },
} as const;

/**
 * Two hex digits of opacity, put after the square's colour: `#112233` would become `#11223335`.
 * This works just for colours written with six hex digits.
 */
const kTrack = '35';

/** Which of the two players catches more of the board's bonus squares. */
export const ComparativeBonusTilesSection = observer(function ComparativeBonusTilesSection(
  props: ComparativeBonusTilesSectionProps,
) {
  const { dl, tl, dw, tw, opponentDisplayName, opponentDl, opponentTl, opponentDw, opponentTw } = props;
  const draw = (kind: keyof BonusTiles, own: number, theirs: number) => (
    <TileProgressBar
      image={looks[kind].image}
      foreground={{ backgroundColor: looks[kind].color }}
      background={{ backgroundColor: looks[kind].color + kTrack }}
      textStyle={{ color: looks[kind].text }}
      userProgress={own}
      opponentProgress={theirs}
    />
  );
  return (
    <View>
      <Text style={profileStyles.heading}>{loc('lrm2_profile_view_head_to_head_stats_2_bonus')}</Text>
      {draw('dl', dl, opponentDl)}
      {draw('tl', tl, opponentTl)}
      {draw('dw', dw, opponentDw)}
      {draw('tw', tw, opponentTw)}
      <View style={styles.axis}>
        <Text style={styles.name}>{loc('lrm3_profile_view_head_to_head_stats_2_you')}</Text>
        <Text numberOfLines={1} style={styles.name}>
          {opponentDisplayName.toLocaleUpperCase()}
        </Text>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  axis: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, marginTop: 8 },
  name: { ...profileStyles.note, flexShrink: 1, fontFamily: FontNames.museo700 },
});
