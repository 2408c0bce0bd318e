import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { LetterTile } from '@/ui/controls/LetterTile';
import { MultiToggleSelector } from '@/ui/controls/MultiToggleSelector';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../texts/createGameTexts';
import { kDialogPadding } from './choiceStyles';
import { CreateGameDialogFlagList } from './CreateGameDialogFlagList';
import { CreateGameMultiToggleButtons } from './CreateGameMultiToggleButtons';
import { type CreateGameDialogProps, useGameChoice } from './useGameChoice';

export type { CreateGameDialogProps, GameChoice } from './useGameChoice';

/** Asks for a new game's language, and whether it is a fast one. The caller makes the game. */
export const CreateGameDialog = observer(function CreateGameDialog(props: CreateGameDialogProps) {
  const { opponent, title, subtitle } = props;
  const choice = useGameChoice(props);
  const invitation = opponent && sprintf(loc('friends_list_view_create_message'), opponent.displayName);
  const texts = choice.shouldShowNewDialog
    ? {
        subtitle: loc('lrm3_social_create_game_dialog_header_text'),
        title: opponent?.shortenedDisplayName,
        message: opponent?.name === opponent?.shortenedDisplayName ? undefined : opponent?.name,
        buttonText: loc('lrm3_social_create_game_dialog_play_now'),
      }
    : {
        title: title || loc('create_create_game'),
        message: subtitle ?? invitation,
        buttonText: loc('creategame_play_now'),
      };
  return (
    <StandardDialogWithHeader
      {...texts}
      titleTopMargin={24}
      headerContent={<Pairing opponent={opponent} opponentPicture={props.opponentPicture} />}
      middleContentStyle={styles.middle}
      middleContent={
        <>
          {choice.isFastPlaySupported && (
            <MultiToggleSelector
              options={[
                {
                  title: loc('create_game_dialog_type_classic'),
                  subtitle: loc('create_game_dialog_type_classic_hint'),
                  onPress: () => choice.setGameMode(GameType.Classic),
                },
                {
                  title: loc('create_game_dialog_type_fast'),
                  subtitle: loc('create_game_dialog_type_fast_hint'),
                  onPress: () => choice.setGameMode(GameType.FastPlay),
                },
              ]}
              RenderButton={CreateGameMultiToggleButtons}
              style={styles.kinds}
            />
          )}
          {choice.hasFlags && (
            <CreateGameDialogFlagList
              key={choice.selectedGameMode}
              locales={choice.locales}
              enabledLocales={choice.locales}
              userDefaultLanguage={choice.contextualSelectedLanguage}
              onSelectedLanguageUpdated={choice.setLanguage}
            />
          )}
        </>
      }
      onPress={choice.play}
      onClosePress={choice.cancel}
    />
  );
});

/** The player and their opponent: a face, or a covered tile while the opponent is unknown. */
const Pairing = observer(function Pairing({
  opponent,
  opponentPicture = <LetterTile letter="?" side={64} />,
}: Pick<CreateGameDialogProps, 'opponent' | 'opponentPicture'>) {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  return (
    <View style={styles.pairing}>
      <Avatar user={loggedInUser} size={AvatarSize.Large} />
      <Text style={styles.versus}>{loc('create_game_dialog_versus')}</Text>
      {opponent ? <Avatar user={opponent} size={AvatarSize.Large} /> : opponentPicture}
    </View>
  );
});

const styles = StyleSheet.create({
  pairing: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 20, marginBottom: 15 },
  versus: { fontFamily: FontNames.museo700, fontSize: 22, color: NeutralColors.white },
  // The frame of what is selected needs its room, too.
  middle: { paddingHorizontal: kDialogPadding, paddingVertical: 3, marginBottom: 19 },
  kinds: { height: 'auto', gap: 10, marginBottom: 16, backgroundColor: 'transparent', shadowOpacity: 0, elevation: 0 },
});
