import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts } from '@/ui/theme/tokens';
import { DooberEventsHeader } from './featureParts';
import { paramsOf, standardHeaderStyle, type HeaderOptions } from './HeaderOptions';

/** The caller that opens the comms channel says how its header looks. */
export const CommsChannelScreenOptions: HeaderOptions = screen => {
  const { headerBackgroundColor, headerText = '', headerTextColor } = paramsOf(screen);
  return {
    headerTintColor: headerTextColor,
    headerStyle: { borderBottomWidth: 0, ...(headerBackgroundColor && { backgroundColor: headerBackgroundColor }) },
    headerLeft: ({ tintColor }) => (
      <HeaderLeftButton color={tintColor} onPress={() => paramsOf(screen).onDismiss?.()} />
    ),
    headerTitle: ({ tintColor }) => (
      <FittingText
        role="heading"
        numberOfLines={1}
        ellipsizeMode="tail"
        minimumFontScale={0.5}
        style={[styles.commsTitle, { color: tintColor }]}
      >
        {headerText}
      </FittingText>
    ),
  };
};

export const DooberEventScreenOptions: HeaderOptions = () => {
  const challenge = DependencyContainer.find(DomainStoreTypes.DooberEventsChallenge)?.currentChallenge;
  return {
    headerStyle: standardHeaderStyle(challenge?.webViewNavBarColor || undefined),
    headerTitle: () => challenge && <DooberEventsHeader challengeModel={challenge.challengeModel} />,
  };
};

export const WebViewScreenOptions: HeaderOptions = screen => ({
  title: paramsOf(screen).title ?? '',
  headerStyle: standardHeaderStyle(),
});

const styles = StyleSheet.create({
  commsTitle: { ...Fonts.label4, maxWidth: '90%' },
});
