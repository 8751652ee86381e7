import type { ComponentProps } from 'react';
import emptyRadio from '../../assets/images/radio-buttonInActive/radiobutton.png';
import selectedRadio from '../../assets/images/radio_button_Active/radiobutton-active.png';
import { ofWidth } from '../theme/sizes';
import { Icon } from './Icon';

interface Props extends Omit<ComponentProps<typeof Icon>, 'source' | 'isMirrored'> {
  isSelected?: boolean;
}

/** The circle of a radio button. The row around it has the ARIA role. */
export const RadioMark = ({ isSelected, style, ...rest }: Props) => (
  <Icon {...rest} source={isSelected ? selectedRadio : emptyRadio} style={[SIZE, style]} />
);

const SIZE = { width: ofWidth(6.4), height: ofWidth(6.4) };
