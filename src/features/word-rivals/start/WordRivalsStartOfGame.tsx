import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { LocaleCode } from '@/core/text/LocaleCode';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import type { UserModel } from '@/features/players';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { DialogTheme, DialogThemeContext, getDialogThemeContext } from '@/ui/dialog/standard/DialogTheme';
import { GameStartPlayerNameWaitingComponent } from '@/ui/overlay/start-of-game/GameStartPlayerNameWaitingComponent';
import {
  kStartOfGameAnimationOverrides,
  StartOfGameElement,
} from '@/ui/overlay/start-of-game/StartOfGameAnimationSequence';
import { StartOfGameFooter } from '@/ui/overlay/start-of-game/StartOfGameFooter';
import { StartOfGameHeader } from '@/ui/overlay/start-of-game/StartOfGameHeader';
import { StartOfGameOverlay } from '@/ui/overlay/start-of-game/StartOfGameOverlay';
import { StartOfGameVersusComponent } from '@/ui/overlay/start-of-game/StartOfGameVersusComponent';
import { WordRivalsStartOfGameStars } from '@/ui/overlay/start-of-game/WordRivalsStartOfGameStars';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { RivalsStartColors } from '../featureColours';
import '../texts/rivalsTexts';
import { RivalsGround } from './RivalsGround';

const { Footer, Intro, Subtitle, Title, Versus } = StartOfGameElement;
/** A rival may be there at once: all is to be read while the players land. In milliseconds. */
const animationOverrides = [
  ...kStartOfGameAnimationOverrides.filter(({ element }) => element === Intro || element === Versus),
  { element: Title, extraEntryDelay: -2000 },
  { element: Subtitle, extraEntryDelay: -450 },
  { element: Footer, extraEntryDelay: -500 },
];

/** Who plays against whom, and for how many stars. The rival appears as soon as there is one. */
export const WordRivalsStartOfGame = observer(({ onBack }: { onBack: () => unknown }) => {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  return (
    <StartOfGameOverlay
      animatedPlayers
      animationOverrides={animationOverrides}
      ground={<RivalsGround />}
      onBackButtonPressed={onBack}
      header={
        <StartOfGameHeader
          gradientTop={RivalsStartColors.ground[0]}
          gradientBottom={RivalsStartColors.ground[1]}
          topText={loc('word_rivals_title')}
          bottomText={loc('word_rivals_message')}
        />
      }
      versusLeft={<Player user={loggedInUser ?? undefined} style={styles.own} />}
      versus={<StartOfGameVersusComponent isBadge style={styles.badge} />}
      versusRight={<Rival />}
      footer={<Stars />}
    />
  );
});

const Player = ({ user, style }: { user: UserModel | undefined; style?: object }) => (
  <View style={[styles.player, style]}>
    <View style={styles.picture}>
      {user && (
        <ZoomInView>
          <Avatar user={user} size={AvatarSize.XLarge} includePresence={false} />
        </ZoomInView>
      )}
    </View>
    {user ? (
      <FittingText numberOfLines={1} style={styles.name}>
        {user.displayName}
      </FittingText>
    ) : (
      <GameStartPlayerNameWaitingComponent color={NeutralColors.white} />
    )}
    <FittingText numberOfLines={1} style={styles.level}>
      {user?.level ? sprintf(loc('word_rivals_level'), numberText(user.level)) : ''}
    </FittingText>
  </View>
);

const Rival = observer(() => {
  const { game } = DependencyContainer.get(DomainStoreTypes.WordRivals);
  return <Player user={game?.opponent} style={styles.rival} />;
});

const Stars = observer(() => {
  const { game } = DependencyContainer.get(DomainStoreTypes.WordRivals);
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const rival = game?.opponent?.displayName;
  return (
    <DialogThemeContext value={getDialogThemeContext(DialogTheme.Light)}>
      <WordRivalsStartOfGameStars subtitle={rival && sprintf(loc('word_rivals_score_more'), rival)}>
        <StartOfGameFooter
          gameTypeImage={Images.icon_fastplay}
          gameTypeName={loc('word_rivals_title')}
          locale={game?.language ?? loggedInUser?.defaultLocale ?? LocaleCode.EN}
          style={styles.kind}
        />
      </WordRivalsStartOfGameStars>
    </DialogThemeContext>
  );
});

/** How much lower the rival stands: the line between them slants. */
const kStep = 80;

const text = { width: '100%', textAlign: 'center', color: NeutralColors.white } as const;

const styles = StyleSheet.create({
  player: { alignItems: 'center', width: 160 },
  own: { marginBottom: kStep },
  rival: { marginTop: kStep },
  picture: { width: AvatarSize.XLarge, height: AvatarSize.XLarge, marginBottom: 18 },
  name: { ...text, fontFamily: FontNames.museo700, fontSize: 24 },
  level: { ...text, minHeight: 20, fontFamily: FontNames.museo300, fontSize: 15 },
  badge: {
    boxShadow: `0 0 0 4px ${NeutralColors.white}, 0 5px 0 4px ${RivalsStartColors.badgeBack}`,
  },
  kind: { marginTop: 12, marginBottom: 0, borderRadius: 14, backgroundColor: NeutralColors.downFeather },
});
