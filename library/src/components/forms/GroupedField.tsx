import { type ComponentProps, useRef, useState } from 'react';
import { groupedNumber, regroupDigits } from '../../domain/validation';
import { cursorAfter } from '../../platform/keyboard';
import { TextField } from './TextField';

interface Props extends ComponentProps<typeof TextField> {
  /** Divides the typed text into groups: by default groups of four digits, as on a card. */
  group?: (text: string) => string;
}

/** A text field for a number that is written in groups. The cursor stays where the shopper types. */
export function GroupedField({ value = '', group = groupedNumber, onChangeText, ...field }: Props) {
  /** The position to which a change has moved the cursor. As long as it is set, phones keep the cursor there. */
  const [cursor, setCursor] = useState<{ start: number; end: number }>();
  /**
   * The cursor's position after typing. Phones report it twice: with the change, and in a selection event, which has to be
   * ignored.
   */
  const typedCursor = useRef<number>(undefined);
  return (
    <TextField
      keyboardType="number-pad"
      {...field}
      value={value}
      selection={cursor}
      onChange={(event) => {
        typedCursor.current = cursorAfter(event);
        const written = regroupDigits(group, value, event.nativeEvent.text, typedCursor.current);
        setCursor({ start: written.cursor, end: written.cursor });
        onChangeText?.(written.text);
      }}
      onSelectionChange={({ nativeEvent: { selection } }) => {
        if (selection.start !== typedCursor.current) setCursor(undefined);
        typedCursor.current = undefined;
      }}
    />
  );
}
