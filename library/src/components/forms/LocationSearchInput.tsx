import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import closeIcon from '../../../assets/images/close/close.png';
import searchIcon from '../../../assets/images/search/search-light.png';
import { lightTheme as theme } from '../../theme/palettes';
import { Icon } from '../Icon';
import { ClearButton } from './ClearButton';
import { TextField } from './TextField';

interface Props extends Omit<ComponentProps<typeof TextField>, 'start' | 'end'> {
  onChangeText: (text: string) => void;
}

/** A search field for places. The caller shows the results. */
export function LocationSearchInput({ value, onChangeText, ...field }: Props) {
  const clear = (
    <ClearButton onPress={() => onChangeText('')}>
      <Icon source={closeIcon} style={styles.icon} />
    </ClearButton>
  );
  return (
    <TextField
      role="searchbox"
      maxLength={255}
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
