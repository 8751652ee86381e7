import type { Device } from './device';
import type { Tell } from './modules/coverApp';
import type { View } from './views/view';

const HEIGHT = 300;

/** Opens and closes the keyboard. An iPhone reports this before and after the change, Android only after it. */
export const keyboard = (device: Device, tell: Tell) => (isOpen: boolean) => {
  const height = isOpen ? HEIGHT : 0;
  if (device.keyboardHeight === height) return;
  device.keyboardHeight = height;
  const event = {
    endCoordinates: { screenX: 0, screenY: device.height - height, width: device.width, height },
    ...(device.platform === 'ios' && { duration: 250, easing: 'keyboard' }),
  };
  for (const moment of device.platform === 'ios' ? ['Will', 'Did'] : ['Did'])
    tell(`keyboard${moment}${isOpen ? 'Show' : 'Hide'}`, event);
};

/** What a key types. On an iPhone's usual keyboard an apostrophe is a curved one. */
const typed = (keys: string, { props }: View, { platform }: Device) =>
  platform === 'ios' && [undefined, 'default'].includes(props.keyboardType as string | undefined)
    ? keys.replaceAll("'", '’')
    : keys;

/**
 * The text before the cursor after keys have been pressed, in place of `before`. `after` stands behind the cursor. A field
 * takes no more characters than its `maxLength`. An iPhone's field that is too long already ignores all keys, even "⌫".
 */
export function afterKeys(field: View, device: Device, before: string, keys: string, after = '') {
  const space = Number(field.props.maxLength ?? Infinity) - after.length;
  if (keys === '⌫') {
    const isStuck = device.platform === 'ios' && before.length - 1 >= space;
    return isStuck ? before : before.slice(0, -1);
  }
  const added = typed(keys, field, device).slice(0, Math.max(0, space - before.length));
  return before + added;
}
