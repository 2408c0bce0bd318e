/*
 * Lays out avatars in the available sizes, with and without a frame, in special states, in groups
 * and on a dark background. The cases are static and draw on one list of sample players, picked by
 * name, by position or passed whole. Both size rows walk the same list of entries, so a size shows
 * the same player with and without the frame.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarRow } from '@/ui/players/AvatarRow';
import { FacePile } from '@/ui/players/FacePile';
import { ProfilePic } from '@/ui/players/ProfilePic';
import { AvatarSize, Fonts, NeutralColors, semantic } from '@/ui/theme/tokens';
import { goldenFrame, playerWithBrokenPicture, playerWithoutPicture, samplePlayers } from './frame/samplePlayers';
import { State, States } from './frame/States';

/**
 * The names follow the order of samplePlayers, so reordering that list changes who appears in the
 * state cases and on velvet.
 */
const [maya, greta, leo, amina] = samplePlayers;
/**
 * The position of a size also picks its player: the first size takes samplePlayers[0], the second
 * samplePlayers[1]. The list must therefore hold at least as many players as there are sizes.
 */
const sizes = Object.entries(AvatarSize);

/**
 * The fade-in case reads samplePlayers[6], so the list needs seven entries or more. That also
 * leaves at least four players over in the row limited to three, which gives showAdditionalMembers
 * something to stand for. The blocked case uses ProfilePic directly and passes no picture address,
 * only an initial. The spacing of -10 in the row of 40-wide avatars asks for an overlap.
 */
export default function Players() {
  return (
    <>
      <States title="Sizes">
        {sizes.map(([name, size], index) => (
          <State key={name} name={name}>
            <Avatar user={samplePlayers[index]} size={size} />
          </State>
        ))}
      </States>
      <States title="With a frame">
        {sizes.map(([name, size], index) => (
          <View key={name} style={styles.framed}>
            <Avatar user={samplePlayers[index]} size={size} customFrameUri={goldenFrame} />
          </View>
        ))}
      </States>
      <States title="States">
        <State name="tappable">
          <Avatar user={maya} size={AvatarSize.Medium} onPress={() => {}} />
        </State>
        <State name="locked">
          <Avatar user={greta} size={AvatarSize.Medium} displayLocked grayscale grayscaleOpacity={0.8} />
        </State>
        <State name="grey">
          <Avatar user={leo} size={AvatarSize.Medium} grayscale />
        </State>
        <State name="grey, dark">
          <Avatar user={amina} size={AvatarSize.Medium} grayscale grayscaleDarkness={0.4} />
        </State>
        <State name="no picture">
          <Avatar user={playerWithoutPicture} size={AvatarSize.Medium} />
        </State>
        <State name="broken">
          <Avatar user={playerWithBrokenPicture} size={AvatarSize.Medium} />
        </State>
        <State name="fades in">
          <Avatar user={samplePlayers[6]} size={AvatarSize.Medium} animated />
        </State>
        <State name="blocked">
          <ProfilePic nameInitial="?" size={AvatarSize.Medium} />
        </State>
        <State name="own ring">
          <ProfilePic
            nameInitial="M"
            profileImageUrl="/api/pictures/player_maya.webp"
            size={AvatarSize.Medium}
            borderColor={semantic.act}
            borderWidth={4}
          />
        </State>
      </States>
      <States title="Several">
        <State name="face pile">
          <FacePile users={samplePlayers} size={24} color={semantic.act} textColor={NeutralColors.white} />
        </State>
        <State name="four">
          <AvatarRow users={samplePlayers} avatarSize={40} avatarSpaceBetween={-10} />
        </State>
        <State name="and others">
          <AvatarRow users={samplePlayers} avatarSize={40} maxAvatars={3} showAdditionalMembers />
        </State>
      </States>
      <States title="On velvet" background={semantic.velvet[0]}>
        <Avatar user={maya} size={AvatarSize.Large} />
        <Avatar user={greta} size={AvatarSize.Large} customFrameUri={goldenFrame} />
        <FacePile users={samplePlayers} size={30} color="#F0592B" textColor={NeutralColors.white} />
        <Text style={styles.text}>Greta</Text>
      </States>
    </>
  );
}

/**
 * The padding adds 16 to the width and height around a framed avatar, which keeps neighbouring
 * frames apart.
 */
const styles = StyleSheet.create({
  framed: { padding: 8 },
  text: { ...Fonts.label4, color: NeutralColors.white },
});
