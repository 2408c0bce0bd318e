/*
 * Lays out a screen of cards about the player's club: a header, then a spinner, a replacement or a
 * scrolling column. The caller brings the cards and says whether they are loading. The connection
 * is read here, so the callers need not ask for it.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode, Ref } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { ClubNeutralColors, spacing } from '@/ui/theme/tokens';
import { GuildsSecondaryScreenHeader } from '../own/GuildsSecondaryScreenHeader';
import { useOwnGuild } from '../own/useOwnGuild';

interface ClubListScreenProps {
  /** For the log, when it loads too long. */
  readonly name: string;
  readonly title: string;
  /**
   * Heeded only while online. Without a connection the spinner would wait for an answer that
   * cannot come, so the content is shown as it is.
   */
  readonly isLoading: boolean;
  /** Takes the cards' place where there are none. */
  readonly instead?: ReactNode;
  /** In the head, below the title. */
  readonly head?: ReactNode;
  /**
   * Handed on to the ScrollView, so it is empty while instead is shown.
   */
  readonly list?: Ref<ScrollViewInstance>;
  readonly children: ReactNode;
}

/** A few cards about the player's club below each other, under the clubs' head. */
export const ClubListScreen = observer(function ClubListScreen(props: ClubListScreenProps) {
  const { name, title, isLoading, instead, head, list, children } = props;
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  useOwnGuild();
  return (
    <View style={styles.screen}>
      <GuildsSecondaryScreenHeader title={title}>{head}</GuildsSecondaryScreenHeader>
      <ScreenWithLoadingSpinner name={name} isLoading={isOnline && isLoading} style={styles.screen}>
        {instead || (
          <ScrollView ref={list} style={styles.screen} contentContainerStyle={styles.cards}>
            {children}
          </ScrollView>
        )}
      </ScreenWithLoadingSpinner>
    </View>
  );
});

/**
 * On a screen 800 wide the column is 560 and centred. On one of 400 it takes the full width.
 */
const kWidth = 560;

/**
 * Evaluated once, when the module loads, and so is the safe area. The bottom padding is the larger
 * of the two values, not their sum.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ClubNeutralColors.bg },
  cards: {
    width: '100%',
    maxWidth: kWidth,
    alignSelf: 'center',
    gap: 12,
    padding: spacing.listSide,
    paddingBottom: Math.max(spacing.listSide, DeviceInfoService.safeArea().bottom),
  },
});
