import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { FilmLabel } from '@/ui/buttons/FilmLabel';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { DailyChallengeTaxonomy } from '../DailyChallengeTaxonomy';
import { DailyChallengeSurfacingContext } from '../dailyWords';

interface DailyChallengeWatchToEarnDialogProps {
  readonly surfacingContext: DailyChallengeSurfacingContext;
  readonly onPress: () => unknown;
}

/** Offers players without ads more boards for a film. */
export function DailyChallengeWatchToEarnDialog({ surfacingContext, onPress }: DailyChallengeWatchToEarnDialogProps) {
  const { boardsForFilm } = DependencyContainer.get(DomainStoreTypes.DailyChallenge);
  const track = (kingdom: string) => {
    if (surfacingContext === DailyChallengeSurfacingContext.Gameboard) {
      DailyChallengeTaxonomy.trackWatchToEarnInteraction(kingdom);
    }
  };
  useMountEffect(() => {
    DependencyContainer.get(ScreenStoreTypes.WatchToEarn).reportSurfaced('DailyChallenge');
    track(Taxonomy.viewed);
  });
  const watch = () => {
    track(Taxonomy.clicked);
    onPress();
  };
  return (
    <StandardDialog
      topOverflowContent={<Image source={Images.icon_daily_word_play} resizeMode="contain" style={styles.boards} />}
      title={loc('daily_challenge_film_title')}
      message={sprintf(loc('daily_challenge_film_message', { count: boardsForFilm }), boardsForFilm)}
      buttonText={<FilmLabel text={loc('daily_challenge_film_watch')} />}
      onPress={watch}
      onClosePress={() => track(Taxonomy.dismissed)}
    />
  );
}

const styles = StyleSheet.create({ boards: { width: 130, height: 120 } });
