/*
 * Shows the picked pictures as square tiles that wrap, led by an add tile while more may be added,
 * with a cancel and an upload button below. It keeps no state: each press goes to a callback, and
 * the owner changes `picks` in answer.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { PickedMedia } from '~/platform/mediaPicker.types';
import { themeVars } from '~/theme/theme';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { Touch } from '../buttons/Touch';
import { IconFont } from './IconFont';

interface UploadPanelProps {
  /**
   * The path serves as the key of a tile, so the same path must not occur twice.
   */
  picks: PickedMedia[];
  /** Missing once there are enough. */
  onAdd?: () => void;
  /**
   * Gets the place in `picks`, counted from 0, though the spoken labels count from 1. Without it
   * the pictures can't be pressed, but they can still be removed.
   */
  onView?: (place: number) => void;
  /**
   * Gets the pick itself rather than its place.
   */
  onRemove: (pick: PickedMedia) => void;
  onPublish: () => unknown;
  onCancel: () => void;
}

/** The pictures that are about to go into the album. */
export const UploadPanel = ({ picks, onAdd, onView, onRemove, onPublish, onCancel }: UploadPanelProps) => (
  <View style={styles.panel}>
    <View style={styles.picks}>
      {onAdd && (
        <Touch accessibilityLabel="添加照片" style={[styles.pick, styles.add]} onPress={onAdd}>
          <IconFont name="plus" size={32} color={themeVars.color_text_light_grey} />
        </Touch>
      )}
      {picks.map((pick, place) => (
        <View key={pick.path}>
          <Touch accessibilityLabel={`待上传照片${place + 1}`} disabled={!onView} onPress={() => onView?.(place)}>
            <Image source={{ uri: pick.path }} style={styles.pick} />
          </Touch>
          <Touch accessibilityLabel={`移除照片${place + 1}`} style={styles.remove} onPress={() => onRemove(pick)}>
            <IconFont name="close" size={12} color={themeVars.color_fill} />
          </Touch>
        </View>
      ))}
    </View>
    <View style={styles.buttons}>
      <PrimaryButton title="取消" hollow style={styles.button} onPress={onCancel} />
      <PrimaryButton title="上传" style={styles.button} onPress={onPublish} />
    </View>
  </View>
);

/**
 * Shared by the add tile and the pictures, so that they line up when the row wraps.
 */
const side = 79;

const styles = StyleSheet.create({
  panel: { padding: themeVars.space_lg, backgroundColor: themeVars.color_fill },
  picks: { flexDirection: 'row', flexWrap: 'wrap', gap: themeVars.space_md },
  pick: { width: side, height: side },
  add: { alignItems: 'center', justifyContent: 'center', backgroundColor: themeVars.color_fill_base },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    padding: themeVars.space_xs,
    backgroundColor: themeVars.color_on_picture,
  },
  buttons: { flexDirection: 'row', gap: themeVars.space_lg, marginTop: themeVars.space_lg },
  button: { flex: 1 },
});
