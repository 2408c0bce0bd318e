import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { MysteryBoxRewardsConclusionPage } from '../summary/MysteryBoxRewardsConclusionPage';
import { showClaimFailure } from './ClaimFailedDialog';
import { BoxFlow, type BoxFlowRequest, BoxPage } from './BoxFlow';
import { MysteryBoxAnimation } from './MysteryBoxAnimation';
import { MysteryBoxSkipButtons } from './MysteryBoxSkipButtons';
import { MysteryBoxRewardsDooberPage } from './pages/MysteryBoxRewardsDooberPage';
import { MysteryBoxRewardsGrid } from './pages/MysteryBoxRewardsGrid';
import { RewardsTitle } from './pages/RewardsTitle';
import { RewardsOverlay } from './RewardsOverlay';

export interface MysteryBoxRewardsDialogProps extends BoxFlowRequest {
  /** The caller shows its own after a failed claim. */
  shouldHideErrorDialog?: boolean | undefined;
  /** Tile sets that the rewards have completed are celebrated another time. */
  suppressTileUnlockedDialog?: boolean | undefined;
  renderBrand?: (() => ReactNode) | undefined;
  /** In place of closing the dialog. */
  onDismiss?: (() => unknown) | undefined;
}

/** Opens boxes, or shows rewards that are known already. Its result is what the player has been given. */
export const MysteryBoxRewardsDialog = observer((props: MysteryBoxRewardsDialogProps) => {
  const controller = useDialogController();
  const [flow] = useState(
    () =>
      new BoxFlow(props, hasFailed => {
        void controller?.dismiss();
        if (hasFailed && !props.shouldHideErrorDialog) showClaimFailure();
      }),
  );
  useMountEffect(() => {
    void flow.start();
    return () => flow.end();
  });

  const finish = () => {
    flow.trackEnd();
    controller?.setResult(flow.rewards);
    if (props.onDismiss) props.onDismiss();
    else void controller?.dismiss();
    if (!props.suppressTileUnlockedDialog) {
      DependencyContainer.find(ScreenStoreTypes.CustomTiles)?.showQueuedCompletionDialogs();
    }
  };
  return (
    <RewardsOverlay onTap={() => flow.advance()}>
      <Page flow={flow} renderBrand={props.renderBrand} onFinish={finish} />
    </RewardsOverlay>
  );
});

interface PageProps extends Pick<MysteryBoxRewardsDialogProps, 'renderBrand'> {
  flow: BoxFlow;
  onFinish: () => unknown;
}

const Page = observer(({ flow, renderBrand, onFinish }: PageProps) => {
  const { page, rewards, currentSpecialReward } = flow;
  const renderFooter = () => (
    <MysteryBoxSkipButtons
      onNext={() => flow.advance()}
      onSkipAll={() => flow.skipAll()}
      shouldRenderSkipAll={flow.canSkip}
    />
  );
  if (page < BoxPage.Grid || !rewards) return <BoxStage flow={flow} renderBrand={renderBrand} />;
  if (page === BoxPage.Grid) {
    return (
      <View pointerEvents="box-none" style={styles.page}>
        <RewardsTitle title={flow.title} subtitle={flow.subtitle} renderBrand={renderBrand} isSkipping />
        <MysteryBoxRewardsGrid
          rewardsData={rewards}
          assetName={flow.boxes.length > 0 ? (flow.assetName ?? '') : undefined}
          onAnimationFinished={() => flow.advance(BoxPage.Grid)}
          noNormalRewardAction={() => flow.advance(BoxPage.Grid)}
          renderFooter={renderFooter}
        />
      </View>
    );
  }
  if (currentSpecialReward) {
    return (
      <MysteryBoxRewardsDooberPage
        key={page}
        reward={currentSpecialReward}
        onAnimationFinished={() => flow.advance(page)}
        renderFooter={renderFooter}
      />
    );
  }
  return <MysteryBoxRewardsConclusionPage mysteryBoxRewardData={rewards} onPress={onFinish} />;
});

/** The box, also while the claim is still out. */
const BoxStage = observer(({ flow, renderBrand }: Omit<PageProps, 'onFinish'>) => (
  <View pointerEvents="box-none" style={styles.page}>
    <RewardsTitle title={flow.title} subtitle={flow.subtitle} renderBrand={renderBrand} />
    <MysteryBoxAnimation
      assetName={flow.assetName}
      others={flow.isClaimingAll ? flow.otherAssetNames : []}
      onAnimationFinished={() => flow.advance(BoxPage.Box)}
    />
  </View>
));

const styles = StyleSheet.create({ page: { flex: 1 } });
