import type { ComponentProps, ReactNode } from 'react';
import { useAnnouncement } from '../../platform/accessibility';
import { BodyText_12 } from '../../theme/text';

interface Props extends Omit<ComponentProps<typeof BodyText_12>, 'children' | 'role'> {
  /** Without a text, nothing is shown. */
  text?: string;
  /** What screen readers on phones say in place of the text. */
  spoken?: string;
  /** The component of another text size. */
  Size?: (props: ComponentProps<typeof BodyText_12>) => ReactNode;
}

/**
 * A text that screen readers speak when it appears, such as why something has failed. Browsers do so for the role
 * "alert", which phones ignore.
 */
export function AlertText({ text, spoken = text, Size = BodyText_12, ...props }: Props) {
  useAnnouncement(text && spoken);
  return (
    !!text && (
      <Size {...props} role="alert">
        {text}
      </Size>
    )
  );
}
