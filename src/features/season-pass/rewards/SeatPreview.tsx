/*
 * Previews a profile frame on a copy of the score seats: the player's own seat wears the frame,
 * and a running game lends its scores and its opponent for the seat beside it. Without such a game
 * the player's seat stands alone and has no score. It only reads from the stores and changes
 * nothing.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { CoinProductModel } from '@/features/economy';
import { FramedPlayer } from '@/features/profile-frames';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import { SeasonPathColors } from '../featureColours';

/** The player in the frame, as in the game that they play. */
export const SeatPreview = observer(function SeatPreview({ frame }: { frame: CoinProductModel }) {
  // The user may be missing; the seat is then drawn with no name.
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  // Takes the first running game that has an opponent, as one without could not fill the second
  // seat. The game store may not be there at all, hence find and the optional call.
  const game = DependencyContainer.find(DomainStoreTypes.Game)?.runningGames.find(({ opponent }) => opponent);
  return (
    <View style={styles.seats}>
      <Gradient colors={SeasonPathColors.ownSeat} style={[styles.seat, styles.own]}>
        <FramedPlayer goods={frame} size={kPlayer} />
        <View style={styles.texts}>
          <FittingText numberOfLines={1} style={[styles.name, styles.ownName]}>
            {loggedInUser?.displayName}
          </FittingText>
          {game && <Text style={[styles.score, styles.ownScore]}>{game.playersScore}</Text>}
        </View>
      </Gradient>
      {game && (
        <View style={[styles.seat, styles.other]}>
          <Avatar user={game.opponent} size={kPlayer} includePresence={false} />
          <View style={styles.texts}>
            <FittingText numberOfLines={1} style={[styles.name, styles.right]}>
              {game.opponent?.displayName}
            </FittingText>
            <Text style={[styles.score, styles.right]}>{game.opponentsScore}</Text>
          </View>
        </View>
      )}
    </View>
  );
});

/**
 * Both pictures share this size, so the two seats match.
 */
const kPlayer = 40;

/**
 * The seats share the width evenly up to 170 each: a place 360 wide leaves (360 - 40 - 12) / 2 =
 * 154 for each. The other seat is reversed, which puts its picture at the outer end and mirrors
 * the player's.
 */
const styles = StyleSheet.create({
  seats: { flexDirection: 'row', justifyContent: 'center', gap: 12, marginHorizontal: 20, pointerEvents: 'none' },
  seat: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 11,
    maxWidth: 170,
    height: 54,
    paddingHorizontal: 9,
    borderRadius: 18,
  },
  own: { boxShadow: '0 4px 0 #D98E20, inset 0 2px 0 #FFFFFF, 0 0 22px rgba(255,205,100,0.35)' },
  other: { flexDirection: 'row-reverse', backgroundColor: SeasonPathColors.otherSeat },
  texts: { flex: 1 },
  name: { ...Fonts.smallCta, lineHeight: 17, color: NeutralColors.white },
  ownName: { color: NeutralColors.chocolateChip },
  score: { fontFamily: FontNames.museo700, fontSize: 24, lineHeight: 25, color: NeutralColors.white },
  ownScore: { color: NeutralColors.quillInk },
  right: { textAlign: 'right' },
});
