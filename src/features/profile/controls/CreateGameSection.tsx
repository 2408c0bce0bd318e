import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { boxShadows, FontNames, NeutralColors, PrimaryColors, semantic } from '@/ui/theme/tokens';
import '../texts/profileTexts';

interface CreateGameSectionProps {
  /** The player whose profile shows. */
  name: string;
  onCreateGamePress: () => void;
}

/** Begins a game with a player. */
export const CreateGameSection = observer(function CreateGameSection({
  name,
  onCreateGamePress,
}: CreateGameSectionProps) {
  return (
    <CapsuleButton
      title={sprintf(loc('lrm3_create_game_games_list_collection_view_cell_create_button'), name)}
      borderRadius={kHeight / 2}
      onPress={onCreateGamePress}
      innerContentWrapper={(title, isPressed) => (
        <>
          <Image source={isPressed ? Images.icon_start_game_pressed : Images.icon_start_game} style={styles.icon} />
          {title}
        </>
      )}
      onHighlightTitleStyle={styles.pressedTitle}
      titleStyle={styles.title}
      style={styles.button}
    />
  );
});

const kHeight = 48;

const styles = StyleSheet.create({
  button: {
    position: 'relative',
    height: kHeight,
    paddingHorizontal: 20,
    borderWidth: 0,
    backgroundColor: PrimaryColors.denim,
    boxShadow: boxShadows.button,
  },
  title: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 20, lineHeight: 24, color: NeutralColors.white },
  pressedTitle: { color: semantic.actOnDark },
  icon: { width: 22, height: 22, marginRight: 9 },
});
