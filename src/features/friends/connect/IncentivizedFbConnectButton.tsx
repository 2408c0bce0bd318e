import { observer } from 'mobx-react-lite';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { IncentivizedFbConnectButtonProps } from '@/features/discover';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { ConnectPill } from './ConnectPill';

/** Connects to the social network, and promises coins for it. */
export default observer(function IncentivizedFbConnectButton({
  buttonText = loc('new_react_dialog_fb_connect_btn_text'),
  buttonStyle,
  buttonTextStyle,
  style,
  surfacingPoint,
  fromScreen,
  onPress,
  uxcEnabled = false,
}: IncentivizedFbConnectButtonProps) {
  const offer = DependencyContainer.get(ScreenStoreTypes.IncentivizedFbConnect);
  const connect = async () => {
    const isConnected = await offer.connectToFacebook(surfacingPoint, fromScreen);
    onPress?.(isConnected);
  };
  if (uxcEnabled) {
    return (
      <StandardSecondaryButton buttonSize="small" onPress={() => void connect()} style={[style, buttonStyle]}>
        {buttonText}
      </StandardSecondaryButton>
    );
  }
  return (
    <BetterTouchableOpacity accessibilityRole="button" onPress={() => void connect()} style={style}>
      <ConnectPill title={buttonText} style={buttonStyle} titleStyle={buttonTextStyle} />
    </BetterTouchableOpacity>
  );
});
