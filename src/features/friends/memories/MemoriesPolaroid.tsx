import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { UserModel } from '@/features/players';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { FontNames, MainColors } from '@/ui/theme/tokens';

interface MemoriesPolaroidProps {
  readonly currentUser: UserModel;
  readonly opponent: UserModel;
  readonly style?: StyleProp<ViewStyle>;
}

const kPicture = 136;

/** The player and the friend on two photos, the player's in front. */
export const MemoriesPolaroid = ({ currentUser, opponent, style }: MemoriesPolaroidProps) => (
  <View style={[styles.photos, style]}>
    <Photo user={opponent} style={styles.friend} />
    <Photo user={currentUser} style={styles.player} />
  </View>
);

const Photo = observer(function Photo({ user, style }: { readonly user: UserModel; readonly style: ViewStyle }) {
  const configStore = DependencyContainer.get(DomainStoreTypes.Config);
  const [failedUrl, setFailedUrl] = useState<string>();
  const url = user.getImageUrl(kPicture, configStore.getString('FacebookProfileUrlFormatter'));
  return (
    <ImageBackground source={Images.polaroid_flashback} style={[styles.frame, style]}>
      {url && url !== failedUrl ? (
        <RemoteImage uri={url} onError={() => setFailedUrl(url)} style={styles.picture} />
      ) : (
        <View style={[styles.picture, styles.tile]}>
          <Text allowFontScaling={false} style={styles.initial}>
            {user.firstInitial}
          </Text>
        </View>
      )}
    </ImageBackground>
  );
});

const styles = StyleSheet.create({
  photos: { flexDirection: 'row-reverse', justifyContent: 'center', height: 206 },
  frame: { width: 162, height: 190, paddingTop: 12, alignItems: 'center' },
  player: { transform: [{ translateX: 10 }, { translateY: 20 }, { rotate: '8deg' }] },
  friend: { transform: [{ translateX: -10 }, { rotate: '-8deg' }] },
  picture: { width: kPicture, height: kPicture, borderRadius: 4, overflow: 'hidden' },
  tile: { alignItems: 'center', justifyContent: 'center', backgroundColor: MainColors.tileBackground },
  initial: { fontFamily: FontNames.tile, fontSize: 95, lineHeight: 118, color: MainColors.tileLetter },
});
