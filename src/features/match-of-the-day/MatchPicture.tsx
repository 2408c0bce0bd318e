import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import type { UserModel } from '@/features/players';
import { Avatar } from '@/ui/players/Avatar';
import { StyleCache } from '@/ui/theme/StyleCache';

/** The opponent of the day, in their own light. `size` is the width of it all. */
export function MatchPicture({ user, size }: { user: UserModel; size: number }) {
  const styles = styleCache.getOrCreateStyle(size);
  return (
    <View style={styles.box}>
      <Image source={Images.frame_match_of_the_day} style={styles.rays} />
      <Avatar user={user} size={Math.round(size * 0.73)} includeFrame={false} />
    </View>
  );
}

const styleCache = new StyleCache((size: number) => {
  // The burst stands on a back of its own.
  const height = (size * 88) / 84;
  return StyleSheet.create({
    box: { width: size, height, alignItems: 'center', justifyContent: 'center', paddingBottom: height - size },
    rays: { position: 'absolute', top: 0, left: 0, width: size, height },
  });
});
