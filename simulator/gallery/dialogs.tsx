/*
 * Builds a gallery page where sample dialogs are opened through the dialog store. `dialogs` maps a
 * name to a render function, the page turns its keys into buttons, and a button press as well as
 * the `open` query parameter lead to `show`. `show` hands the function to the store and writes the
 * status changes of the returned controller into the module-level `history`, which `History`
 * prints. As module state, the history survives a remount of the page and goes on growing.
 */
import { observable, reaction, runInAction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ComponentType, type ReactNode, useContext } from 'react';
import { FlatList, Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import {
  type DialogAnimationProps,
  DialogHorizontalSlideAnimation,
  DialogScalingAnimation,
  DialogSlideFromBottomAnimation,
  DialogSlideFromTopAnimation,
} from '@/ui/dialog/animations/dialogAnimations';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { ErrorDialogDetailScreen } from '@/ui/dialog/error/ErrorDialogDetailScreen';
import { ButtonType } from '@/ui/dialog/standard/DialogButtonSection';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { DialogTapToClose } from '@/ui/dialog/standard/DialogTapToClose';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { StandardDialogWithBackgroundImage } from '@/ui/dialog/standard/StandardDialogWithBackgroundImage';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { DialogContext } from '@/ui/dialog/stack/DialogContext';
import type { IDialogUIStore } from '@/ui/dialog/stack/DialogUIStore';
import { SurfacingStatus } from '@/ui/dialog/stack/ContentSurfacingController';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { DialogPrimaryButton } from '@/ui/dialog/standard/dialogButtons';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, Fonts, NeutralColors } from '@/ui/theme/tokens';
import { Openers } from './frame/Openers';
import { samplePlayers } from './frame/samplePlayers';
import { State, States } from './frame/States';

/**
 * One element shared by several entries below, so that the same picture can be compared on
 * different kinds of dialog.
 */
const art = <Image source={Images.image_dialog_rematch} style={{ width: 217, height: 130 }} />;
/**
 * Has no `secondaryButtonType`, so an entry that spreads it gets the dialog's default unless it
 * adds a type itself.
 */
const streak = {
  bannerText: 'Weekly best',
  title: 'Save your streak?',
  message: 'Two hours left to keep the fire going.',
  buttonText: 'Play now',
  secondaryButtonText: 'Remind me later',
};
const rematch = {
  title: 'Greta wants a rematch!',
  message: 'You beat her by 12 points. She says it was luck.',
  buttonText: 'Play again',
  secondaryButtonText: 'Not today',
  secondaryButtonType: ButtonType.Stroke,
};
/**
 * Longer in every field than the two English samples above, so that title, message and buttons run
 * short of room.
 */
const long = {
  title: 'Benachrichtigungseinstellungen zurücksetzen?',
  message:
    'Dann erfährst du nicht mehr sofort, wenn Greta, Leo oder Amina gezogen haben, und deine Serie könnte enden, ohne dass du es merkst.',
  buttonText: 'Benachrichtigungen trotzdem ausschalten',
  secondaryButtonText: 'Lieber doch nicht',
};

const settings = {
  title: 'Wen möchtest du an euer Spiel erinnern?',
  message: 'Wer seit gestern nicht gezogen hat, bekommt eine Benachrichtigung.',
  buttonText: 'Ausgewählte erinnern',
  secondaryButtonText: 'Vielleicht später',
};
/**
 * The remainder wraps `place` round the sample players, so a list may be longer than they are
 * many: with ten players, place 10 shows the first again, labelled "Spiel 11". The list of players
 * must not be empty, as the remainder would then be NaN and the user undefined.
 */
const Row = ({ place }: { place: number }) => (
  <View style={styles.row}>
    <Avatar user={samplePlayers[place % samplePlayers.length]!} size={AvatarSize.XSmall} />
    <Text style={Fonts.label2}>Spiel {place + 1}</Text>
  </View>
);
/**
 * The position can serve as key because the rows are neither reordered nor removed.
 */
