/*
 * Shows what the player has to spend on a ladder: an energy wallet with a tooltip if
 * `isSoloSeriesEnergyEnabled`, otherwise a token wallet that opens an explaining dialog when
 * pressed. The token count comes from the store passed in, while the weekly grant and the cap come
 * from the season pass's perks and fall back to 0 when no pass store is found. A route parameter
 * decides whether the count stands still or changes over from a lower one. The tooltip's text is
 * chosen by how the ticket count stands to its caps.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { EnergyFeatureTaxonomy, EnergyType, EnergyWallet } from '@/features/energy';
import { easings } from '@/ui/animation/easings';
import { FadeOutView } from '@/ui/animation/fadeViews';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { Wallet } from '@/ui/controls/Wallet';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { SoloChallengeTokensInfoDialog } from '../dialogs/tokenDialogs';
import '../mastery/texts/masteryTexts';
import { SoloChallengeFeatureTaxonomy } from '../SoloChallengeFeatureTaxonomy';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import type { SoloChallengeStore } from '../stores/SoloChallengeStore';
import './texts/ladderTexts';

/**
 * Wrapped once, at module level: wrapping inside a render would make a new component type each
 * time, and React would remount the wallet.
 */
const EnergyWalletWithTooltip = withTooltip(EnergyWallet);

interface LadderWalletProps {
  store: SoloChallengeStore;
  ref?: Ref<HostInstance> | undefined;
}

/** What the player pays with on this ladder: tickets, or tokens where it asks for no tickets. */
export const LadderWallet = observer(function LadderWallet({ ref, store }: LadderWalletProps) {
  // `collapsable={false}` keeps this View in the native tree on Android, where a View that only
  // lays out its children may be flattened away and leave the ref nothing to measure.
  return (
    <View ref={ref} collapsable={false}>
      {store.isSoloSeriesEnergyEnabled ? (
        <EnergyWalletWithTooltip
          energyType={EnergyType.SoloSeriesEnergy}
          taxonomyFrom={EnergyFeatureTaxonomy.ladder}
          taxonomyAttribute={store.getAbsoluteEventAndLevelString() ?? undefined}
          event={AppEvents.ShowSoloChallengeEnergyTooltip}
          tooltipContent={(options?: TicketsTooltip) => <TicketsText {...options} />}
          arrowAlignment="right"
          tooltipPosition="below"
          backgroundColor={NeutralColors.white}
          autoDismiss={3000}
        />
      ) : (
        <TokensOfLadder store={store} />
      )}
    </View>
  );
});

export const explainTokens = () => {
  // Marked before the dialog is shown, so the mark doesn't hang on how or when the dialog closes.
  // The result of `show` goes back to the caller; the wallet's own press drops it.
  DependencyContainer.get(DomainStoreTypes.SoloChallengeCommon).markTokensFTUESeen();
  return DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <SoloChallengeTokensInfoDialog />);
};

/** The balance counts up before the eyes of players who come from the season's pass, which has brought tokens. */
const TokensOfLadder = observer(function TokensOfLadder({ store }: Pick<LadderWalletProps, 'store'>) {
  // A route opened without parameters has none at all, hence the empty object.
  const { showTokensGainedAnimation } = (useRoute().params ?? {}) as { readonly showTokensGainedAnimation?: boolean };
  const gained = DependencyContainer.find(DomainStoreTypes.SeasonPass)?.passPerks.soloChallengeTokensWeeklyGrant ?? 0;
  if (!showTokensGainedAnimation || gained === 0) return <SoloChallengeTokensWallet count={store.tokenCount} />;
  // With 12 tokens and a grant of 5, the lower wallet shows 7 and fades from 1500 to 2200 ms,
  // while 12 zooms in over it from 1800 to 2500 ms. Only the first lies in the flow and gives the
  // View its size. If fewer tokens are left than were granted, the count starts at 0, not below.
  return (
    <View>
      <FadeOutView animationConfig={{ delay: 1500, duration: 700 }}>
        <SoloChallengeTokensWallet count={Math.max(0, store.tokenCount - gained)} />
      </FadeOutView>
      <ZoomInView
        animationConfig={{ delay: 1800, duration: 700 }}
        scaleAnimationConfig={{ easing: easings.easeOutBack }}
        style={StyleSheet.absoluteFill}
      >
        <SoloChallengeTokensWallet count={store.tokenCount} />
      </ZoomInView>
    </View>
  );
});

/** The pass fills tokens up to a number; players who have more see the balance alone. */
const SoloChallengeTokensWallet = observer(({ count }: { readonly count: number }) => {
  // With a cap of 10, a count of 7 shows as "7/10", 10 as "10/10" and 11 as plain 11. A cap of 0
  // leaves the count plain too.
  const cap = DependencyContainer.find(DomainStoreTypes.SeasonPass)?.passPerks.soloChallengeTokenCap ?? 0;
  return (
    <Wallet
      iconSource={Images.icon_sc_token}
      name={loc('solo_series_tokens_title')}
      text={cap > 0 && count <= cap ? `${count}/${cap}` : count}
      onPress={() => {
        // Tracked here and not in `explainTokens`, which is exported and can run without a press
        // on this wallet.
        SoloChallengeTaxonomy.trackTokensWalletClick(SoloChallengeFeatureTaxonomy.sochalLadder);
        void explainTokens();
      }}
    />
  );
});

export interface TicketsTooltip {
  /** The player has more tickets than grow back, for the first time. */
  readonly isFtue?: boolean;
}

const TicketsText = observer(function TicketsText({ isFtue = false }: TicketsTooltip) {
  const energyStore = DependencyContainer.get(DomainStoreTypes.Energy);
  const { SoloSeriesEnergy } = EnergyType;
  const [count, most] = [energyStore.energy(SoloSeriesEnergy), energyStore.maxEnergy(SoloSeriesEnergy)];
  // The first match wins. The first-time text goes before the others, and the upper ceiling is
  // asked about before the ordinary cap, so a count that meets both gets the ceiling's text.
  const text = () => {
    if (isFtue) return sprintf(loc('lrm3_solo_series_energy_wallet_over_cap_tooltip_ftue'), count, most);
    if (energyStore.isEnergyAtMaxCap(SoloSeriesEnergy)) {
      return sprintf(
        loc('lrm3_solo_series_energy_wallet_max_cap_tooltip'),
        energyStore.maxOverCapEnergy(SoloSeriesEnergy),
      );
    }
    if (!energyStore.isEnergyOverTheCap(SoloSeriesEnergy)) return loc('lrm3_solo_series_energy_wallet_tooltip');
    return sprintf(loc('lrm3_solo_series_energy_wallet_over_cap_tooltip'), count, most);
  };
  return <FittingText style={styles.text}>{text()}</FittingText>;
});

const styles = StyleSheet.create({
  text: { maxWidth: 240, fontFamily: FontNames.museo500, fontSize: 15, lineHeight: 20, color: NeutralColors.quillInk },
});
