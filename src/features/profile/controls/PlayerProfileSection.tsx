import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import type { UserModel } from '@/features/players';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { Gradient } from '@/ui/layout/Gradient';
import { LargeImageBackground } from '@/ui/layout/LargeImageBackground';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import { PlayerLines } from './PlayerLines';

interface PlayerProfileSectionProps {
  user: UserModel;
  onAvatarPress: () => void;
}

/** The head of another player's profile. */
export const PlayerProfileSection = observer(function PlayerProfileSection({
  user,
  onAvatarPress,
}: PlayerProfileSectionProps) {
  const { hero, MainColors } = SkuUtils.getColours();
  return (
    // It goes on from the header's own colour.
    <Gradient colors={[MainColors.headerBackground, hero[0]!]}>
      <LargeImageBackground source={Images.bg_tiles} linearGradientProps={kClear} style={styles.section}>
        <Avatar includeEmblem user={user} size={AvatarSize.Large} onPress={onAvatarPress} />
        <View style={styles.texts}>
          <FittingText role="heading" numberOfLines={1} style={styles.name}>
            {user.displayName}
          </FittingText>
          <PlayerLines user={user} style={styles.line} />
        </View>
      </LargeImageBackground>
    </Gradient>
  );
});

const kClear = { colors: ['transparent', 'transparent'] };

const styles = StyleSheet.create({
  section: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 22,
    paddingHorizontal: 24,
    paddingTop: 14,
    paddingBottom: 42,
  },
  texts: { flex: 1 },
  name: { fontFamily: FontNames.museo900, fontSize: 28, lineHeight: 34, color: NeutralColors.white },
  line: { ...Fonts.label2, fontSize: 17, lineHeight: 23, color: NeutralColors.white },
});
