/*
 * Shows the name of a stretch on a raised plate, in the stretch's colour or in grey with a lock.
 * The choice follows from comparing the player's level with the stretch's lowest level while
 * rendering; face, back, icon and text colour all depend on that one result, so they change
 * together.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { Piece } from '@/ui/controls/Piece';
import { FittingText } from '@/ui/platform/FittingText';
import { shadeColor } from '@/ui/theme/colourHelpers';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { LevelMapColors } from '../featureColours';
import type { GenreDefinition } from '../genres/GenreDefinition';
import { mapConfig } from '../mapConfig';

/** What a stretch is about. It is grey and locked until the player gets there. */
export const GenreBanner = observer(function GenreBanner({ genre }: { genre: GenreDefinition }) {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  // Without a logged-in user the level counts as 0, which is below every stretch's first level, so
  // all banners are locked. Where a stretch starts at level 6, a player at 5 sees it grey and one
  // at 6 sees it coloured.
  const isUnlocked = (loggedInUser?.level ?? 0) >= genre.minLevel;
  const { color, name } = genre.banner;
  return (
    <View style={styles.place}>
      <Piece
        face={isUnlocked ? color : LevelMapColors.lockedBanner}
        back={isUnlocked ? shadeColor(color, -40) : LevelMapColors.lockedBannerBack}
        depth={5}
        radius={16}
        style={styles.banner}
        faceStyle={styles.face}
      >
        {!isUnlocked && <Image source={Images.icon_lock_goldframe} resizeMode="contain" style={styles.lock} />}
        <FittingText numberOfLines={1} style={[styles.name, !isUnlocked && { color: LevelMapColors.lockedName }]}>
          {name}
        </FittingText>
      </Piece>
    </View>
  );
});

/**
 * The plate grows with its name from 200 points up to the map's width less 46; beyond that the
 * name has to shrink, since the lock keeps its size.
 */
const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    right: 23,
    bottom: mapConfig.GENRE_FOOTER_HEIGHT / 2,
    left: 23,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  banner: { minWidth: 200, maxWidth: '100%', height: mapConfig.GENRE_BANNER_HEIGHT },
  face: { flexDirection: 'row', gap: 10, paddingHorizontal: 26 },
  lock: { width: 28, height: 30 },
  name: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 25, lineHeight: 31, color: NeutralColors.white },
});
