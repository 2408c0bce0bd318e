/** The offer of coins for connecting to the social network. The friends bring it. */
import type { ReactNode } from 'react';
import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { featurePart } from '@/ui/featurePart';

interface ConnectOfferProps {
  /** Where it stands, for the analytics. */
  readonly surfacingPoint: string;
  /** Told whether the player is connected now. */
  readonly onPress?: ((isConnected: boolean) => unknown) | undefined;
}

export interface IncentivizedFbConnectCellProps extends ConnectOfferProps {
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly imageStyle?: StyleProp<ImageStyle>;
  /** In place of the usual text and button. */
  readonly children?: ReactNode;
}

export interface IncentivizedFbConnectButtonProps extends ConnectOfferProps {
  readonly buttonText?: string | undefined;
  readonly buttonStyle?: StyleProp<ViewStyle>;
  readonly buttonTextStyle?: StyleProp<TextStyle>;
  readonly style?: StyleProp<ViewStyle>;
  readonly fromScreen?: string | undefined;
  /** Among standard buttons it looks like one. */
  readonly uxcEnabled?: boolean | undefined;
}

export const IncentivizedFbConnectCell = featurePart<IncentivizedFbConnectCellProps>('IncentivizedFbConnectCell');
export const IncentivizedFbConnectButton = featurePart<IncentivizedFbConnectButtonProps>('IncentivizedFbConnectButton');
