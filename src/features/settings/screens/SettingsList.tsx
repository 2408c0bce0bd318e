import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ComponentType, memo, useEffect, useRef, useState } from 'react';
import { Dimensions, SectionList, StyleSheet, View } from 'react-native';
import { AppInfoService } from '@/core/build/AppInfoService';
import { SettingsSectionDivider } from '@/ui/controls/SettingsSectionDivider';
import { BottomSafeAreaSpacerView } from '@/ui/layout/BottomSafeAreaSpacerView';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, MainColors, radii, semantic, spacing } from '@/ui/theme/tokens';
import type { SettingsListItem } from '../models/SettingsListItem';
import { SettingsSection } from '../models/SettingsSection';
import type { SettingsRows } from '../settingsRows';
import { SettingsSectionData, type SectionRows } from '../SettingsSectionData';
import { getSectionTitle } from './getSectionTitle';
import { ScrollToRow } from './ScrollToRow';
import { SettingsVersionNumberView } from './SettingsVersionNumberView';

/** In points, with the titles' share. What fills the screen is drawn first, the others while the player looks at it. */
const kRowHeight = 52;
/** All of them: the row that somebody asks for has to be measured before the list can go there. */
const kAll = 80;
/** How many more are drawn at a time: touches wait for them. */
const kBatch = 4;

export const SettingsList = observer(function SettingsList({ rows }: { readonly rows: SettingsRows }) {
  const { params } = useRoute();
  const [data] = useState(() => new SettingsSectionData(rows));
  const [scroll] = useState(() => new ScrollToRow(data));
  const list = useRef<SectionList<SettingsListItem, SectionRows>>(null);
  // Opening settings that are open already only changes their parameters.
  useEffect(() => {
    scroll.list = list.current;
    scroll.autoScroll(params);
    return () => scroll.stop();
  }, [params, scroll]);
  return (
    <SectionList<SettingsListItem, SectionRows>
      ref={list}
      sections={data.sections}
      keyExtractor={item => item}
      initialNumToRender={params ? kAll : Math.ceil(Dimensions.get('window').height / kRowHeight)}
      maxToRenderPerBatch={kBatch}
      stickySectionHeadersEnabled={false}
      renderSectionHeader={({ section }) => <SectionTop section={section.key} />}
      renderItem={({ item, index, section }) => (
        <Row
          Cell={rows[item]!.Cell}
          isLast={index === section.data.length - 1}
          isWhole={section.key === SettingsSection.Profile}
        />
      )}
      onLayout={scroll.handleLayout}
      onScrollToIndexFailed={scroll.handleFailure}
      ListFooterComponent={ListEnd}
      contentContainerStyle={styles.list}
    />
  );
});

interface RowProps {
  readonly Cell: ComponentType;
  readonly isLast: boolean;
  /** A card of its own. */
  readonly isWhole: boolean;
}

/** The list asks for all its rows whenever one comes or goes; the others stay as they are. */
const Row = memo(function Row({ Cell, isLast, isWhole }: RowProps) {
  const whole = isWhole && styles.whole;
  const row = (
    <View style={[styles.row, isLast && styles.lastRow, whole]}>
      <Cell />
    </View>
  );
  return isLast ? (
    <View style={[styles.last, whole]}>{row}</View>
  ) : (
    <>
      {row}
      <SettingsSectionDivider />
    </>
  );
});

const SectionTop = observer(function SectionTop({ section }: { readonly section: SettingsSection }) {
  const title = getSectionTitle(section);
  if (!title) return <View style={styles.gap} />;
  return (
    <View style={styles.top}>
      <FittingText role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </FittingText>
    </View>
  );
});

const ListEnd = () => (
  <>
    <SettingsVersionNumberView appVersion={AppInfoService.appVersion()} />
    <BottomSafeAreaSpacerView />
  </>
);

const bottom = { borderBottomLeftRadius: radii.card, borderBottomRightRadius: radii.card };
const top = { borderTopLeftRadius: radii.card, borderTopRightRadius: radii.card };
const kGap = 14;
/** Below the card only: at its sides the shadow of the last row would end where that row begins. */
const kEdge = `0 2px 0 ${MainColors.cardBack}, 0 10px 12px -8px ${MainColors.cardShadow}33`;

const styles = StyleSheet.create({
  list: { paddingHorizontal: spacing.listSide, paddingBottom: 24 },
  gap: { height: kGap },
  top: {
    ...top,
    marginTop: kGap,
    paddingTop: 13,
    paddingHorizontal: 16,
    paddingBottom: 5,
    backgroundColor: MainColors.cardBackground,
  },
  title: { fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 22, color: semantic.text },
  row: { overflow: 'hidden', backgroundColor: MainColors.cardBackground },
  last: { ...bottom, boxShadow: kEdge },
  lastRow: bottom,
  whole: top,
});
