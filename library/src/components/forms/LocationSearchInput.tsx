import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { resourceClose } from '../../images';
import { lightTheme as theme } from '../../theme/palettes';
import { Icon } from '../Icon';
import { ClearButton } from './ClearButton';
import { TextField } from './TextField';

const searchIcon: number = require('../../../assets/images/search/search-light.png');

interface Props extends Omit<ComponentProps<typeof TextField>, 'start' | 'end'> {
  onChangeText: (text: string) => void;
}

/** A search field for places. The caller shows the results. */
export function LocationSearchInput({ value, onChangeText, ...field }: Props) {
  const clear = (
    <ClearButton onPress={() => onChangeText('')}>
      <Icon source={resourceClose} style={styles.icon} />
    </ClearButton>
  );
  return (
    <TextField
      role="searchbox"
      maxLength={255}
      autoCorrect={false}
      returnKeyType="search"
      {...field}
      value={value}
      onChangeText={onChangeText}
      start={<Icon source={searchIcon} color={theme.gray} style={styles.icon} />}
      end={!!value && clear}
      style={styles.input}
    />
  );
}

const styles = StyleSheet.create({
  icon: { width: 20, height: 20 },
  input: { marginHorizontal: 10 },
});
