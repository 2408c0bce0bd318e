import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { EnergyFeatureTaxonomy, EnergyType, EnergyWallet } from '@/features/energy';
import { Wallet } from '@/ui/controls/Wallet';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { SoloChallengeTokensInfoDialog } from '../dialogs/tokenDialogs';
import { SoloChallengeFeatureTaxonomy } from '../SoloChallengeFeatureTaxonomy';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import type { SoloChallengeStore } from '../stores/SoloChallengeStore';
import './texts/ladderTexts';

const EnergyWalletWithTooltip = withTooltip(EnergyWallet);

interface LadderWalletProps {
  store: SoloChallengeStore;
  ref?: Ref<HostInstance> | undefined;
}

/** What the player pays with on this ladder: tickets, or tokens where it asks for no tickets. */
export const LadderWallet = observer(function LadderWallet({ ref, store }: LadderWalletProps) {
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
        <SoloChallengeTokensWallet store={store} />
      )}
    </View>
  );
});

export const explainTokens = () => {
  DependencyContainer.get(DomainStoreTypes.SoloChallengeCommon).markTokensFTUESeen();
  return DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <SoloChallengeTokensInfoDialog />);
};

const SoloChallengeTokensWallet = observer(({ store }: Pick<LadderWalletProps, 'store'>) => (
  <Wallet
    iconSource={Images.icon_sc_token}
    name={loc('solo_series_tokens_title')}
    text={store.tokenCount}
    onPress={() => {
      SoloChallengeTaxonomy.trackTokensWalletClick(SoloChallengeFeatureTaxonomy.sochalLadder);
      void explainTokens();
    }}
  />
));

export interface TicketsTooltip {
  /** The player has more tickets than grow back, for the first time. */
  readonly isFtue?: boolean;
}

const TicketsText = observer(function TicketsText({ isFtue = false }: TicketsTooltip) {
  const energyStore = DependencyContainer.get(DomainStoreTypes.Energy);
  const { SoloSeriesEnergy } = EnergyType;
  const [count, most] = [energyStore.energy(SoloSeriesEnergy), energyStore.maxEnergy(SoloSeriesEnergy)];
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
