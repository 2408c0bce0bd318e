import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import type { HomeCardProps } from '../slots';
import { GameListConstants } from '../models/GameListConstants';
import { GameSectionHeader } from './headers/GameSectionHeader';
import { CardRow } from './rows/CardRow';
import { CellStripe } from './stripes';

const kFooter = 38;

const silent = { accessible: false, accessibilityRole: 'none' } as const;

/** A card of a feature, in the form of those with games. */
const HomeCard = observer(function HomeCard(props: HomeCardProps) {
  const { title, color, height, isToActOn = false, rightSection, footer, onPress, hasButton, children } = props;
  const hasHeader = title !== undefined;
  const rest = height - (hasHeader ? GameListConstants.GameSectionHeaderHeight : 0) - (footer ? kFooter : 0);
  return (
    <View style={!hasHeader && styles.whole}>
      <BetterTouchableOpacity onPress={onPress} disabled={!onPress} {...(hasButton && silent)}>
        {hasHeader && (
          <GameSectionHeader
            showStripe
            isToActOn={isToActOn}
            stripeColor={color}
            title={title}
            textStyle={styles.title}
            rightSection={rightSection}
          />
        )}
        <CardRow height={rest} isFirst={!hasHeader} isLast={!footer} isToActOn={isToActOn}>
          <CellStripe color={color} />
          {children}
        </CardRow>
      </BetterTouchableOpacity>
      {footer && (
        <CardRow isLast height={kFooter}>
          {footer}
          <CellStripe color={color} />
        </CardRow>
      )}
    </View>
  );
});
export default HomeCard;

/** What follows stands at the card's edge. */
const styles = StyleSheet.create({
  title: { flexGrow: 1 },
  whole: { marginTop: GameListConstants.SpacerHeight },
});
