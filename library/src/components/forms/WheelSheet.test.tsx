import type { ReactNode } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test, vi } from 'vitest';
import { WheelSheet } from './WheelSheet';

const buttons = vi.hoisted((): { onPress: () => void }[] => []);
vi.mock('../../platform/Pressable', () => ({ Pressable: (button: never) => void buttons.push(button) }));
vi.mock('../Sheet', () => ({ Sheet: ({ children }: { children: ReactNode }) => children }));
vi.mock('react-native-safe-area-context', () => ({}));

test.each([
  ['selects the last row', 'a product has fewer units left', [1, 2], 2],
  ['closes the wheel', 'a product is sold out', [], undefined],
])('"Done" %s if, since the wheel was opened, %s', (_, __, left, expected) => {
  const chosen = vi.fn();
  const onClose = vi.fn();
  const options = left.map((value) => ({ label: `${value}`, value }));
  const onChoose = ({ value }: { value: number }) => chosen(value);
  renderToStaticMarkup(
    <WheelSheet title="Quantity" options={options} current={9} onChoose={onChoose} onClose={onClose} />,
  );
  const [done] = buttons.splice(0);
  done.onPress();
  expect([chosen.mock.calls[0]?.[0], onClose.mock.calls.length]).toEqual([expected, expected ? 0 : 1]);
});
