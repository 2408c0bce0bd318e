/*
 * Builds the renderer of a plain placeholder dialog for a popup key.
 */
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';

/**
 * Splits where a small letter meets a capital: "AfterTurnUX" becomes "After Turn UX", its last two
 * capitals staying together.
 */
const wordsOf = (key: string): string => key.replaceAll(/(?<=[a-z])(?=[A-Z])/g, ' ');

export const renderStandIn = (key: string) => () => (
  <StandardDialog
    title={wordsOf(key)}
    message="This dialog stands in for a popup that is still to come."
    buttonText="OK"
  />
);
