import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { NewBadge } from '@/ui/controls/NewBadge';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { boxShadows, FontNames, MainColors, NeutralColors, radii, semantic } from '@/ui/theme/tokens';
import type { EventCellProps } from '../slots';
import '../texts/eventTexts';
import { InGameEventsCellFooter } from './InGameEventsCellFooter';
import { useIsNewEvent } from './eventPlace';

/** One event in the tab's list. */
export default observer(function EventCell(props: EventCellProps) {
  const { title, description, ribbon, isCompleted, children, onPress } = props;
  const isNew = useIsNewEvent();
  const isNarrow = useWindowDimensions().width < kNarrowWindow;
  const hasBar = Boolean(children) && !isCompleted;
  // One size for all cells: texts that grew as far as there is room would differ from each other.
  const growth = isNarrow ? 1 : 1.15;
  const isHigh = DependencyContainer.get(ScreenStoreTypes.Tablet).hasWideHome;
  return (
    <BetterTouchableOpacity onPress={onPress} style={[styles.cell, isHigh && styles.high]}>
      <Plate {...props} isHigh={isHigh}>
        {isNew && isNarrow && <NewBadge style={[styles.badge, styles.badgeOnPlate]} />}
      </Plate>
      <View style={styles.texts}>
        <View style={styles.row}>
          <FittingText numberOfLines={isNarrow && !hasBar ? 2 : 1} maxFontSizeMultiplier={growth} style={styles.title}>
            {title}
          </FittingText>
          {isNew && !isNarrow && <NewBadge style={styles.badge} />}
        </View>
        {isCompleted ? (
          <Completed growth={growth} />
        ) : (
          <>
            {ribbon ?? (
              <FittingText
                numberOfLines={hasBar && !isNarrow ? 1 : 2}
                maxFontSizeMultiplier={growth}
                style={styles.description}
              >
                {description}
              </FittingText>
            )}
            {children}
          </>
        )}
      </View>
      <Image source={Images.icon_caret_cell} tintColor={semantic.act} style={styles.caret} />
    </BetterTouchableOpacity>
  );
});

type PlateProps = Pick<EventCellProps, 'picture' | 'plate' | 'challengeModel' | 'returnsDaily'> & {
  readonly isHigh: boolean;
  readonly children: ReactNode;
};

/** The event's picture on its colours, with the time that is left. */
function Plate({ picture, plate, challengeModel, returnsDaily, isHigh, children }: PlateProps) {
  return (
    <Gradient
      colors={plate}
      start={{ x: 0.3, y: 0 }}
      end={{ x: 0.7, y: 1 }}
      style={[styles.plate, isHigh && styles.high]}
    >
      <View style={styles.light} />
      {picture && <Image source={picture} style={[styles.picture, isHigh && styles.highPicture]} />}
      <InGameEventsCellFooter
        challengeModel={challengeModel}
        returnsDaily={returnsDaily}
        numComponents={1}
        style={styles.time}
      />
      {children}
    </Gradient>
  );
}

const Completed = ({ growth }: { readonly growth: number }) => (
  <View style={styles.done}>
    <Image source={Images.icon_checkmark_without_container} tintColor={semantic.good} style={styles.check} />
    <FittingText numberOfLines={1} maxFontSizeMultiplier={growth} style={[styles.description, styles.doneText]}>
      {loc('events_completed')}
    </FittingText>
  </View>
);

const [kHeight, kPlate] = [104, 112];
/** Beside a title there is no room for more. */
const kNarrowWindow = 375;

const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    height: kHeight,
    paddingRight: 12,
    borderRadius: radii.panel,
    backgroundColor: MainColors.cardBackground,
    boxShadow: boxShadows.card,
  },
  plate: {
    alignItems: 'center',
    width: kPlate,
    height: kHeight,
    paddingTop: 5,
    borderTopLeftRadius: radii.panel,
    borderBottomLeftRadius: radii.panel,
    overflow: 'hidden',
  },
  /** Two to a row: what a tablet has room for. */
  high: { height: 132 },
  highPicture: { height: 96 },
  light: {
    ...StyleSheet.absoluteFill,
    backgroundImage: 'radial-gradient(circle at 50% 40%, rgba(255,255,255,0.34), transparent 62%)',
  },
  picture: { width: 100, height: 73, resizeMode: 'contain' },
  time: { position: 'absolute', bottom: 7 },
  texts: { flex: 1, marginLeft: 14, marginRight: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 22, color: NeutralColors.quillInk },
  badge: { minWidth: 40 },
  badgeOnPlate: { position: 'absolute', top: 7, left: 7 },
  description: {
    marginTop: 2,
    fontFamily: FontNames.museo300,
    fontSize: 15,
    lineHeight: 19,
    color: semantic.quietText,
  },
  done: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 4 },
  doneText: { flex: 1, marginTop: 0, color: semantic.good },
  caret: { width: 16, height: 16 },
  check: { width: 19, height: 19 },
});
