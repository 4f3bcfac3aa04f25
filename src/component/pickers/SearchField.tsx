import { Image, StyleSheet, TextInput, View } from 'react-native';
import { themeVars } from '../../theme/theme';

interface SearchFieldProps {
  placeholder: string;
  onChangeText: (text: string) => void;
}

/** Searches while one types; the keyboard's own search key has nothing left to do. */
export const SearchField = ({ placeholder, onChangeText }: SearchFieldProps) => (
  <View style={styles.field}>
    <Image source={require('../../images/common/search.png')} style={styles.icon} />
    <TextInput
      placeholder={placeholder}
      placeholderTextColor={themeVars.color_text_light_grey}
      underlineColorAndroid="transparent"
      accessibilityLabel={placeholder}
      returnKeyType="search"
      autoCorrect={false}
      onChangeText={onChangeText}
      style={styles.input}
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
  icon: { width: 16, height: 16 },
  input: {
    flex: 1,
    minHeight: 40,
    marginLeft: themeVars.space_md,
    padding: 0,
    fontSize: themeVars.font_size_base,
    color: themeVars.color_text_base,
  },
});
