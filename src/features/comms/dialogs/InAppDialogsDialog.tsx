/*
 * Shows one configured dialog and decides where its button and footer lead. On mount it counts the
 * view and marks the dialog as shown; the texts and the picture come from the config through three
 * containers. A press on the button is counted first, then the dialog closes, and only then is the
 * link followed. The footer goes its own way: links the app can handle close the dialog, while
 * others open outside and leave it standing.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { DeepLinkStore } from '@/shell/links/DeepLinkStore';
import { openExternalLink } from '@/shell/links/openExternalLink';
import { parseNormalLinkParameters } from '@/shell/links/parseNormalLinkParameters';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { InAppDialogConfig, InAppDialogHooks } from './InAppDialogConfig';
import { InAppDialogsDialogBottomContainer } from './InAppDialogsDialogBottomContainer';
import { InAppDialogsDialogTopContainer } from './InAppDialogsDialogTopContainer';
import { InAppDialogsGenericContainer } from './InAppDialogsGenericContainer';
import { InAppDialogsTaxonomy } from './InAppDialogsTaxonomy';
import { pictureOf } from './pictureOf';

export interface InAppDialogsDialogProps {
  readonly dialog: InAppDialogConfig;
  readonly additionalTaxonomyHooks?: InAppDialogHooks | undefined;
}

/** A card of the makers': a picture, texts on it and a button that leads on. */
export function InAppDialogsDialog({ dialog, additionalTaxonomyHooks: hooks }: InAppDialogsDialogProps) {
  const controller = useDialogController();
  const { cta_button_link: link, footer_text_link: footerLink, identifier } = dialog;
  const close = async () => controller?.dismiss();
  // Marked when it appears, not when it is closed, so a dialog that the player leaves by quitting
  // the app still counts as had.
  useMountEffect(() => {
    InAppDialogsTaxonomy.trackView(identifier);
    hooks?.onView?.();
    DependencyContainer.get(DomainStoreTypes.InAppDialogs).markDialogAsShown(identifier);
  });
  const pressButton = async () => {
    InAppDialogsTaxonomy.trackCtaClick(identifier);
    hooks?.onCTAPressed?.();
    // Asked before the closing, so the feature hears of a purchase even if the link is then not
    // followed.
    if (link && DeepLinkStore.isPurchaseFromParameters(parseNormalLinkParameters(link))) hooks?.onPurchase?.();
    // Must be taken before the wait: it remembers who is playing now, and the check after closing
    // drops the link if that has changed meanwhile.
    const isSamePlayer = samePlayer();
    await close();
    if (link && isSamePlayer()) follow(link, dialog.cta_web_view_title);
  };
  const pressFooter = async (address: string) => {
    const deepLinkStore = DependencyContainer.get(ScreenStoreTypes.DeepLink);
    // Closing is awaited first, so that the link's own page does not open under or beside this
    // dialog.
    if (deepLinkStore.canHandleLink(address)) {
      await close();
      await deepLinkStore.handleLink(address);
    } else if (!(await openExternalLink(address))) {
      const tag = 'InAppDialogsDialog.onFooterTextPress';
      DependencyContainer.get(ServiceTypes.Logging).error(tag, `Footer link not handled: ${address}`);
    }
  };
  return (
    <InAppDialogsGenericContainer
      source={{ uri: pictureOf(dialog) }}
      backgroundColor={dialog.background_color}
      onDismiss={hooks?.onDismiss}
    >
      <InAppDialogsDialogTopContainer {...dialog} />
      <InAppDialogsDialogBottomContainer
        {...dialog}
        onCtaButtonPress={() => void pressButton()}
        onFooterTextPress={footerLink ? () => void pressFooter(footerLink) : undefined}
      />
    </InAppDialogsGenericContainer>
  );
}

/**
 * A link that is not the app's own goes to a web page inside the app, unlike the footer's, which
 * goes to openExternalLink. The title matters only for that web page.
 */
function follow(link: string, title: string | undefined): void {
  const deepLinkStore = DependencyContainer.get(ScreenStoreTypes.DeepLink);
  if (deepLinkStore.canHandleLink(link)) void deepLinkStore.handleLink(link);
  else DependencyContainer.get(ScreenStoreTypes.InAppDialogs).navigateToWebView(link, title);
}
