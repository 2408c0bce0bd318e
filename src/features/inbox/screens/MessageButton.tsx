/*
 * Draws the button of one inbox message and carries out its tap. `labelOf` reads the message's
 * record and gives the label, for a price also the spoken words; with an empty label nothing is
 * drawn. A tap goes through `press`, which reports the click to analytics and then hands the
 * message to the inbox screen store.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { spokenPrice } from '@/features/economy';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { InboxTaxonomy } from '../InboxTaxonomy';
import type { InboxMessageModel } from '../models/InboxMessageModel';
import { TabbedInboxScreenTab } from '../models/inboxNames';

/** What stands on the button, and what is said of it where that is not enough. */
function labelOf({ ctaText, title, record }: InboxMessageModel): readonly [label: ReactNode, spoken?: string] {
  // The order decides where a record has several: a sale goes before a reward, a reward before a
  // link.
  const { ctaDeeplink, ctaIap, ctaReward } = record;
  if (ctaIap) {
    const sold = DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(ctaIap);
    // An unknown package gives no label, and so no button, even where the message has its own
    // text. With a known one that text wins over the price.
    if (!sold || ctaText) return [sold && ctaText];
    const { coin_cost: price } = sold;
    return price ? [<PriceLabel key="price" isSmall price={price} />, spokenPrice(title, price)] : [null];
  }
  if (ctaReward) return [ctaText || loc('inbox_cta_claim')];
  return [ctaDeeplink ? ctaText || loc('inbox_cta_view') : null];
}

function press(message: InboxMessageModel): void {
  const store = DependencyContainer.get(ScreenStoreTypes.Inbox);
  const { convMsgId, id } = message;
  // Taken before `handleCTA` runs, as the place is counted in the list as it stands now: the first
  // message gives `0-1`, one that has left the list `0-0`.
  const position = store.getMessagesSectionTaxonomy(message);
  InboxTaxonomy.trackMessageClicked(TabbedInboxScreenTab.Messages, id, convMsgId, position);
  void store.handleCTA(message);
}

/** Claims, sells or leads on. Messages that only tell something have none. */
export const MessageButton = observer(function MessageButton({ message }: { readonly message: InboxMessageModel }) {
  const [label, spoken] = labelOf(message);
  if (!label) return null;
  const { ctaIap, ctaReward } = message.record;
  return (
    <StandardPrimaryButton
      buttonSize="small"
      buttonType={ctaReward && !ctaIap ? 'Primary' : 'Secondary'}
      disableUpperCasing
      accessibilityLabel={spoken}
      onPress={() => press(message)}
      textStyle={styles.label}
      style={styles.button}
    >
      {label}
    </StandardPrimaryButton>
  );
});

const styles = StyleSheet.create({
  button: { flexShrink: 0 },
  label: { minWidth: 56 },
});
