import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { ChallengeCountdown, type ChallengeModel } from '@/features/challenges';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';

/** Stands over an event's page. */
export default observer(function DooberEventsHeader({ challengeModel }: { challengeModel: object }) {
  return (
    <View style={styles.column}>
      <FittingText role="heading" numberOfLines={1} minimumFontScale={0.5} style={styles.title}>
        {loc('lrm3_game_event_web_view_title')}
      </FittingText>
      <ChallengeCountdown challengeModel={challengeModel as ChallengeModel} stringFormat="" textStyle={styles.time} />
    </View>
  );
});

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { ...Fonts.label4, color: NeutralColors.white },
  time: { fontFamily: FontNames.museo300, fontSize: 13, textAlign: 'center', color: NeutralColors.white },
});
