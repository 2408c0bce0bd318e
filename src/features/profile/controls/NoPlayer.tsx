import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import '../texts/profileTexts';
import { profileStyles } from './profileStyles';

/** Stands in place of a profile: there is no such player, or the server has not answered. */
export const NoPlayer = observer(function NoPlayer({ onTryAgain }: { onTryAgain?: (() => void) | undefined }) {
  return (
    <View style={styles.page}>
      <Image source={Images.image_nobody} style={styles.otto} />
      <Text role="heading" style={[profileStyles.heading, styles.text]}>
        {loc(onTryAgain ? 'profile_unreachable' : 'profile_nobody')}
      </Text>
      {onTryAgain ? (
        <StandardPrimaryButton buttonSize="medium" onPress={onTryAgain}>
          {loc('profile_try_again')}
        </StandardPrimaryButton>
      ) : (
        <Text style={[styles.message, styles.text]}>{loc('profile_nobody_message')}</Text>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 14, padding: 32 },
  otto: { width: 244, height: 214 },
  text: { textAlign: 'center' },
  message: { ...Fonts.label2, color: NeutralColors.slate },
});
