import { StyleSheet, TextInput, View } from 'react-native';
import { themeVars } from '~/theme/theme';
import { IconFont } from '../pictures/IconFont';

interface SearchFieldProps {
  placeholder: string;
  onChangeText?: (text: string) => void;
  /** Called by the keyboard's own search key. */
  onSubmit?: (text: string) => void;
  /** Of the field itself; in a bar it is lower. */
  height?: number;
}

/** Searches while one types, or at the keyboard's own search key: without the blanks that keyboards leave. */
export const SearchField = ({ placeholder, onChangeText, onSubmit, height = 40 }: SearchFieldProps) => (
  <View style={styles.field}>
    <IconFont name="search" size={16} color={themeVars.color_text_light_grey} />
    <TextInput
      placeholder={placeholder}
      placeholderTextColor={themeVars.color_text_light_grey}
      underlineColorAndroid="transparent"
      accessibilityLabel={placeholder}
      returnKeyType="search"
      autoCorrect={false}
      onChangeText={(text) => onChangeText?.(text.trim())}
      onSubmitEditing={({ nativeEvent }) => onSubmit?.(nativeEvent.text.trim())}
      style={[styles.input, { minHeight: height }]}
    />
  </View>
);

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    margin: themeVars.space_md,
    paddingHorizontal: themeVars.space_lg,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill,
  },
  input: {
    flex: 1,
    minWidth: 0, // a browser's input would keep its own width
    marginLeft: themeVars.space_md,
    padding: 0,
    fontSize: themeVars.font_size_base,
    color: themeVars.color_text_base,
  },
});
