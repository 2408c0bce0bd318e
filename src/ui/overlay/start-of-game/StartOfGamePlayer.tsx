/*
 * Stacks a picture, a name and an optional detail on a raised tile that is turned by four degrees,
 * to the left or to the right depending on its side. The turn is applied to the whole tile, so its
 * content leans with it. A given picture takes the place of the avatar.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Piece } from '../../controls/Piece';
import { FittingText } from '../../platform/FittingText';
import { Avatar } from '../../players/Avatar';
import type { AvatarUser } from '../../players/avatarParts';
import { AvatarSize, FontNames, NeutralColors, tiles } from '../../theme/tokens';
import type { Side } from './DealtPlayer';

interface StartOfGamePlayerProps {
  side: Side;
  name: ReactNode;
  /**
   * Passed on to the avatar as it is, also when it is null or absent. It has no effect when there
   * is a `picture`.
   */
  user?: AvatarUser | null;
  /** In place of the user's, `AvatarSize.XLarge` wide. */
  picture?: ReactNode;
  /** Below the name: a level, or how hard a bot is to beat. */
  detail?: ReactNode;
}

/** A player on a large tile, which leans towards its side. */
export const StartOfGamePlayer = ({ side, name, user, picture, detail }: StartOfGamePlayerProps) => (
  <Piece
    face={[tiles.own.top, tiles.own.bottom]}
    back={tiles.own.back}
    depth={9}
    radius={34}
    light={0.9}
    style={[styles.tile, { transform: [{ rotate: side === 'left' ? '-4deg' : '4deg' }] }]}
    faceStyle={styles.face}
  >
    <View style={styles.picture}>
      {picture ?? <Avatar user={user} size={AvatarSize.XLarge} includePresence={false} />}
    </View>
    <FittingText numberOfLines={1} style={styles.name}>
      {name}
    </FittingText>
    {typeof detail === 'string' ? (
      <FittingText numberOfLines={1} style={styles.detail}>
        {detail}
      </FittingText>
    ) : (
      detail
    )}
  </Piece>
);

/**
 * The picture's place has a fixed height, so the names on both tiles start at the same level
 * whatever picture is shown. Name and detail take the full width, which gives them a bound to
 * shrink to and to be centred in.
 */
const styles = StyleSheet.create({
  tile: { width: 160, height: 204 },
  face: { justifyContent: 'flex-start', paddingTop: 16, paddingHorizontal: 12 },
  picture: { height: AvatarSize.XLarge, marginBottom: 13 },
  name: {
    width: '100%',
    fontFamily: FontNames.museo700,
    fontSize: 22,
    textAlign: 'center',
    color: NeutralColors.quillInk,
  },
  detail: {
    width: '100%',
    fontFamily: FontNames.museo300,
    fontSize: 15,
    textAlign: 'center',
    color: NeutralColors.slate,
  },
});
