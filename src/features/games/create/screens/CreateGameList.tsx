import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { Card } from '@/ui/controls/cards';
import { BottomSafeAreaSpacerView } from '@/ui/layout/BottomSafeAreaSpacerView';
import { FontNames, NeutralColors, spacing } from '@/ui/theme/tokens';
import { CreateGameOption, type CreateGameRow } from '../../slots';
import type { CreateGameSection } from '../stores/CreateGameScreenStore';
import { onceWithin } from '@/core/utils/onceWithin';
import { CreateGameListCell } from './CreateGameListCell';
import SmartMatchCell from './SmartMatchCell';

/** Only the first of two presses within this time counts, whichever rows they are on. */
const kPause = 500;

/** The ways to play that are open to the player. */
export const CreateGameList = observer(function CreateGameList() {
  const { sections } = DependencyContainer.get(ScreenStoreTypes.CreateGame);
  const [isNewPress] = useState(() => onceWithin(kPause));
  const press = (row: CreateGameRow) => {
    if (isNewPress()) row.onPress();
  };
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {sections.map(section => (
        <Section key={section.title} section={section} onPress={press} />
      ))}
      <BottomSafeAreaSpacerView style={styles.end} />
    </ScrollView>
  );
});

interface SectionProps {
  readonly section: CreateGameSection;
  readonly onPress: (row: CreateGameRow) => void;
}

const Section = ({ section: { title, data }, onPress }: SectionProps) => (
  <>
    {!DeviceInfoService.usesTabletUI() && (
      <Text role="heading" style={styles.title}>
        {title.toLocaleUpperCase()}
      </Text>
    )}
    <Card style={styles.card}>
      {data.map((row, index) => {
        const includeDivider = index < data.length - 1;
        return row.optionType === CreateGameOption.SmartMatch ? (
          <SmartMatchCell
            key={row.primaryLabel}
            createType={GameCreateType.CreateGameSmartMatchButton}
            suppressStartGame
            includeDivider={includeDivider}
            onPressed={() => onPress(row)}
          />
        ) : (
          <CreateGameListCell
            key={row.primaryLabel}
            row={row}
            includeDivider={includeDivider}
            onPress={() => onPress(row)}
          />
        );
      })}
    </Card>
  </>
);

const styles = StyleSheet.create({
  list: { paddingHorizontal: spacing.listSide },
  title: {
    marginTop: spacing.cardGap,
    marginLeft: 4,
    fontFamily: FontNames.museo700,
    fontSize: 14,
    letterSpacing: 0.5,
    color: NeutralColors.slate,
  },
  card: { marginTop: 8, padding: 0, overflow: 'hidden' },
  end: { marginBottom: spacing.cardGap },
});
