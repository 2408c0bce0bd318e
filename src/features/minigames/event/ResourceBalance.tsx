import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { ScreenStoreTypes } from '@/core/container';
import { numberText } from '@/core/text/numberText';
import { useDependency } from '@/ui/hooks/useDependency';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { MinigameEvent } from '../models/MinigameEvent';
import { EventPicture } from './EventPicture';

/** How many flips the player has for an event. */
export const ResourceBalance = observer(function ResourceBalance({ event }: { event: MinigameEvent }) {
  const { getResourceImageSource } = useDependency(ScreenStoreTypes.MinigameEvents);
  return (
    <View style={styles.badge}>
      <EventPicture source={getResourceImageSource(event.challengeId)} style={styles.picture} />
      <FittingText numberOfLines={1} allowFontScaling={false} style={styles.amount}>
        {numberText(event.resourceAmount)}
      </FittingText>
    </View>
  );
});

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 26,
    paddingRight: 10,
    paddingLeft: 6,
    borderRadius: 13,
    backgroundColor: AccentColors.azure,
  },
  picture: { width: 24, height: 22 },
  amount: { fontFamily: FontNames.museo700, fontSize: 15, color: NeutralColors.white },
});
