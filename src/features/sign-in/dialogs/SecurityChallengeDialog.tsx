import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { HighlightText } from '@/ui/controls/HighlightText';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { FontNames, PrimaryColors } from '@/ui/theme/tokens';
import '../texts/signInTexts';

/** The identity service wants a proof that it is the player: a message went to their address. */
export const SecurityChallengeDialog = observer(({ email }: { email: string }) => (
  <StandardDialog
    forceFlow
    title={loc('vessik_security_challenge_title')}
    message={
      <HighlightText highlightTextStyle={styles.address}>
        {sprintf(loc('vessik_security_challenge_message'), email)}
      </HighlightText>
    }
    buttonText={loc('vessik_security_challenge_button')}
  />
));

const styles = StyleSheet.create({ address: { fontFamily: FontNames.museo700, color: PrimaryColors.denim } });
