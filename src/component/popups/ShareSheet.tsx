/*
 * Shows a row of round icons with titles on a sheet, and a cancel button below. The owner holds
 * `visible`: each way of closing only calls `onClose`, and the sheet goes once the owner has
 * changed it.
 */
import { Image, StyleSheet, Text, View, type ImageSourcePropType } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import { Popup } from './Popup';

/**
 * The title is also the key in the row, so two choices of one sheet need different titles.
 */
interface ShareChoice {
  title: string;
  /** One of src/images/share. */
  icon: ImageSourcePropType;
  /**
   * Runs after `onClose` has been called, or alone when the sheet stays open.
   */
  onPress: () => void;
}

interface ShareSheetProps {
  visible: boolean;
  /**
   * Called by the cancel button, a tap outside, the back key and, unless the sheet stays open,
   * each choice.
   */
  onClose: () => void;
  /** A choice leaves it open, for the next one. */
  staysOpen?: boolean;
  /**
   * They stand in one row that doesn't wrap; at a least width of 96, four of them take 384.
   */
  choices: ShareChoice[];
}

/** Asks where to share something. Unless it stays open, it closes before the choice takes effect. */
export const ShareSheet = ({ visible, onClose, staysOpen, choices }: ShareSheetProps) => (
  <Popup visible={visible} onClose={onClose}>
    <View style={styles.choices}>
      {choices.map(({ title, icon, onPress }) => (
        <Touch
          key={title}
          style={styles.choice}
          onPress={() => {
            // Closing comes first, so that a choice which makes the owner show the sheet again
            // isn't undone by it.
            if (!staysOpen) onClose();
            onPress();
          }}
        >
          <Image source={icon} style={styles.icon} />
          <Text style={styles.title}>{title}</Text>
        </Touch>
      ))}
    </View>
    <Touch style={styles.cancel} onPress={onClose}>
      <Text style={styles.cancelText}>取消</Text>
    </Touch>
  </Popup>
);

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: themeVars.space_xl * 1.5 },
  choice: { minWidth: 96, alignItems: 'center', padding: themeVars.space_md },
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
