/*
 * Shows inline notifications in two ways from one table of options. A button builds the options
 * for its name and hands them to the notification store, which takes care of showing them. Further
 * down the page draws the content of the same options directly, so texts and decorations can be
 * compared side by side without waiting for one to appear. An entry added to the table turns up in
 * both places.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DialogTheme } from '@/ui/dialog/standard/DialogTheme';
import { buildProgressInlineNotification } from '@/ui/notices/buildProgressInlineNotification';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import type { InlineNotificationOptions } from '@/ui/notices/InlineNotificationOptions';
import { Avatar } from '@/ui/players/Avatar';
import { AccentColors, AvatarSize } from '@/ui/theme/tokens';
import { Openers } from './frame/Openers';
import { samplePlayers } from './frame/samplePlayers';
import { say } from './frame/say';
import { States } from './frame/States';

/**
 * A function, not an element, because `renderLeftDecoration` expects something to call; two of the
 * notices share it.
 */
const suki = () => <Avatar user={samplePlayers[6]} size={AvatarSize.Small} includePresence={false} />;

/**
 * Entries are functions, so options are built anew for each use and `say` chooses the text then,
 * not when the module loads.
 */
const notices: Record<string, () => InlineNotificationOptions> = {
  message: () => ({
    kind: 'answer',
    uniqueIdentifier: 'message',
    renderContent: () => (
      <DefaultInlineNotification
        message={say('<b>Suki</b> has joined your club', '<b>Suki</b> ist deinem Club beigetreten')}
        renderLeftDecoration={suki}
      />
    ),
    showClose: true,
  }),
  // Goes through the builder instead of writing `renderContent` by hand. The bar starts at 12 of
  // 50, or 24 percent, and moves to 43, or 86 percent, which leaves the seven that the message
  // speaks of.
  progress: () =>
    buildProgressInlineNotification({
      inlineNotifOptions: { kind: 'answer', uniqueIdentifier: 'progress', autoDismissTime: 4000, onPress: () => {} },
      notifProps: {
        title: say('Flash event', 'Blitz-Event'),
        message: say('Seven letters to go', 'Noch sieben Buchstaben'),
        renderLeftDecoration: () => <Image source={Images.icon_super_charge} style={styles.icon} />,
      },
      progressBarProps: { progress: 12, animateToValue: 43, goal: 50 },
    }),
  'call to action': () => ({
    kind: 'answer',
    uniqueIdentifier: 'call to action',
    renderContent: () => (
      <DefaultInlineNotification
        title="Suki"
        message={say('passed you on this week’s points leaderboard!', 'hat dich diese Woche überholt!')}
        renderLeftDecoration={suki}
      />
    ),
    callToAction: say('View', 'Ansehen'),
    onPress: () => {},
    showClose: true,
  }),
  'light theme': () => ({
    kind: 'answer',
    uniqueIdentifier: 'light theme',
    backgroundColor: AccentColors.chartreuse,
    theme: DialogTheme.Light,
    // The dark text styles are set here because this notice has a light background of its own.
    renderContent: () => (
      <DefaultInlineNotification
        title={say('Goal reached', 'Ziel erreicht')}
        titleStyle={styles.dark}
        message={say('Three words with a Q', 'Drei Wörter mit einem Q')}
        messageStyle={styles.dark}
      />
    ),
    showClose: true,
  }),
};

/** Each shows at the top of the screen, one after another. */
export default function Notices() {
  // The names offered by the openers are the keys of `notices`, so the lookup in `onOpen` finds an
  // entry for each of them.
  const inlineNotificationUIStore = DependencyContainer.get(ScreenStoreTypes.InlineNotification);
  // In the second section the background comes from the options. Where an entry sets none, as
  // `message` does, the style is undefined and the navy of the section shows through.
  return (
    <>
      <States title="Notices">
        <Openers
          names={Object.keys(notices)}
          onOpen={name => inlineNotificationUIStore.showInlineNotification(notices[name]!())}
        />
      </States>
      <States title="Their content" background={AccentColors.navy}>
        {Object.entries(notices).map(([name, notice]) => (
          <View key={name} style={[styles.content, { backgroundColor: notice().backgroundColor }]}>
            {notice().renderContent()}
          </View>
        ))}
      </States>
    </>
  );
}

const styles = StyleSheet.create({
  icon: { width: 44, height: 44 },
  content: { width: '100%' },
  dark: { color: '#2C2146' },
});
