import { StyleSheet, Text, View } from 'react-native';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { Offline } from '@/ui/loading/Offline';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { Fonts, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { State, States } from './frame/States';

const Letter = () => (
  <Text style={styles.letter}>
    Dear Maya, you have been away for so long that Otto has learnt to juggle. Come back and see, there is a game waiting
    for you.
  </Text>
);

export default function Loading() {
  return (
    <>
      <States title="Spinner">
        <State name="turning">
          <LoadingSpinner />
        </State>
        <State name="still">
          <LoadingSpinner animate={false} />
        </State>
      </States>
      <States title="Spinner" background={MainColors.headerBackground}>
        <LoadingSpinner />
      </States>
      <States title="Loading page">
        <View style={styles.screen}>
          <LoadingPage />
        </View>
      </States>
      <States title="Over a blurred screen">
        <View style={styles.screen}>
          <ScreenWithLoadingSpinner isLoading renderContentWhileLoading blurBackground>
            <Letter />
          </ScreenWithLoadingSpinner>
        </View>
      </States>
      <States title="Offline">
        <View style={[styles.screen, styles.high]}>
          <Offline />
        </View>
      </States>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { width: '100%', height: 190, borderRadius: 14, overflow: 'hidden' },
  high: { height: 360 },
  letter: { ...Fonts.body, padding: 16, color: NeutralColors.quillInk },
});
