import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { carouselPages } from '@/features/games-list';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { SoloChallengeCarouselTooltip } from '../controls/SoloChallengeCarouselTooltip';
import { kindNames } from '../models/kindNames';
import type { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';
import '../texts/soloChallengeTexts';

const pageOf = (kind: SoloChallengeMultiType) =>
  carouselPages.all().find(({ isShown, section }) => section === kindNames[kind] && isShown());

/** The ladder's page of the carousel, for players who have never followed it. */
function SoloChallengeGameListFTUE({
  soloChallengeMultiType: kind,
}: {
  soloChallengeMultiType: SoloChallengeMultiType;
}) {
  const dialog = useDialogController();
  const Page = pageOf(kind)?.Cell;
  const follow = () => {
    SoloChallengeTaxonomy.trackCarouselFTUEClick();
    SoloChallengeTaxonomy.trackFTUELadderViewed();
    DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon).isFirstClimb = true;
    void dialog?.dismiss();
  };
  return (
    <StandardDialog
      title={loc('lrm3_solo_series')}
      middleContent={
        <View style={styles.content}>
          {Page && <Page section={kindNames[kind]} index={0} layout="FeatureCarousel" extraOnClickHandler={follow} />}
          <SoloChallengeCarouselTooltip style={styles.tooltip} />
        </View>
      }
    />
  );
}

/** Does nothing where home has no such page. Settles once it is closed. */
export async function showGameListFTUE({ soloChallengeStore }: SoloChallengeUIStore): Promise<void> {
  const { currentChallenge, multiSoloChallengeType: kind } = soloChallengeStore;
  if (!currentChallenge || !pageOf(kind)) return;
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  await navigationService.navigate({ routeName: NavigationRouteName.GameList });
  DependencyContainer.get(ScreenStoreTypes.GameList).setScrollTarget('FeatureCarousel');
  DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon).markFTUESeen();
  SoloChallengeTaxonomy.trackGameListFTUEView();
  await DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <SoloChallengeGameListFTUE soloChallengeMultiType={kind} />
  )).whenDismissed;
}

const styles = StyleSheet.create({
  content: { alignSelf: 'stretch', gap: 14, marginHorizontal: -12 },
  tooltip: { alignSelf: 'flex-end' },
});
