/*
 * Turns the joined paths of a wish into a row of small pictures that scrolls sideways. One list of
 * full addresses feeds both the row and the viewer, so the index of a tapped picture fits there as
 * well.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { getBaseConfig } from '~/core/environment';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';
import { pathsOf } from '../progress';

/** Pictures side by side; a tap shows one large. */
export function PictureStrip({ joined }: { joined?: string }) {
  const navigation = usePageNavigation();
  const images = pathsOf(joined).map((path) => ({ url: getBaseConfig() + path, type: 'photo' }));
  // An empty list gives `false`, which React draws as nothing. Keys go by place, so a path that
  // occurs twice causes no clash.
  return (
    images.length > 0 && (
      <ScrollView horizontal contentContainerStyle={styles.strip}>
        {images.map(({ url }, index) => (
          <Touch
            key={index}
            accessibilityLabel={`图片${index + 1}`}
            onPress={() => navigation.navigate('LGImageViewer', { images, index })}
          >
            <CachedImage source={{ uri: url }} style={styles.picture} />
          </Touch>
        ))}
      </ScrollView>
    )
  );
}

const styles = StyleSheet.create({
  strip: { gap: themeVars.space_md },
  picture: { width: 120, height: 80, borderRadius: themeVars.radius_sm, overflow: 'hidden' },
});
