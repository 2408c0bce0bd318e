import { StandardPrimaryButton, type StandardPrimaryButtonProps } from './StandardPrimaryButton';

/** The paler button beside the one that acts. */
export const StandardSecondaryButton = (props: StandardPrimaryButtonProps) => (
  <StandardPrimaryButton buttonType="Secondary" {...props} />
);
