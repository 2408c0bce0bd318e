import { Children, isValidElement, type ReactNode } from 'react';

/** The plain text of a text element and of the pieces in it, for logs. */
export const extractBreadcrumbString = (text: ReactNode): string =>
  Children.toArray(text)
    .map(piece => {
      if (isValidElement<{ children?: ReactNode }>(piece)) return extractBreadcrumbString(piece.props.children);
      return typeof piece === 'object' ? '' : piece;
    })
    .join('');