const Rows = () => Array.from({ length: 12 }, (_, place) => <Row key={place} place={place} />);

/**
 * The keys become dialog names when they are spread into `dialogs`. A key that is also used there
 * would replace the earlier entry.
 */
const slides = {
  'from above': DialogSlideFromTopAnimation,
  'from below': DialogSlideFromBottomAnimation,
  'from the right': DialogHorizontalSlideAnimation,
  'grows only': DialogScalingAnimation,
};

/** Content that draws its own card, and closes wherever it is touched. */
const Sliding = ({ Animation }: { Animation: ComponentType<DialogAnimationProps> }) => (
  <DialogTapToClose>
    <DialogBackButtonHandler />
    <Animation style={styles.sliding}>
      <Text style={Fonts.label4}>Your turn</Text>
    </Animation>
  </DialogTapToClose>
);

/** Opens the next one on top of itself. */
const Stacked = ({ height }: { height: number }) => {
  // The next dialog has to go through the same store as this one to land on the same stack.
  const dialogStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  // Read from the context around this dialog, so that the titles tell the layers of the stack
  // apart.
  const { index } = useContext(DialogContext);
  // A press opens a dialog with 50 less in the middle and is told to keep this one open. From 200
  // the heights go 150, 100, 50, 0; `Math.max` then holds them at 0, as a negative height makes no
  // sense.
  return (
    <StandardDialog
      title={`Dialog ${index}`}
      middleContent={<View style={{ height }} />}
      buttonText="One more"
      buttonProps={{ keepOpenOnPress: true }}
      onPress={() => dialogStore.show(() => <Stacked height={Math.max(0, height - 50)} />)}
    />
  );
};

/**
 * The values are functions, not elements, so a dialog is created when it is shown and not when the
 * module loads. The order of the keys is the order of the buttons.
 */
const dialogs: Record<string, () => ReactNode> = {
  error: () => <ErrorDialog debugMessage="Error leaving current guild" />,
  'error details': () => (
    <ErrorDialogDetailScreen
      title="Oops!"
      errorObjectString="TypeError: no arms"
      response={{ club: 7, token: 'secret' }}
    />
  ),
  light: () => <StandardDialog {...streak} secondaryButtonType={ButtonType.Stroke} />,
  // `bannerText` must come after the spread: the later prop wins, and so the banner from `streak`
  // is taken away.
  link: () => <StandardDialog {...streak} bannerText={undefined} />,
  art: () => <StandardDialog {...rematch} topOverflowContent={art} />,
  header: () => <StandardDialogWithHeader {...rematch} topOverflowContent={art} />,
  'header without art': () => <StandardDialogWithHeader {...streak} subtitle="Day 12" subtext="Tap a tile to begin" />,
  'header picture': () => <StandardDialogWithHeader {...rematch} headerImage={Images.bg_login_lrm2} />,
  // The gradient ends at x 1, y 1, the bottom right corner, so it does not run straight down.
  gradient: () => (
    <StandardDialogWithBackgroundImage
      {...streak}
      secondaryButtonType={ButtonType.Stroke}
      backgroundGradientProps={{ colors: ['#1D70C1', '#5243A8'], end: { x: 1, y: 1 } }}
    />
  ),
  picture: () => (
    <StandardDialogWithBackgroundImage {...rematch} topOverflowContent={art} backgroundImage={Images.bg_login_lrm3} />
  ),
  'picture that never comes': () => (
    <StandardDialogWithBackgroundImage {...rematch} backgroundImage={{ uri: '/simulator/never' }} />
  ),
  // The next entries try the same long texts with less and less room: alone, under a header, and
  // with the message repeated six times. The space added before `repeat` keeps the copies apart.
  long: () => <StandardDialog {...long} />,
  'long header': () => <StandardDialogWithHeader {...long} topOverflowContent={art} />,
  'very long': () => <StandardDialog {...long} topOverflowContent={art} message={`${long.message} `.repeat(6)} />,
  // `Rows` puts its twelve rows into the dialog as plain views, whereas "long list" hands over a
  // `FlatList` of 500, which mounts rows in batches and scrolls by itself. The two put different
  // demands on the dialog's layout.
  rows: () => <StandardDialog {...settings} middleContent={<Rows />} />,
  'rows under a header': () => (
    <StandardDialogWithHeader {...settings} topOverflowContent={art} middleContent={<Rows />} forceFlow />
  ),
  'long list': () => (
    <StandardDialog
      {...settings}
      middleContent={
        <FlatList data={Array.from({ length: 500 }, (_, i) => i)} renderItem={({ item }) => <Row place={item} />} />
      }
    />
  ),
  // The title stands after the spread to replace the one from `streak`.
  disabled: () => (
    <StandardDialog
      {...streak}
      title="Nothing to save"
      buttonProps={{ disabled: true }}
      secondaryButtonProps={{ disabled: true }}
    />
  ),
  'with a price': () => (
    <StandardDialog
      title="Swap your tiles?"
      middleContent={<Image source={Images.icon_super_charge} style={styles.middleImage} />}
      buttonText={
        <>
          Swap for <Image source={Images.icon_coin_small} style={styles.coin} /> 50
        </>
      }
      buttonProps={{ style: { backgroundColor: '#2C8440' } }}
      borderColor="#FFC23C"
    />
  ),
  'title only': () => <StandardDialog title="A" />,
  'must answer': () => (
    <StandardDialog title="Are you 13 or older?" buttonText="Yes" secondaryButtonText="No" forceFlow />
  ),
  // Starts the chain of heights at 200. The spread after it adds an entry for each of `slides`,
  // whose closure keeps its own `Animation`.
  stack: () => <Stacked height={200} />,
  ...Object.fromEntries(
    Object.entries(slides).map(([name, Animation]) => [name, () => <Sliding Animation={Animation} />]),
  ),
};

