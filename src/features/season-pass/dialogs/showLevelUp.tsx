/*
 * Shows a standard dialog that congratulates on a level, with the path's own level cell enlarged
 * in its middle. The season's texts are imported only for their side effect, ahead of the `loc`
 * calls that use their keys.
 */
import { StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { SeasonPassLevelState } from '../models/SeasonPassLevelState';
import { SeasonPassLevelCell } from '../path/SeasonPassLevelCell';
import '../texts/seasonTexts';

/** @param level from 1. */
export const showLevelUp = (level: number) =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={sprintf(loc('season_pass_level_up_title'), level)}
      message={loc('season_pass_level_up_text')}
      buttonText={loc('season_pass_level_up_button')}
      middleContent={
        <SeasonPassLevelCell
          level={level}
          state={SeasonPassLevelState.Current}
          container={styles.gem}
          textStyle={styles.number}
        />
      }
    />
  ));

/**
 * Defined below its user, which works because `showLevelUp` reads it only when called, after the
 * module has run.
 */
const styles = StyleSheet.create({
  gem: { alignSelf: 'center', width: 112, height: 120, marginVertical: 12 },
  number: { fontSize: 52, lineHeight: 60 },
});
