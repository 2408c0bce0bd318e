import { StyleSheet } from 'react-native';
import { FontNames, NeutralColors, PrimaryColors, radii } from '@/ui/theme/tokens';

/** Beside the choices. */
export const kDialogPadding = 20;

/** Choices lie flat; the selected one is framed. */
export const choiceStyles = StyleSheet.create({
  choice: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.cell,
    backgroundColor: NeutralColors.downFeather,
  },
  selected: { backgroundColor: NeutralColors.white, boxShadow: `0 0 0 2.5px ${PrimaryColors.denim}` },
  selectedText: { fontFamily: FontNames.museo700 },
});
