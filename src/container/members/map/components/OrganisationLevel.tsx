/*
 * Shows one organisation in one of two forms, chosen by `isLastOrg`: a card with emblem, name and
 * member count, or a list of the organisations below it under a head with two counts. It loads
 * nothing and keeps no state; a touched row is passed to `onOpen`, and the caller then supplies
 * the next level as new props.
 */
import { Image, ImageBackground, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { RowList } from '~/component/lists/RowList';
import { ListItem } from '~/component/rows/ListItem';
import { themeText, themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';
import type { OrgCounts, OrgLayerNode } from '../api';

interface OrganisationLevelProps {
  orgName: string;
  orgListData: OrgLayerNode[];
  /**
   * The two forms read different counts: the card takes `total`, the list head takes `branchCount`
   * and `memberCount`. A missing count shows as '--', while a real 0 stays 0 because `??` passes
   * over null and undefined alone.
   */
  orgData: OrgCounts;
  /**
   * This flag alone picks the form. An empty `orgListData` with the flag false still gives the
   * list, with its head and no rows.
   */
  isLastOrg: boolean;
  onOpen: (node: OrgLayerNode) => Promise<void>;
}

const emblem = require('~/images/mine/orgHead.png');

/** An organisation with those right below it, or as a card where there are none. */
export function OrganisationLevel({ orgName, orgListData, orgData, isLastOrg, onOpen }: OrganisationLevelProps) {
  // Read before the branch, since a hook must run on every render whichever form is returned. It
  // also redraws the card when the window turns or changes size.
  const window = useWindowDimensions();
  if (isLastOrg) {
    return (
      <View style={styles.card}>
        <ImageBackground
          source={require('~/images/common/headerBackground.png')}
          style={[styles.picture, { height: coverHeight(window, 375 / 200, 2 * themeVars.space_xl) }]}
        >
          <Image source={emblem} style={styles.emblem} />
        </ImageBackground>
        <Text style={[styles.name, styles.centred]}>{orgName}</Text>
        <Text style={themeText.secondary}>{`党员数量 :${orgData.total ?? '--'}`}</Text>
      </View>
    );
  }
  return (
    <RowList
      data={orgListData}
      contentContainerStyle={styles.list}
      ListHeaderComponent={
        <View style={styles.head}>
          <Text style={styles.name}>{orgName}</Text>
          <View style={styles.counts}>
            <Text style={themeText.secondary}>{`支部数量：${orgData.branchCount ?? '--'}`}</Text>
            <Text style={themeText.secondary}>{`党员数量：${orgData.memberCount ?? '--'}`}</Text>
          </View>
        </View>
      }
      renderItem={({ item }) => (
        <ListItem
          leftComponent={<Image source={emblem} style={styles.sign} />}
          title={item.orgName}
          showRightArrow
          style={styles.row}
          onPress={() => onOpen(item)}
        />
      )}
    />
  );
}

/**
 * Radii are half the sides, which makes the emblems round: 96 with 48 on the card, 32 with 16 in a
 * row.
 */
const styles = StyleSheet.create({
  // free of the bar that lies over its end
  list: { paddingBottom: 120 },
  head: {
    padding: themeVars.space_xl,
    gap: themeVars.space_md,
    borderBottomWidth: themeVars.space_md,
    borderBottomColor: themeVars.color_fill_base,
    backgroundColor: themeVars.color_fill,
  },
  name: { ...themeText.title, fontWeight: 'bold' },
  counts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: themeVars.space_xl * 2 },
  row: { minHeight: 56 },
  sign: { width: 32, height: 32, marginRight: themeVars.space_lg, borderRadius: 16 },
  card: {
    width: '100%',
    aspectRatio: 1,
    alignItems: 'center',
    gap: themeVars.space_lg,
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  picture: { width: '100%', alignItems: 'center', justifyContent: 'center' },
  centred: { textAlign: 'center' },
  emblem: { width: 96, height: 96, borderRadius: 48 },
});
