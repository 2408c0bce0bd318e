/*
 * Shows the standard buttons by kind, then disabled and on a dark background. The primary,
 * secondary and tertiary groups each begin with a run through the same list of sizes, followed in
 * the first two by special cases such as themes and labels. Presses on buttons have no effect;
 * only the check box keeps state.
 */
import { useState } from 'react';
import { Images } from '@/assets/images';
import { FilmLabel } from '@/ui/buttons/FilmLabel';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { StandardCheckBoxButton } from '@/ui/buttons/StandardCheckBoxButton';
import { StandardIconCircleButton } from '@/ui/buttons/StandardIconCircleButton';
import { StandardIconPillButton } from '@/ui/buttons/StandardIconPillButton';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { StandardTertiaryButton } from '@/ui/buttons/StandardTertiaryButton';
import { StandardButtonSize } from '@/ui/buttons/standardButtonTables';
import { MainColors, semantic, ShadowStyles } from '@/ui/theme/tokens';
import { State, States } from './frame/States';

/**
 * toReversed returns a new array in the opposite of the declared order. Since the list is made
 * once and shared, the three kinds show their sizes in the same order and can be compared.
 */
const sizes = Object.values(StandardButtonSize).toReversed();
/**
 * Gives the enabled buttons something to call, so they can be pressed without consequences. The
 * disabled ones get no handler at all.
 */
const idle = () => {};

/**
 * Each use has its own state, so the enabled box and the disabled one don't affect each other.
 */
const CheckBox = ({ disabled }: { disabled?: boolean }) => {
  // The start value depends on the prop: left out, !undefined gives true and the box starts
  // checked; with disabled, !true gives false and it starts empty. The prop counts only on the
  // first render, so changing it later would not reset the box.
  const [isOn, setOn] = useState(!disabled);
  return <StandardCheckBoxButton value={isOn} onValueChange={setOn} disabled={disabled} />;
};

/**
 * After the sizes come the contents that strain the layout: a long German label in the large size,
 * a price at a fixed width of 154, and labels made of components instead of plain text. PriceLabel
 * appears with a text and, in its small form, with a price of 1200 alone. The size without
 * upper-casing repeats the word from the size row, so the two can be compared directly.
 */
const PrimaryButtons = () => (
  <States title="Primary">
    {sizes.map(size => (
      <StandardPrimaryButton key={size} buttonSize={size} onPress={idle}>
        Spielen
      </StandardPrimaryButton>
    ))}
    <StandardPrimaryButton buttonSize="small" disableUpperCasing onPress={idle}>
      Spielen
    </StandardPrimaryButton>
    <StandardPrimaryButton buttonSize="medium" buttonTheme="merlot" onPress={idle}>
      Nochmals spielen
    </StandardPrimaryButton>
    <StandardPrimaryButton buttonSize="medium" onPress={idle}>
      <PriceLabel text="Noch ein Video" price={5} />
    </StandardPrimaryButton>
    <StandardPrimaryButton buttonSize="medium" onPress={idle}>
      <FilmLabel text="Ansehen" />
    </StandardPrimaryButton>
    <StandardPrimaryButton buttonSize="small" onPress={idle}>
      <PriceLabel isSmall price={1200} />
    </StandardPrimaryButton>
    <StandardPrimaryButton buttonSize="large" onPress={idle}>
      Herausforderung annehmen
    </StandardPrimaryButton>
    <StandardPrimaryButton buttonSize="medium" fixedWidth={154} onPress={idle}>
      2,99 €
    </StandardPrimaryButton>
  </States>
);

/**
 * The icon buttons are given one dimension of the icon, a width in most cases and a height for the
 * smallest. The disabled tertiary button names no size and so shows what the component does by
 * default. On velvet, the tertiary button takes the light theme, while the last button brings its
 * own font, gradient and shadow colours through buttonStyle instead of a theme.
 */
export default function StandardButtons() {
  return (
    <>
      <PrimaryButtons />
      <States title="Secondary">
        {sizes.map(size => (
          <StandardSecondaryButton key={size} buttonSize={size} onPress={idle}>
            Revanche
          </StandardSecondaryButton>
        ))}
        <StandardSecondaryButton buttonSize="small" buttonTheme="merlot" onPress={idle}>
          Überspringen
        </StandardSecondaryButton>
      </States>
      <States title="Tertiary">
        {sizes.map(size => (
          <StandardTertiaryButton key={size} buttonSize={size} onPress={idle}>
            Später
          </StandardTertiaryButton>
        ))}
      </States>
      <States title="Icons">
        <StandardIconCircleButton
          buttonSize="fab"
          source={Images.button_fab_plus_off}
          iconWidth={36}
          style={ShadowStyles.fab}
          onPress={idle}
        />
        <StandardIconCircleButton buttonSize="small" source={Images.chat_bubble_blue} iconWidth={16} onPress={idle} />
        <StandardIconCircleButton
          buttonSize="small"
          buttonType="Secondary"
          buttonTheme="merlot"
          source={Images.chat_bubble_blue}
          iconWidth={16}
          onPress={idle}
        />
        <StandardIconCircleButton
          buttonSize="extraSmall"
          buttonTheme="merlot"
          source={Images.icon_info_badge_off}
          iconHeight={12}
          onPress={idle}
        />
        <StandardIconPillButton buttonSize="small" source={Images.chat_bubble_blue} iconWidth={18} onPress={idle} />
        <StandardIconPillButton
          buttonSize="small"
          buttonType="Secondary"
          source={Images.icon_share}
          iconWidth={18}
          onPress={idle}
        />
        <State name="check box">
          <CheckBox />
        </State>
      </States>
      <States title="Disabled">
        <StandardPrimaryButton buttonSize="large" disabled>
          Spielen
        </StandardPrimaryButton>
        <StandardSecondaryButton buttonSize="small" disabled>
          Löschen
        </StandardSecondaryButton>
        <StandardTertiaryButton disabled>Später</StandardTertiaryButton>
        <CheckBox disabled />
      </States>
      <States title="On velvet" background={semantic.velvet[0]}>
        <StandardPrimaryButton buttonSize="large" onPress={idle}>
          Spielen
        </StandardPrimaryButton>
        <StandardSecondaryButton buttonSize="medium" onPress={idle}>
          Revanche
        </StandardSecondaryButton>
        <StandardTertiaryButton buttonTheme="light" buttonSize="medium" onPress={idle}>
          Später
        </StandardTertiaryButton>
        <StandardPrimaryButton
          buttonSize="medium"
          buttonStyle={{
            fontColor: '#4A2A1E',
            gradientTopColor: '#FFD773',
            gradientBottomColor: MainColors.tileBackground,
            shadowColor: '#B5650C',
          }}
          onPress={idle}
        >
          Own colours
        </StandardPrimaryButton>
      </States>
    </>
  );
}
