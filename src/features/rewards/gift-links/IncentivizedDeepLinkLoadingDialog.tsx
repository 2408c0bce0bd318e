import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { DeepLinkProps } from '@/shell/links/DeepLinkInfo';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { LoadingPageDialog } from '@/ui/loading/LoadingPageDialog';
import { claimGift } from './claimGift';
import { readGiftLink } from './GiftLink';
import { GrantFailureReason, type GrantResult, kIncentivizedDeepLinkGrantEvent } from './GrantResult';
import { IncentivizedDeepLinkTaxonomy } from './IncentivizedDeepLinkTaxonomy';
import { showGift, showSampleGift } from './showGift';
import { showGiftFailure } from './showGiftFailure';

interface IncentivizedDeepLinkLoadingDialogProps {
  deepLinkProps?: DeepLinkProps | undefined;
  /** Nothing is given: a sample shows. */
  debug?: boolean;
}

/** On a slow line the player goes on meanwhile: the gift shows when it comes. */
const kPatience = 10 * kSecondInMillis;

/** Gifts that are before the player at present, or on their way: a link that was tapped twice is one wish. */
const underWay = new Set<string>();

/** Gets the gift that a link names, and shows it or why it did not come. */
const IncentivizedDeepLinkLoadingDialog = observer((props: IncentivizedDeepLinkLoadingDialogProps) => {
  const { deepLinkProps, debug = false } = props;
  const controller = useDialogController();
  const [link] = useState(() => readGiftLink(deepLinkProps?.deepLinkInfo.info ?? {}));
  const { campaign, grantId, inboxMessageId } = link;

  /** Passes the outcome to the dialog, unless that has closed. */
  async function claim() {
    const isSamePlayer = samePlayer();
    IncentivizedDeepLinkTaxonomy.trackIncentivizedDeepLinkAction(link);
    const result = await claimGift(link);
    result.setInboxMessageId(inboxMessageId);
    if (!isSamePlayer()) return undefined;
    DependencyContainer.get(ServiceTypes.EventEmitter).emit(kIncentivizedDeepLinkGrantEvent, result);
    return show(result);
  }

  async function show({ packageId, error, packageResponse }: GrantResult) {
    try {
      if (packageId !== null) return await showGift(packageId, packageResponse, campaign);
    } catch (failure) {
      const message = `Error when granting an incentivized deeplink: ${String(failure)}`;
      DependencyContainer.get(ServiceTypes.Logging).error('IncentivizedDeepLinkLoadingDialog', message);
    }
    const reason = error?.reason ?? GrantFailureReason.Unknown;
    IncentivizedDeepLinkTaxonomy.trackIncentivizedDeepLinkClaimFailed(reason, campaign);
    return showGiftFailure(reason);
  }

  async function run(): Promise<void> {
    if (underWay.has(grantId)) return void controller?.dismiss();
    underWay.add(grantId);
    try {
      const outcome = debug ? showSampleGift() : await claim();
      void controller?.dismiss();
      await outcome?.whenDismissed;
    } finally {
      underWay.delete(grantId);
    }
  }

  useMountEffect(() => {
    void run();
    const timer = setTimeout(() => void controller?.dismiss(), kPatience);
    return () => clearTimeout(timer);
  });
  return <LoadingPageDialog text={loc('incentivized_deeplink_dialog_loading_message')} />;
});
export default IncentivizedDeepLinkLoadingDialog;
