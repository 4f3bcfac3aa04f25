/*
 * Puts a page's inputs into a scroll view under a back button and a heading. The navigation comes
 * from the context that LightStack sets around each page, so a page using the frame passes just
 * its title and children.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { BackButton } from '~/component/bars/BackButton';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';
import { useKeyboardScroll } from '../useKeyboardScroll';

/** The look that the pages beside the sign-in share: a way back, a large title, the inputs below. */
export function LoginPageFrame({ title, children }: { title: string; children: ReactNode }) {
  // goBack is handed to the button as it is, which works because it uses no this and ignores the
  // press event.
  const navigation = usePageNavigation();
  // Goes to the scroll view as its ref. There, 'handled' lets a tap reach a button while the
  // keyboard is open, where the default would spend the first tap on closing it.
  const scroll = useKeyboardScroll();
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <BackButton tintColor={themeVars.color_text_base} onPress={navigation.goBack} />
      </View>
      <ScrollView ref={scroll} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.body}>
          <Text style={styles.title} accessibilityRole="header">
            {title}
          </Text>
          {children}
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  bar: { flexDirection: 'row' },
  content: { flexGrow: 1 },
  body: { flexGrow: 1, paddingHorizontal: 32, paddingTop: themeVars.space_xl, paddingBottom: 24, cursor: 'auto' },
  title: {
    marginBottom: 32,
    fontSize: themeVars.font_size_display,
    fontWeight: 'bold',
    color: themeVars.color_text_base,
  },
});
