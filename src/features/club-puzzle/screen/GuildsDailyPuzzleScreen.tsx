import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ScreenSize } from '@/core/device/ScreenSize';
import { BelowTabletBanner } from '@/shell/headers/BelowTabletBanner';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { useTopInset } from '@/ui/layout/topInset';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import '../texts/puzzleTexts';
import { GuildsDailyPuzzleBackground } from './GuildsDailyPuzzleBackground';
import { GuildsDailyPuzzleBoard } from './GuildsDailyPuzzleBoard';
import { GuildsDailyPuzzleHeader } from './GuildsDailyPuzzleHeader';
import { PuzzleKeyboard } from './PuzzleKeyboard';
import { PuzzleVisit } from './PuzzleVisit';

/** On a tablet the puzzle is as wide as a phone. */
const kTabletWidth = 390;
const kTabletHeight = 844;

/** The daily puzzle. */
export default observer(function GuildsDailyPuzzleScreen() {
  const [visit] = useState(() => new PuzzleVisit());
  useEffect(() => visit.enter(), [visit]);
  const { hasPartialGameData, isDebugMode } = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
  return (
    <BelowTabletBanner name={NavigationRouteName.GuildsDailyPuzzle}>
      <ScreenWithLoadingSpinner
        name="GuildsDailyPuzzleScreen"
        isLoading={visit.isLoading && hasPartialGameData}
        renderContentWhileLoading
        blurBackground
        includeOfflineGamelist
        hasHeaderInside
        showOfflineOverlay={!isDebugMode}
      >
        <StatusBar barStyle="light-content" />
        <Page visit={visit} />
      </ScreenWithLoadingSpinner>
    </BelowTabletBanner>
  );
});

const Page = observer(function Page({ visit }: { readonly visit: PuzzleVisit }) {
  const { currentGame } = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
  const width = DeviceInfoService.usesTabletUI() ? kTabletWidth : undefined;
  const insets = { paddingTop: useTopInset(), paddingBottom: ScreenSize.bottomBarHeight() + 8 };
  return (
    <GuildsDailyPuzzleBackground style={[styles.page, insets]}>
      <View style={width ? styles.column : styles.whole}>
        <GuildsDailyPuzzleHeader />
        <GuildsDailyPuzzleBoard ref={visit.board} game={currentGame} {...(width && { width })} />
        {currentGame?.board && <PuzzleKeyboard width={width} />}
      </View>
    </GuildsDailyPuzzleBackground>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center' },
  whole: { flex: 1 },
  column: { alignSelf: 'center', flex: 1, width: kTabletWidth, maxHeight: kTabletHeight },
});
