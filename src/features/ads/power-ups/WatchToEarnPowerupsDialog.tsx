import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { FilmLabel } from '@/ui/buttons/FilmLabel';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialogWithBackgroundImage } from '@/ui/dialog/standard/StandardDialogWithBackgroundImage';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { PrimaryColors, W2EPowerupsColors } from '@/ui/theme/tokens';
import { WatchToEarnPowerupsTaxonomy } from './WatchToEarnPowerupsTaxonomy';
import { kWatchToEarnPowerupsUIStore } from './WatchToEarnPowerupsUIStore';

const ground = {
  colors: [W2EPowerupsColors.purple, W2EPowerupsColors.blue],
  start: { x: 0, y: 0 },
  end: { x: 0, y: 1 },
};
const keepOpen = { keepOpenOnPress: true };

/** The board hears `granted` or `buy`, or nothing from players who want neither. */
export default function WatchToEarnPowerupsDialog() {
  const controller = useDialogController();
  const store = DependencyContainer.get(kWatchToEarnPowerupsUIStore);
  const films = DependencyContainer.get(ScreenStoreTypes.WatchToEarn);
  useMountEffect(() => {
    films.reportSurfaced('WatchToEarnPowerups');
    WatchToEarnPowerupsTaxonomy.trackWatchToEarnPowerupsTooltipShown(store.filmsToday);
  });
  const answer = (kingdom: string, choice: boolean) =>
    WatchToEarnPowerupsTaxonomy.trackWatchToEarnPowerupsTooltipPlayerResponse(kingdom, choice, store.filmsToday);
  const watch = async () => {
    // A second press would be refused, and close the dialog before the film has ended.
    if (films.isWatchToEarnInProgress) return;
    answer(WatchToEarnPowerupsTaxonomy.watch, true);
    await controller?.dismiss((await store.watch()) ? 'granted' : undefined);
  };
  const buy = () => {
    answer(Taxonomy.click, false);
    controller?.setResult('buy');
  };
  return (
    <StandardDialogWithBackgroundImage
      backgroundGradientProps={ground}
      topOverflowContent={<Image source={Images.pack_wf_small} resizeMode="contain" style={styles.finder} />}
      title={loc('w2e_powerups_title')}
      message={loc('w2e_powerups_message')}
      buttonText={<FilmLabel color={PrimaryColors.denim} text={loc('w2e_powerups_watch_button')} />}
      buttonProps={keepOpen}
      onPress={() => void watch()}
      secondaryButtonText={loc('w2e_powerups_buy_button')}
      onPressSecondary={buy}
      onClosePress={() => answer(Taxonomy.close, false)}
    />
  );
}

const styles = StyleSheet.create({ finder: { width: 130, height: 120 } });
