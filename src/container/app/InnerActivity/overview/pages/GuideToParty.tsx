/*
 * Shows the guides as a grid of three columns and hands the name and HTML of a tapped one to the
 * detail page, which therefore needs no request. Loading goes through useRecord, whose `view`
 * drives the status view around the grid. An answer without guides shows the empty view instead.
 */
import { FlatList, Image, StyleSheet, Text } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CacheableImage, PlaceHolderType } from '~/component/LGWidget/CacheableImage';
import { EmptyListView } from '~/component/status/EmptyListView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { getBaseConfig } from '~/core/environment';
import type { PageProps } from '~/navigation/navigation.types';
import { MenuManager } from '~/service/menus/MenuManager';
import { themeText, themeVars } from '~/theme/theme';
import { partyGuides, type GuideRecord } from '../api';

/**
 * Tries three sources in order: the guide's own picture on the server, the icon of the menu it
 * points to, the bundled picture.
 */
function Icon({ icon, resPath }: GuideRecord) {
  // A server icon is a path and gets the base address; it is drawn without a placeholder.
  if (icon) {
    return (
      <CacheableImage
        source={{ uri: getBaseConfig() + icon }}
        placeholderType={PlaceHolderType.not}
        style={styles.icon}
      />
    );
  }
  // The menu's icon goes to Image as it is, so it has to be an image source and not a server path.
  // A path that no menu has gives undefined, and `??` then takes the bundled picture.
  const own = resPath && MenuManager.getMenuByPath(resPath)?.icon;
  return <Image source={own ?? require('~/images/icons/dwzn.png')} style={styles.icon} />;
}

/** The customer's guides to party work. */
export default function GuideToParty({ navigation }: PageProps<'GuideToParty'>) {
  // The empty handler means that this page does nothing of its own on a failure.
  const { record: guides, view } = useRecord(partyGuides, { onFailure() {} });
  return (
    <RequestStatusView {...view}>
      <FlatList
        numColumns={3}
        data={guides}
        keyExtractor={({ id }) => id}
        style={styles.page}
        contentContainerStyle={styles.grid}
        ListEmptyComponent={<EmptyListView title="暂无内容" />}
        renderItem={({ item: guide }) => (
          <Touch
            style={styles.tile}
            onPress={() => navigation.navigate('GuideToPartyDetail', { title: guide.name, html: guide.text })}
          >
            <Icon {...guide} />
            <Text style={styles.name} numberOfLines={2}>
              {guide.name}
            </Text>
            <Text style={styles.pill}>查看指引</Text>
          </Touch>
        )}
      />
    </RequestStatusView>
  );
}

/**
 * Three tiles of 33.3% fit in a row, and a last row with fewer keeps the same columns. `flexGrow`
 * lets the content fill the page when the list is short or empty.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  grid: { flexGrow: 1, paddingTop: themeVars.space_md },
  tile: { width: '33.3%', alignItems: 'center', paddingVertical: themeVars.space_lg, gap: themeVars.space_md },
  icon: { width: 44, height: 44, backgroundColor: 'transparent' },
  name: { ...themeText.body },
  pill: {
    paddingHorizontal: themeVars.space_md,
    paddingVertical: 2,
    borderWidth: 1,
    borderColor: themeVars.color_brand,
    borderRadius: 12,
    fontSize: themeVars.font_size_caption_sm,
    color: themeVars.color_brand,
  },
});
