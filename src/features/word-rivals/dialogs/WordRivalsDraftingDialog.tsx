/*
 * Shows the tiles on offer above the board's rack, with a tail that points at the free slot, and
 * closes with the id of the taken tile. The rules of the choice lie in a TileDraft; once it
 * accepts a tile it calls back, which starts the flight to the rack and dismisses the dialog
 * without waiting for it. The flight is worked out from views that register themselves in one map
 * while they are drawn. Positions are fractions from the board's layout, or usual ones while there
 * is none.
 */
import { observer } from 'mobx-react-lite';
import { type RefCallback, useRef, useState } from 'react';
import { type HostInstance, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { DialogFadeAndScalingAnimation, DialogFadingAnimation } from '@/ui/dialog/animations/dialogAnimations';
import { DialogGameboardContainer } from '@/ui/dialog/blockers/DialogGameboardContainer';
import { GameboardPositionableContent } from '@/ui/dialog/blockers/GameboardPositionableContent';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { DraftingColors } from '../featureColours';
import '../texts/rivalsTexts';
import { DraftingCard } from './DraftingCard';
import { type TileChoice, TileDraft } from './TileDraft';
import { TileFlight, type TileFlightProps } from './TileFlight';
import { useClosingWithDraft } from './useClosingWithDraft';

export interface WordRivalsDraftingDialogProps {
  tileChoice: readonly TileChoice[];
  /** The first free place on the rack, from 0. */
  rackSlot: number;
  /** How many places in a row are free. */
  numSlotsToShow: number;
  /**
   * Not among the props that the board's registration takes, so the dialog has to work without it.
   */
  onTileSelected?: (tile: TileChoice) => void;
}

const kRackSize = 7;
/** Until the board has told where its parts are. */
const usualPlaces = {
  aboveRackBlockerProps: { top: 0, left: 0, width: 1, height: 0.78 },
  rack: { top: 0.78, left: 0, width: 1, height: 0.08 },
};
/**
 * The tiles are kept in the same map under their places 0 and 1, which these names cannot clash
 * with.
 */
const kRack = 'rack';
const kArea = 'area';

/** The player takes one of two tiles, in the time there is. Its result is the tile's id. */
export default observer(function WordRivalsDraftingDialog({
  tileChoice,
  rackSlot,
  numSlotsToShow,
  onTileSelected,
}: WordRivalsDraftingDialogProps) {
  const dialogController = useDialogController();
  const { gameboardLayoutInfo: layout } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  const { equippedTilesetId: customTilesetId } = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  // In a ref, since a view that registers must not cause a new render.
  const views = useRef(new Map<string | number, HostInstance | null>()).current;
  const [flight, setFlight] = useState<TileFlightProps>();

  const flyToRack = async (tile: TileChoice) => {
    // Without a flight no tile counts as taken on the card, so it stays visible and goes with the
    // card.
    if (isMotionReduced()) return;
    const places = [kArea, tileChoice.indexOf(tile), kRack].map(name => measureInWindowAsync(views.get(name)));
    const [area, from, to] = (await Promise.all(places)) as [Place, Place, Place];
    // Measured from the window, but drawn inside the area: with the area at y 50, a tile at y 400
    // belongs at 350.
    const within = ({ x, y, width }: Place) => ({ x: x - area.x, y: y - area.y, width });
    setFlight({ tile, customTilesetId, from: within(from), to: within(to) });
  };
  // Created once, because the draft's clock starts with it; a new one on each render would start
  // the time again.
  const [draft] = useState(
    () =>
      new TileDraft(tileChoice, onTileSelected, tile => {
        // A tile whose way is unknown is just there.
        flyToRack(tile).catch(() => {});
        // The id is optional, and -1 is the result for a tile without one.
        void dialogController?.dismiss(tile.tile_id ?? -1);
      }),
  );
  // Handed back as the cleanup, so it runs when the dialog goes. After a pick it does nothing
  // more.
  useMountEffect(() => draft.end);
  useClosingWithDraft(tileChoice);

  const { aboveRackBlockerProps: aboveRack, rack } = layout ?? usualPlaces;
  // The middle of the free slot as a share of the card's area. With the usual places, slot 3 gives
  // 3.5 / 7, so the tail sits at 50%.
  const tail = (rack.left + ((rackSlot + 0.5) / kRackSize) * rack.width - aboveRack.left) / aboveRack.width;
  return (
    <DialogGameboardContainer>
      <DialogBackButtonHandler forceFlow />
      <View ref={view => void views.set(kArea, view)} collapsable={false} style={styles.area}>
        <GameboardPositionableContent {...aboveRack} style={styles.aboveRack}>
          <DialogFadeAndScalingAnimation entryDelay={250} entryDuration={500} exitDuration={500}>
            <View style={styles.card}>
              <DraftingCard
                draft={draft}
                customTilesetId={customTilesetId}
                takenTile={flight?.tile}
                keepView={(place, view) => void views.set(place, view)}
              />
            </View>
            <View style={[styles.tail, { left: `${tail * 100}%` }]} />
          </DialogFadeAndScalingAnimation>
        </GameboardPositionableContent>
        <GameboardPositionableContent {...rack} style={styles.rack}>
          <DialogFadingAnimation entryDelay={250} style={styles.slots}>
            <FreeSlots first={rackSlot} count={numSlotsToShow} firstRef={view => void views.set(kRack, view)} />
          </DialogFadingAnimation>
        </GameboardPositionableContent>
        {flight && <TileFlight {...flight} />}
      </View>
    </DialogGameboardContainer>
  );
});

interface FreeSlotsProps {
  /** Its place on the rack, from 0. */
  first: number;
  count: number;
  firstRef: RefCallback<HostInstance>;
}

/**
 * Only the first slot gets the ref, as the flight ends there; the further ones are faint. With 5
 * as the first, the next starts at 6/7 of the rack's width.
 */
const FreeSlots = ({ count, first, firstRef }: FreeSlotsProps) =>
  Array.from({ length: count }, (_, place) => (
    <View
      key={place}
      ref={place === 0 ? firstRef : undefined}
      collapsable={false}
      style={[styles.slot, place > 0 && styles.furtherSlot, { left: `${((first + place) / kRackSize) * 100}%` }]}
    >
      <Image source={Images.qpe_word_rivals_icon_drafting_slot} resizeMode="contain" style={styles.marker} />
    </View>
  ));

type Place = Awaited<ReturnType<typeof measureInWindowAsync>>;

/**
 * The tail's height and half its width, as it is drawn from borders alone.
 */
const kTail = 12;
/**
 * Has to match the 5px of the card's shadow in DraftingCard: the margin below the card leaves room
 * for this back and the tail.
 */
const kCardBack = 5;
const kWidestCard = 420;

const styles = StyleSheet.create({
  area: { width: '100%', height: '100%', pointerEvents: 'box-none' },
  aboveRack: { justifyContent: 'flex-end', pointerEvents: 'box-none' },
  card: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: kWidestCard,
    marginBottom: kTail + kCardBack,
    paddingHorizontal: 16,
  },
  /** It hangs from the card's back and points at the free place. */
  tail: {
    position: 'absolute',
    bottom: 0,
    marginLeft: -kTail,
    borderLeftWidth: kTail,
    borderRightWidth: kTail,
    borderTopWidth: kTail,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderTopColor: DraftingColors.cardBack,
  },
  rack: { pointerEvents: 'none' },
  slots: { flex: 1 },
  slot: { position: 'absolute', width: `${100 / kRackSize}%`, aspectRatio: 1 },
  furtherSlot: { opacity: 0.25 },
  marker: { width: '100%', height: '100%' },
});
