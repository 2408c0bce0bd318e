/*
 * Previews a wearable item as it would look in play. WornInGame writes a caption and picks by
 * kind: a frame goes to FramedSeat, which imitates the score row of one of the player's active
 * games, and anything else is taken for a tile set that spells the player's first name. Seat draws
 * the name and score on both sides of that row. The stores are read and not changed.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { FramedPlayer } from '@/features/profile-frames';
import { Gradient } from '@/ui/layout/Gradient';
import { TileWord } from '@/ui/controls/TileWord';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';
import { kindOfItem, StoreItemKind } from '../models/itemKinds';
import type { StoreItemRecord } from '../models/storeItems';
import { StoreColors } from '../storeColours';
import '../texts/storeTexts';

/** A name and a score, beside a picture. */
const Seat = ({ color, isRight = false, name, score }: Record<'color' | 'name', string> & SeatProps) => (
  <View style={styles.texts}>
    <FittingText
      numberOfLines={1}
      maxFontSizeMultiplier={1.1}
      style={[styles.name, { color }, isRight && styles.right]}
    >
      {name}
    </FittingText>
    <FittingText
      numberOfLines={1}
      maxFontSizeMultiplier={1.1}
      style={[styles.score, { color }, isRight && styles.right]}
    >
      {numberText(score)}
    </FittingText>
  </View>
);
/**
 * Seat takes its colour and name from the Record in its signature. isRight aligns both texts to
 * the right, for the opponent, whose avatar stands on that side.
 */
interface SeatProps {
  score: number;
  isRight?: boolean;
}

/** How the player's seat in a game looks with a frame. Without a game there is nobody to see it. */
const FramedSeat = observer(function FramedSeat({ frameId }: { frameId: string }) {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  // Undefined when the product map does not know the frame.
  const goods = DependencyContainer.get(DomainStoreTypes.Economy).productMap.get(frameId);
  // Takes the first active game that has an opponent. Given a game still without one, then a game
  // against A and one against B, the game against A is shown.
  const game = DependencyContainer.get(DomainStoreTypes.Game)
    .getActiveGames()
    .find(({ opponent }) => opponent);
  // Product, user and opponent are needed together; if one is missing, the row is left out. The
  // check also narrows the types, so the reads below need no fallback.
  if (!goods || !loggedInUser || !game?.opponent) return null;
  return (
    <Gradient colors={StoreColors.seats} style={styles.row}>
      <Gradient colors={StoreColors.seat} style={[styles.seat, styles.own]}>
        <FramedPlayer goods={goods} size={AvatarSize.XSmall} />
        <Seat name={loggedInUser.firstName} score={game.playersScore} color={NeutralColors.quillInk} />
      </Gradient>
      <Image source={Images.icon_store_tile_bag} resizeMode="contain" style={styles.bag} />
      <View style={styles.seat}>
        <Seat name={game.opponent.firstName} score={game.opponentsScore} color={NeutralColors.white} isRight />
        <Avatar user={game.opponent} size={AvatarSize.XSmall} includePresence={false} />
      </View>
    </Gradient>
  );
});

/** What others see of a thing that can be worn. */
export const WornInGame = observer(function WornInGame({ item }: { item: StoreItemRecord }) {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  // The same id names a frame or a tile set, depending on the kind. Callers should pass something
  // wearable, since whatever is not a frame is drawn as a tile set.
  const { product_identifier: id } = item;
  return (
    <View style={styles.preview}>
      <FittingText numberOfLines={1} style={styles.caption}>
        {loc('guilds_store_item_dialog_preview')}
      </FittingText>
      {kindOfItem(item) === StoreItemKind.Frame ? (
        <FramedSeat frameId={id} />
      ) : (
        <TileWord word={loggedInUser?.firstName ?? ''} tileSize={44} maxWidth={280} tilesetId={id} />
      )}
    </View>
  );
});

/**
 * Both seats have flex 1 and so share the row evenly around the bag, which keeps its 40 points
 * however long the names are.
 */
const styles = StyleSheet.create({
  preview: { alignSelf: 'stretch', gap: 10, paddingTop: 12, paddingHorizontal: 14, paddingBottom: 6 },
  caption: {
    fontFamily: FontNames.museo300,
    fontSize: 16,
    lineHeight: 20,
    color: semantic.quietText,
    textAlign: 'center',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, padding: 9, borderRadius: 18 },
  seat: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, height: 56, paddingHorizontal: 6 },
  bag: { width: 40, height: 45 },
  own: { borderRadius: 14, boxShadow: `0 3px 0 ${StoreColors.seatBack}` },
  texts: { flex: 1 },
  name: { fontFamily: FontNames.museo500, fontSize: 15, lineHeight: 18 },
  score: { fontFamily: FontNames.museo700, fontSize: 23, lineHeight: 26 },
  right: { textAlign: 'right' },
});
