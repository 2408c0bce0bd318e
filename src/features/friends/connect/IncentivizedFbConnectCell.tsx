/*
 * Draws the offer as a card that is one large button, for whichever screen names itself in
 * `surfacingPoint`. That same string goes into the view count on mount and into the click count on
 * a press, so the two can be compared. The login itself runs in the offer store; the card only
 * passes the outcome on to its caller.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { IncentivizedFbConnectCellProps } from '@/features/discover';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, radii } from '@/ui/theme/tokens';
import { SocialColors } from '../featureColours';
import { FriendConstants } from '../models/FriendConstants';
import { ConnectPill } from './ConnectPill';
import { IncentivizedFbConnectTaxonomy } from './IncentivizedFbConnectTaxonomy';

/** The offer as a card. All of it can be pressed. */
export default observer(function IncentivizedFbConnectCell({
  containerStyle,
  imageStyle,
  children,
  surfacingPoint,
  onPress,
}: IncentivizedFbConnectCellProps) {
  const offer = DependencyContainer.get(ScreenStoreTypes.IncentivizedFbConnect);
  useMountEffect(() => IncentivizedFbConnectTaxonomy.trackView(surfacingPoint));
  // `onPress` is called after the attempt has ended, with false for a cancelled or failed one.
  // There is no catch here because the store turns login errors into false and shows them itself.
  const connect = async () => {
    const isConnected = await offer.connectToFacebook(surfacingPoint);
    onPress?.(isConnected);
  };
  // Children replace both the text and the pill, while the picture stays. Only null or undefined
  // brings the default content back.
  return (
    <BetterTouchableOpacity
      accessibilityRole="button"
      activeOpacity={1}
      debounceDuration={250}
      onPress={() => void connect()}
    >
      <Piece
        face={SocialColors.connect}
        back={SocialColors.connectBack}
        radius={radii.card}
        pressedVeil={0.2}
        style={containerStyle}
        faceStyle={styles.face}
      >
        <View style={styles.texts}>
          {children ?? (
            <>
              <FittingText numberOfLines={4} minimumFontScale={0.5} style={styles.text}>
                {offer.bannerDescription}
              </FittingText>
              <ConnectPill title={loc('new_react_dialog_fb_connect_btn_text')} />
            </>
          )}
        </View>
        <Image source={offer.icon} resizeMode="contain" style={[styles.picture, imageStyle]} />
      </Piece>
    </BetterTouchableOpacity>
  );
});

/**
 * The card's height is fixed, so long translations have to shrink: four lines of 21 take 84, and a
 * scale of 0.5 lets the font go from 17 down to 8.5.
 */
const styles = StyleSheet.create({
  face: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: FriendConstants.referralsSectionHeight,
    paddingLeft: 16,
    paddingRight: 10,
  },
  texts: { flex: 1, gap: 10 },
  text: { textAlign: 'left', fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.white },
  picture: { width: 116, height: 104 },
});
