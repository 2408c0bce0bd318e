import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, Text, View, type ImageSourcePropType } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import { FeatureTaxonomy, StreaksTaxonomy } from './StreaksTaxonomy';
import './texts/streakTexts';

interface StreakDialogForOpponentProps {
  userId: number;
  /** Where it was asked for, in the words of `FeatureTaxonomy`. */
  context?: string | undefined;
}

/** Warns of the end of a streak, or explains streaks. What it is when it opens it stays. */
export function StreakDialogForOpponent({ userId, context = FeatureTaxonomy.gameboard }: StreakDialogForOpponentProps) {
  const streaksUIStore = DependencyContainer.get(ScreenStoreTypes.Streaks);
  const [isExpiring] = useState(() => streaksUIStore.isStreakExpiringForUser(userId));
  useMountEffect(() => {
    if (isExpiring) StreaksTaxonomy.trackExpiringDialogView(context);
    else StreaksTaxonomy.trackInfoDialogView(context);
  });
  return isExpiring ? <StreakExpiringDialog /> : <StreaksInfoDialog />;
}

const kWarning = 100;

export const StreakExpiringDialog = observer(function StreakExpiringDialog() {
  return (
    <StandardDialog
      title={loc('lrm3_streak_expire_dialog_title')}
      message={loc('lrm3_streak_expire_dialog_text')}
      topOverflowContent={<Image source={Images.icon_streaks_warning} style={styles.warning} />}
      topOverflowContentHeight={kWarning}
      buttonText={loc('lrm3_streak_expire_dialog_button')}
    />
  );
});

/** What streaks are, and at how many days each level begins. */
export const StreaksInfoDialog = observer(function StreaksInfoDialog() {
  const streaksUIStore = DependencyContainer.get(ScreenStoreTypes.Streaks);
  return (
    <StandardDialog
      title={loc('lrm3_streak_info_dialog_title')}
      message={loc('lrm3_streak_info_dialog_text')}
      middleContent={
        <>
          <View style={styles.levels}>
            {streaksUIStore.streakIntensityThresholds.map((days, index) => (
              <StreaksInfoDialogCell
                key={days}
                text={sprintf(loc('lrm3_streak_info_dialog_cell_day'), days)}
                source={streaksUIStore.getImageUriForStreakLevel(index + 1)}
              />
            ))}
          </View>
          <FittingText style={styles.note}>{loc('lrm3_streak_info_dialog_message')}</FittingText>
        </>
      }
      buttonText={loc('lrm3_streak_expire_dialog_button')}
    />
  );
});

export const StreaksInfoDialogCell = ({ text, source }: { text: string; source: ImageSourcePropType }) => (
  <View style={styles.level}>
    <Image source={source} style={styles.flame} />
    <Text numberOfLines={1} style={styles.days}>
      {text}
    </Text>
  </View>
);

/** For players whose first streak has begun. */
export const StreaksFTUEDialog = observer(function StreaksFTUEDialog() {
  return (
    <StandardOverlay
      title={loc('lrm3_streaks_ftue_intro')}
      message={loc('lrm3_streaks_ftue_message')}
      middleContent={<Image source={Images.icon_fire_large} style={styles.fire} />}
      animationOverrides={[kMiddleContentStandardScaleAnimation]}
      buttonText={loc('lrm3_streaks_ftue_button')}
    />
  );
});

const styles = StyleSheet.create({
  warning: { width: kWarning, height: kWarning },
  levels: { flexDirection: 'row', justifyContent: 'center', width: '100%' },
  level: { alignItems: 'center', gap: 6, width: 38 },
  flame: { width: 18, height: 24 },
  days: { ...Fonts.label2, color: NeutralColors.slate },
  note: { ...Fonts.body, marginTop: 20, color: NeutralColors.slate, textAlign: 'center' },
  fire: { width: 110, height: 150 },
});
