import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { StandardCheckBoxButton } from '@/ui/buttons/StandardCheckBoxButton';
import { StandardIconCircleButton, type StandardIconCircleButtonProps } from '@/ui/buttons/StandardIconCircleButton';
import { StandardIconPillButton } from '@/ui/buttons/StandardIconPillButton';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { StandardTertiaryButton } from '@/ui/buttons/StandardTertiaryButton';
import { StandardButtonSize } from '@/ui/buttons/standardButtonTables';
import { MainColors, semantic, ShadowStyles } from '@/ui/theme/tokens';
import { debugMenuStyles } from '../menu/debugMenuStyles';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';

/** Every kind of standard button in its sizes and colours, and as it looks when it is disabled. */
export class DebugMenuSectionUXClarityStandardButtons {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Standard buttons');
    // The priorities keep the order.
    Object.entries(blocks).forEach(([title, draw], index) => {
      section.addCell(Object.assign(() => <Block title={title}>{draw()}</Block>, { title, priority: -index }));
    });
    return section;
  }
}

const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.block}>
    <Text style={[debugMenuStyles.subSectionHeaderText, styles.title]}>{title}</Text>
    {children}
  </View>
);

const Row = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

const pills = (
  <Row>
    <StandardIconPillButton buttonSize="small" source={Images.chat_bubble_blue} iconWidth={18} />
    <StandardIconPillButton
      buttonSize="small"
      buttonType="Secondary"
      buttonTheme="merlot"
      source={Images.chat_bubble_blue}
      iconWidth={18}
    />
  </Row>
);

const Circles = (props: Pick<StandardIconCircleButtonProps, 'buttonSize' | 'iconWidth'>) => (
  <Row>
    <StandardIconCircleButton {...props} source={Images.chat_bubble_blue} />
    <StandardIconCircleButton {...props} buttonType="Secondary" buttonTheme="merlot" source={Images.chat_bubble_blue} />
  </Row>
);

const DebugStandardCheckBoxButton = () => <StandardCheckBoxButton disabled value={false} />;

const blocks: Record<string, () => ReactNode> = {
  PRIMARY: () => (
    <>
      <StandardPrimaryButton buttonSize="small">
        <Image source={Images.icon_watch_to_earn} style={styles.watch} /> {loc('w2e_powerups_watch_button')}
      </StandardPrimaryButton>
      <StandardPrimaryButton buttonSize="medium">
        <PriceLabel text={loc('w2e_watch_another_video')} price={5} />
      </StandardPrimaryButton>
      <StandardPrimaryButton buttonSize="large">Testing...</StandardPrimaryButton>
      <StandardPrimaryButton buttonSize="extraLarge">Testing...</StandardPrimaryButton>
    </>
  ),
  SECONDARY: () =>
    Object.values(StandardButtonSize).map(size => (
      <StandardSecondaryButton key={size} buttonSize={size}>
        Testing...
      </StandardSecondaryButton>
    )),
  'ICON PILL': () => (
    <>
      {pills}
      {pills}
    </>
  ),
  'ICON CIRCLE': () => (
    <>
      <Circles buttonSize="small" iconWidth={16} />
      <Circles buttonSize="extraSmall" iconWidth={12} />
    </>
  ),
  DISABLED: () => (
    <>
      <DebugStandardCheckBoxButton />
      <StandardIconPillButton disabled buttonSize="small" source={Images.chat_bubble_blue} iconWidth={18} />
      <StandardIconCircleButton
        disabled
        buttonSize="fab"
        source={Images.button_fab_plus_off}
        iconWidth={36}
        style={ShadowStyles.fab}
      />
      <StandardIconCircleButton disabled buttonSize="small" source={Images.chat_bubble_blue} iconWidth={16} />
      <StandardPrimaryButton disabled buttonSize="small">
        Testing...
      </StandardPrimaryButton>
      <StandardSecondaryButton disabled buttonSize="small">
        Testing...
      </StandardSecondaryButton>
      <View style={styles.velvet}>
        <StandardTertiaryButton disabled buttonSize="small" buttonTheme="light">
          Testing...
        </StandardTertiaryButton>
      </View>
    </>
  ),
};

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 14, marginTop: 1, padding: 14, backgroundColor: MainColors.cardBackground },
  title: { alignSelf: 'flex-start' },
  row: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-around' },
  watch: { width: 20, height: 16, transform: [{ translateY: 3 }] },
  /** Light text needs it. */
  velvet: { borderRadius: 16, backgroundColor: semantic.velvet[0] },
});
