import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingView } from '@/ui/layout/FittingView';
import { MysteryBoxRewardsConclusionPage } from '../summary/MysteryBoxRewardsConclusionPage';
import { showClaimFailure } from './ClaimFailedDialog';
import { BoxFlow, type BoxFlowRequest, BoxPage } from './BoxFlow';
import { kLowWindow, MysteryBoxAnimation } from './MysteryBoxAnimation';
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
  /** Over the last page, in place of what it says by itself. */
  summaryTitle?: string | undefined;
  /** On the last page. */
  buttonText?: string | undefined;
  /** The last page lists all that was given. */
  onSeenReward?: (() => unknown) | undefined;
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
  const isListed = flow.page > BoxPage.Grid && flow.rewards !== undefined && !flow.currentSpecialReward;
  const reportSeen = useEffectEvent(() => {
    if (isListed) props.onSeenReward?.();
  });
  useEffect(() => reportSeen(), [isListed]);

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
      <Page {...props} flow={flow} onFinish={finish} />
    </RewardsOverlay>
  );
});

interface PageProps extends Pick<MysteryBoxRewardsDialogProps, 'buttonText' | 'renderBrand' | 'summaryTitle'> {
  flow: BoxFlow;
  onFinish: () => unknown;
}

const Page = observer(({ buttonText, flow, renderBrand, summaryTitle, onFinish }: PageProps) => {
  const { page, rewards, currentSpecialReward } = flow;
  if (page <= BoxPage.Grid || !rewards) return <Opening flow={flow} renderBrand={renderBrand} />;
  if (currentSpecialReward) {
    return (
      <MysteryBoxRewardsDooberPage
        key={page}
        reward={currentSpecialReward}
        onAnimationFinished={() => flow.advance(page)}
        renderFooter={() => <Footer flow={flow} />}
      />
    );
  }
  const title = summaryTitle ?? (flow.hasBox ? undefined : loc('mystery_box_congrats'));
  return (
    <MysteryBoxRewardsConclusionPage
      title={title}
      mysteryBoxRewardData={rewards}
      buttonText={buttonText}
      onPress={onFinish}
    />
  );
});

/** The box lands, waits for the claim and opens: one picture in one place, which is never gone in between. */
const Opening = observer(({ flow, renderBrand }: Pick<PageProps, 'flow' | 'renderBrand'>) => {
  const isLow = useWindowDimensions().height < kLowWindow;
  const rewards = flow.page === BoxPage.Grid ? flow.rewards : undefined;
  // A feature's art takes the room of the rewards, and has been seen by then.
  const isTitleOver = isLow && rewards !== undefined && renderBrand !== undefined;
  return (
    <View pointerEvents="box-none" style={styles.page}>
      {!isTitleOver && (
        <RewardsTitle title={flow.title} subtitle={flow.subtitle} renderBrand={renderBrand} isSkipping={!flow.hasBox} />
      )}
      <FittingView style={styles.rewards}>
        {rewards && (
          <MysteryBoxRewardsGrid
            rewardsData={rewards}
            onAnimationFinished={() => flow.advance(BoxPage.Grid)}
            noNormalRewardAction={() => flow.advance(BoxPage.Grid)}
          />
        )}
      </FittingView>
      {flow.hasBox && (
        <MysteryBoxAnimation
          assetName={flow.assetName}
          isOpen={rewards !== undefined}
          others={flow.otherAssetNames}
          onAnimationFinished={() => flow.advance(BoxPage.Box)}
        />
      )}
      <View pointerEvents="box-none" style={styles.footer}>
        {rewards && <Footer flow={flow} />}
      </View>
    </View>
  );
});

const Footer = observer(({ flow }: Pick<PageProps, 'flow'>) => (
  <MysteryBoxSkipButtons
    onNext={() => flow.advance()}
    onSkipAll={() => flow.skipAll()}
    shouldRenderSkipAll={flow.canSkip}
  />
));

const styles = StyleSheet.create({
  page: { flex: 1 },
  rewards: { flex: 1, pointerEvents: 'none' },
  /** The buttons' room is there before them. */
  footer: { minHeight: 132 },
});
