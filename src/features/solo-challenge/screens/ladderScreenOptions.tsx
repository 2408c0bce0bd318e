import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { ChallengeCountdown } from '@/features/challenges';
import { EnergyType, EnergyWallet } from '@/features/energy';
import { type HeaderOptions, standardHeaderStyle } from '@/shell/headers/HeaderOptions';
import { useDependency } from '@/ui/hooks/useDependency';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import { ladderKindOf } from './ladderKindOf';
import '../texts/soloChallengeTexts';

/** The event's name, how long it still runs, and the player's tickets. */
export const ladderScreenOptions: HeaderOptions = ({ route }) => ({
  headerStyle: standardHeaderStyle(AccentColors.aubergine),
  headerTitleContainerStyle: styles.title,
  headerTitle: () => <LadderTitle kind={ladderKindOf(route)} />,
  headerRight: () => <LadderTickets kind={ladderKindOf(route)} />,
});

interface LadderProps {
  kind: SoloChallengeMultiType;
}

const useLadders = (kind: SoloChallengeMultiType) =>
  useDependency(ScreenStoreTypes.SoloChallengeCommon).getStoreByMultiType(kind).soloChallengeStore;

const LadderTitle = observer(function LadderTitle({ kind }: LadderProps) {
  const sequence = useLadders(kind).currentChallengeSequence;
  return (
    <View style={styles.texts}>
      <FittingText role="heading" numberOfLines={1} allowFontScaling={false} style={styles.name}>
        {sequence?.eventName ?? loc('lrm3_solo_series')}
      </FittingText>
      <ChallengeCountdown
        challengeModel={sequence?.challengeModel}
        stringFormat={loc('lrm3_solo_series_event_ends_in')}
        expiredText={loc('lrm3_solo_series_event_expired')}
        numComponents={1}
        style={styles.clock}
        textStyle={styles.time}
      />
    </View>
  );
});

const LadderTickets = observer(function LadderTickets({ kind }: LadderProps) {
  const store = useLadders(kind);
  if (!store.isSoloSeriesEnergyEnabled) return null;
  return (
    <EnergyWallet
      energyType={EnergyType.SoloSeriesEnergy}
      taxonomyFrom="ladder"
      taxonomyAttribute={store.getAbsoluteEventAndLevelString() ?? undefined}
    />
  );
});

const styles = StyleSheet.create({
  title: { alignItems: 'flex-start', paddingLeft: 4, paddingRight: 10 },
  texts: { width: '100%' },
  name: { fontFamily: FontNames.museo700, fontSize: 21, lineHeight: 25, color: NeutralColors.white },
  clock: { alignSelf: 'flex-start', marginLeft: -4 },
  time: { fontFamily: FontNames.museo300, fontSize: 14, color: NeutralColors.white, textAlign: 'left' },
});
