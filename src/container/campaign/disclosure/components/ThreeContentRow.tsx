/*
 * Draws one article as a row with an optional picture, and opens it in `News` by its id when
 * pressed. The picture's path is relative to the server, so the base address is put in front of
 * it; without a path the row has no left part at all.
 */
import { StyleSheet } from 'react-native';
import { CachedImage } from '~/component/CachedImages';
import { ListItem } from '~/component/rows/ListItem';
import { getBaseConfig } from '~/core/environment';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';
import type { CmsContentItem } from '../api';

/** An article, with the picture of its kind. */
export function ThreeContentRow({ item: { id, title, typeImg } }: { item: CmsContentItem }) {
  const navigation = usePageNavigation();
  return (
    <ListItem
      title={title}
      leftComponent={
        !!typeImg && (
          <CachedImage source={{ uri: getBaseConfig() + typeImg }} resizeMode="contain" style={styles.picture} />
        )
      }
      style={styles.row}
      onPress={() => navigation.navigate('News', { id, title })}
    />
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 68 },
  picture: { width: 68, height: 44, marginRight: themeVars.space_lg },
});
