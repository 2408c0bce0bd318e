/*
 * Shows the tiles on offer side by side under a title and a countdown, with an explanation below
 * them in an explained draft. A tap goes to the draft's selectTile and the end of the countdown to
 * its onTimeout; the card itself decides nothing, and the draft sees to it that one tile counts.
 * Each tile's view is handed out under its place in the list, so that the dialog can measure where
 * a flight begins. A tile without a letter is a blank and is read out with a text of its own.
 */
import { Fragment } from 'react';
import { Animated, type HostInstance, StyleSheet, Text, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { TileLetter } from '@/features/tile-sets';
import { TouchableScale } from '@/ui/controls/TouchableScale';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { DraftingColors, WordRivalColors } from '../featureColours';
import { DraftingExplanation, useHighlight } from './firstDraft';
import type { TileChoice, TileDraft } from './TileDraft';
import { WordRivalsDraftingTimer } from './WordRivalsDraftingTimer';

/**
 * The taken tile must be the very object from the draft's list: it is compared by identity, and a
 * copy would leave the tile visible while its double flies.
 */
interface DraftingCardProps {
  draft: TileDraft;
  customTilesetId: string | undefined;
  /** On its way to the rack. */
  takenTile: TileChoice | undefined;
  /** Told each tile's view. */
  keepView: (place: number, view: HostInstance | null) => void;
}

/** Two tiles, and how long they are there. */
export const DraftingCard = ({ draft, customTilesetId, takenTile, keepView }: DraftingCardProps) => {
  // Runs in an unexplained draft too, since a hook may not be skipped. Its entries are matched to
  // the tiles by place.
  const highlights = useHighlight(draft.isExplained);
  return (
    <Gradient colors={DraftingColors.card} style={styles.card}>
      <View style={styles.header}>
        <View style={styles.side} />
        <FittingText role="heading" numberOfLines={1} style={styles.title}>
          {loc('lrm3_word_rivals_drafting_dialog_title')}
        </FittingText>
        <View style={styles.side}>
          <WordRivalsDraftingTimer duration={draft.timerDuration} onTimeout={draft.onTimeout} />
        </View>
      </View>
      <View style={styles.tiles}>
        {draft.tileChoice.map((tile, place) => (
          <Fragment key={place}>
            {place > 0 && <Text style={styles.or}>{loc('lrm3_word_rivals_drafting_dialog_or')}</Text>}
            <Animated.View style={[highlights[place], tile === takenTile && styles.taken]}>
              <TouchableScale
                accessibilityLabel={tile.letter || loc('word_rivals_blank')}
                onPress={() => draft.selectTile(tile)}
              >
                <View ref={view => keepView(place, view)} collapsable={false}>
                  <TileLetter
                    letter={tile.letter}
                    value={tile.tile_value}
                    isBlank={tile.letter === ''}
                    tileSize={kTile}
                    customTilesetId={customTilesetId}
                  />
                </View>
              </TouchableScale>
            </Animated.View>
          </Fragment>
        ))}
      </View>
      {draft.isExplained && <DraftingExplanation />}
    </Gradient>
  );
};

/**
 * The flying copy takes its size from the measured view and not from here, so a change carries
 * over to it.
 */
const kTile = 84;

/**
 * Both sides of the header are equally wide, though only the right one holds the timer, so the
 * title stays centred. A taken tile turns transparent but keeps its room, or the other one would
 * move.
 */
const styles = StyleSheet.create({
  card: {
    paddingTop: 15,
    paddingBottom: 22,
    borderRadius: 22,
    boxShadow: `0 5px 0 ${DraftingColors.cardBack}, 0 18px 34px rgba(6,2,40,0.5), inset 0 2px 0 ${WordRivalColors.drafting.background}`,
  },
  header: { flexDirection: 'row', alignItems: 'flex-start', height: 28, paddingHorizontal: 13 },
  side: { width: 58, marginTop: -37 },
  title: {
    flex: 1,
    marginHorizontal: 7,
    fontFamily: FontNames.museo900,
    fontSize: 22,
    lineHeight: 28,
    textAlign: 'center',
    color: NeutralColors.quillInk,
  },
  tiles: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 18, marginTop: 14 },
  or: { fontFamily: FontNames.museo300, fontSize: 18, color: NeutralColors.slate },
  taken: { opacity: 0 },
});
