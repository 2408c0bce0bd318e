import { useIsFocused, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { DomainStoreTypes } from '@/core/container';
import { belowBanner } from '@/shell/headers/BelowBanner';
import { FocusedBackLayer } from '@/shell/navigation/FocusedBackLayer';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { useDependency } from '@/ui/hooks/useDependency';
import { ClubNeutralColors, NeutralColors } from '@/ui/theme/tokens';
import { OwnGuild } from './OwnGuild';

/** The page of the player's own club. Without one it leads back, once the player looks at it. */
const GuildsInfo = observer(function GuildsInfo() {
  const { currentGuild } = useDependency(DomainStoreTypes.Guilds);
  const navigation = useNavigation();
  const isToLeave = useIsFocused() && !currentGuild;
  useEffect(() => {
    if (isToLeave) navigation.goBack();
  }, [isToLeave, navigation]);
  const back = (
    <FocusedBackLayer>
      <HeaderLeftButton color={NeutralColors.white} />
    </FocusedBackLayer>
  );
  return <View style={styles.screen}>{currentGuild && <OwnGuild guild={currentGuild} left={back} />}</View>;
});

export default belowBanner(GuildsInfo);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: ClubNeutralColors.bg } });
