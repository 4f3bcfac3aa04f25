import { Image, Pressable, StyleSheet, Text, View, type ImageSourcePropType } from 'react-native';
import { SlideUp } from './SlideUp';
import { themeVars } from '../../theme/theme';

interface ShareChoice {
  title: string;
  /** One of src/images/share. */
  icon: ImageSourcePropType;
  onPress: () => void;
}

interface ShareSheetProps {
  visible: boolean;
  onClose: () => void;
  choices: ShareChoice[];
}

/** Asks where to share something. It closes before the choice takes effect. */
export const ShareSheet = ({ visible, onClose, choices }: ShareSheetProps) => (
  <SlideUp visible={visible} onClose={onClose}>
    <View style={styles.choices}>
      {choices.map(({ title, icon, onPress }) => (
        <Pressable
          key={title}
          accessibilityRole="button"
          style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
          onPress={() => {
            onClose();
            onPress();
          }}
        >
          <Image source={icon} style={styles.icon} />
          <Text style={styles.title}>{title}</Text>
        </Pressable>
      ))}
    </View>
    <Pressable
      accessibilityRole="button"
      style={({ pressed }) => [styles.cancel, pressed && styles.pressed]}
      onPress={onClose}
    >
      <Text style={styles.cancelText}>取消</Text>
    </Pressable>
  </SlideUp>
);

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: themeVars.space_xl * 1.5 },
  choice: { minWidth: 96, alignItems: 'center', padding: themeVars.space_md },
  pressed: { opacity: 0.6 },
  icon: { width: 48, height: 48, borderRadius: 24 },
  title: { marginTop: themeVars.space_md, fontSize: themeVars.font_size_base, color: themeVars.color_text_base },
  cancel: {
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: themeVars.space_md,
    borderTopColor: themeVars.color_fill_base,
  },
  cancelText: { fontSize: themeVars.font_size_heading, color: themeVars.color_text_base },
});
