import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { ChallengeStatus } from '@/features/challenges';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import './texts/seasonHomeTexts';

/** What else stands on the card: that the season is new or nearly over, and marks for developers. */
export const CardMarks = observer(function CardMarks() {
  const { shouldShowHudBannerEndingSoon, shouldShowHudBannerNewSeason } = DependencyContainer.get(
    ScreenStoreTypes.SeasonPass,
  );
  const tag = shouldShowHudBannerNewSeason
    ? loc('season_pass_hud_banner_new_season')
    : shouldShowHudBannerEndingSoon && loc('season_pass_hud_banner_ending_soon');
  return (
    <>
      {tag && (
        <View style={styles.tag}>
          <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.text}>
            {tag}
          </Text>
        </View>
      )}
      <DebugMark />
    </>
  );
});

/** For developers, below the card: its ribbon makes its entrance again. */
export const ReplayButton = observer(function ReplayButton({ replay }: { replay: () => void }) {
  const { hudAlertState } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const { isAnimateAlertButtonEnabled } = DependencyContainer.get(DomainStoreTypes.SeasonPassMock);
  const { supportsDebugMenu } = DependencyContainer.get(DomainStoreTypes.Debug);
  return (
    supportsDebugMenu &&
    isAnimateAlertButtonEnabled && (
      <CapsuleButton title={`Animate Alert: ${hudAlertState}`} onPress={replay} style={styles.replay} />
    )
  );
});

const DebugMark = observer(function DebugMark() {
  const { isEnabled, shouldDisableDebugModeIndicators } = DependencyContainer.get(DomainStoreTypes.SeasonPassMock);
  const { seasonPassChallengeStatus } = DependencyContainer.get(DomainStoreTypes.Challenges);
  const isDraft = seasonPassChallengeStatus === ChallengeStatus.Draft;
  if (shouldDisableDebugModeIndicators || !(isEnabled || isDraft)) return null;
  return <Text style={styles.mark}>{isEnabled ? 'MOCK MODE' : 'DRAFT MODE'}</Text>;
});

const styles = StyleSheet.create({
  tag: {
    position: 'absolute',
    top: -11,
    right: 72,
    justifyContent: 'center',
    height: 20,
    paddingHorizontal: 9,
    borderRadius: 6,
    backgroundColor: AccentColors.merlot,
  },
  text: { fontFamily: FontNames.museo700, fontSize: 13, lineHeight: 16, color: NeutralColors.white },
  mark: {
    position: 'absolute',
    right: 66,
    bottom: 2,
    fontFamily: FontNames.museo700,
    fontSize: 10,
    color: NeutralColors.white,
  },
  replay: { top: '100%', alignSelf: 'center', marginTop: 40, backgroundColor: NeutralColors.white },
});
