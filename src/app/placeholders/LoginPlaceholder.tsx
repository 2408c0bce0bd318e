import { StyleSheet, View } from 'react-native';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { useDependency } from '@/ui/hooks/useDependency';
import { useEndOfColdLaunch } from './useEndOfColdLaunch';

/** Signs in with the social network, until there are screens for all ways. */
export default function LoginPlaceholder() {
  const loginStore = useDependency(DomainStoreTypes.Login);
  useEndOfColdLaunch();
  const signIn = () => loginStore.attemptAuthenticationMethod(AuthenticationMethod.Facebook);
  return (
    <View style={styles.screen}>
      <CapsuleButton title="Sign in with Facebook" onPress={signIn} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