/** The statuses of all dialogs since the page opened. */
const history = observable.array<string>();

const show = (dialogStore: IDialogUIStore, name: string) => {
  // `name` must be a key of `dialogs`, wherever it comes from: the `!` only satisfies the type
  // checker.
  const controller = dialogStore.show(dialogs[name]!);
  // Indexing the enum with its value gives the member's name, so the history reads as words.
  // `fireImmediately` records the status the controller has already; without it only later changes
  // would appear.
  reaction(
    () => SurfacingStatus[controller.status],
    status => runInAction(() => history.push(status)),
    { fireImmediately: true },
  );
};

/**
 * Joining inside the observer makes it read the whole array, so each push draws the line anew.
 * Statuses of several open dialogs mix in the order in which they happen, without the dialog's
 * name.
 */
const History = observer(() => <Text testID="history">{history.join(' → ')}</Text>);

/** Each opens through the dialog store; `&open=header` opens one at once. */
export default function Dialogs() {
  const dialogStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  // Opening changes the store, so it waits for the mount instead of happening during a render,
  // which may run repeatedly. Without the parameter `get` returns null and nothing opens.
  useMountEffect(() => {
    const name = new URLSearchParams(location.search).get('open');
    if (name) show(dialogStore, name);
  });
  return (
    <>
      <States title="Dialogs">
        <Openers names={Object.keys(dialogs)} onOpen={name => show(dialogStore, name)} />
      </States>
      <States title="History">
        <History />
      </States>
      <States title="Buttons">
        <State name="primary" style={styles.button}>
          <DialogPrimaryButton text={loc('dialog_ok')} />
        </State>
      </States>
    </>
  );
}

/**
 * The automatic margin takes up the free space around the sliding card and so centres it. The coin
 * is moved down by 4 because an inline image stands on the baseline of the text.
 */
const styles = StyleSheet.create({
  sliding: { margin: 'auto', padding: 40, borderRadius: 16, backgroundColor: NeutralColors.white },
  button: { width: 300 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 25, paddingVertical: 6 },
  middleImage: { width: 96, height: 96, alignSelf: 'center' },
  coin: { width: 22, height: 23, transform: [{ translateY: 4 }] },
});
