/*
 * Opens the dialogs around the search for a game and its failures. `announce` and `showLoading`
 * hand back what the store's `show` returns, while the others give a promise to wait for.
 */
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { LoadingPageDialog } from '@/ui/loading/LoadingPageDialog';
import '@/ui/texts/uiTexts';
import { WordRivalsStartOfGame } from '../start/WordRivalsStartOfGame';
import '../texts/rivalsTexts';

/**
 * Looked up at each call and not while the module loads, so the store need only be bound by the
 * time a dialog is shown.
 */
const dialogUIStore = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

/** The dialog stays until its caller closes it. */
export const announce = (onBack: () => unknown) =>
  dialogUIStore().show(() => <WordRivalsStartOfGame onBack={onBack} />);

/**
 * Has no button or callback of its own here, so the caller must keep the result to close it.
 */
export const showLoading = () => dialogUIStore().show(() => <LoadingPageDialog />);

// The dialogs below settle when the player has closed them.

export const tellThatNobodyCame = (): Promise<void> =>
  dialogUIStore().show(() => (
    <StandardDialog
      topOverflowContent={<Image source={Images.image_nobody} resizeMode="contain" style={styles.otto} />}
      topOverflowContentHeight={kOtto.height}
      title={loc('word_rivals_nobody_title')}
      message={loc('word_rivals_nobody_message')}
      buttonText={loc('dialog_ok')}
    />
  )).whenDismissed;

export const tellThatGameIsOver = (): Promise<void> =>
  dialogUIStore().show(() => (
    <StandardDialog
      title={loc('word_rivals_gone_title')}
      message={loc('word_rivals_gone_message')}
      buttonText={loc('dialog_ok')}
    />
  )).whenDismissed;

/**
 * Takes whatever was caught, of any type, and passes it on unchanged. The player reads the same
 * text for every error.
 */
export const tellFailure = (errorObject: unknown): Promise<void> =>
  showErrorDialog({
    loggingTag: 'WordRivalsUIStore',
    title: loc('word_rivals_failure_title'),
    message: loc('word_rivals_failure_message'),
    errorObject,
  });

/**
 * The height also goes to the dialog as `topOverflowContentHeight`, so image and reserved space
 * change together. Must stand above `styles`, which reads it at load.
 */
const kOtto = { width: 160, height: 140 };

const styles = StyleSheet.create({ otto: kOtto });
