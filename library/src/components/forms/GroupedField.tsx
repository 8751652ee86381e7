import { type ComponentProps, useRef, useState } from 'react';
import { groupedNumber, regrouped } from '../../domain/validation';
import { cursorAfter } from '../../platform/keyboard';
import { TextField } from './TextField';

interface Props extends ComponentProps<typeof TextField> {
  /** Writes what was typed in groups. By default these are the four digits of card numbers. */
  write?: (text: string) => string;
}

/** A text field for a number that is written in groups. The cursor stays where the shopper types. */
export function GroupedField({ value = '', write = groupedNumber, onChangeText, ...field }: Props) {
  /** Where the cursor moves. Phones put it back there until this is undefined. */
  const [cursor, setCursor] = useState<{ start: number; end: number }>();
  /** Phones tell the place of the cursor with a change, and then once more. */
  const told = useRef<number>(undefined);
  return (
    <TextField
      keyboardType="number-pad"
      {...field}
      value={value}
      selection={cursor}
      onChange={(event) => {
        told.current = cursorAfter(event);
        const written = regrouped(write, value, event.nativeEvent.text, told.current);
        setCursor({ start: written.cursor, end: written.cursor });
        onChangeText?.(written.text);
      }}
      onSelectionChange={({ nativeEvent: { selection } }) => {
        if (selection.start !== told.current) setCursor(undefined);
        told.current = undefined;
      }}
    />
  );
}
