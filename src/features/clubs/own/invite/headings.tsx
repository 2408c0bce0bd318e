import { isValidElement, type ReactElement } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { loc } from '@/core/text/loc';
import { FittingText } from '@/ui/platform/FittingText';
import { ClubPrimaryColors, DividerColors, Fonts, FontNames, NeutralColors, ShadowStyles } from '@/ui/theme/tokens';

interface SectionHeaderProps {
  readonly content: string | ReactElement;
  readonly style?: StyleProp<ViewStyle>;
}

/** Over the players of a kind. */
export const GuildsInviteSectionHeader = ({ content, style }: SectionHeaderProps) => (
  <View style={[styles.header, style]}>
    {isValidElement(content) ? (
      content
    ) : (
      <FittingText role="heading" numberOfLines={1} style={styles.title}>
        {content}
      </FittingText>
    )}
  </View>
);

interface CounterProps {
  readonly count: number;
  readonly max: number;
}

/** How many are chosen. */
export const GuildsInviteSelectedCounter = ({ count, max }: CounterProps) => (
  <GuildsInviteSectionHeader
    style={styles.counter}
    content={
      <FittingText numberOfLines={1} style={styles.title}>
        {loc('guilds_invite_counter_header')}{' '}
        <Text style={count > 0 && styles.chosen}>
          {count}/{max}
        </Text>
      </FittingText>
    }
  />
);

const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 50,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: DividerColors.grey,
    backgroundColor: NeutralColors.white,
  },
  title: { ...Fonts.largeCta, fontFamily: FontNames.museo700, color: NeutralColors.quillInk },
  counter: { borderTopWidth: 0, borderBottomWidth: 0, ...ShadowStyles.header },
  chosen: { color: ClubPrimaryColors.purple },
});
