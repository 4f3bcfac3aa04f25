import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { themeText, themeVars } from '~/theme/theme';
import { PlaceButton, type PlaceButtonProps } from './PlaceButton';

interface PaperHeaderProps extends PlaceButtonProps {
  title?: string;
  /** In place of the title. */
  children?: ReactNode;
}

/** Over a question: what is answered, which question this is, and the way to all others. */
export const PaperHeader = ({ title, children, ...place }: PaperHeaderProps) => (
  <View style={styles.bar}>
    <View style={styles.left}>
      {children ?? (
        <Text style={styles.title} numberOfLines={2}>
          {title}
        </Text>
      )}
    </View>
    {place.count > 0 && <PlaceButton {...place} />}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  left: { flex: 1 },
  title: { ...themeText.title, fontWeight: 'bold' },
});
