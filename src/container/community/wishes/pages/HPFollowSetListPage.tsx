/*
 * Lets the user follow and unfollow service centres: the followed ones stand above, the centres of
 * a chosen area below. Follows, areas and centres are separate records with their own loading
 * states. Each accepted change reads the follows again, and that one record feeds both the upper
 * list and the marks in the lower one. The latest read also tells whoever opened the page, through
 * `finishBlock`, whether anything is followed.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { TextButton } from '~/component/buttons/TextButton';
import { Touch } from '~/component/buttons/Touch';
import { SimpleFlatList } from '~/component/lists/SimpleFlatList';
import { IconFont } from '~/component/pictures/IconFont';
import { Popup } from '~/component/popups/Popup';
import { ListItem } from '~/component/rows/ListItem';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { sent } from '~/component/sent';
import { NoDataView } from '~/component/status/NoDataView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import {
  centreAreas,
  centresOf,
  follow,
  myFollows,
  unfollow,
  type CentreArea,
  type CentreFollow,
} from '~/container/community/centres/api';
import { untilRead } from '~/core/wait';
import type { PageProps } from '~/navigation/navigation.types';
import { linkColor } from '~/theme/linkColor';
import { themeText, themeVars } from '~/theme/theme';

/**
 * A choice that the page itself puts before the areas from the server; it is also the one selected
 * at first.
 */
const everywhere: CentreArea = { id: '', name: '所有区域' };

interface CentresProps {
  areaId: string;
  /** Missing while they aren't known: nothing can be followed then. */
  follows?: CentreFollow[];
  /**
   * After an accepted follow, the promise settles only when the follows have been read again.
   */
  onFollow: (id: string) => Promise<void>;
}

/** The centres of one area. */
function Centres({ areaId, follows, onFollow }: CentresProps) {
  const { record: centres, view } = useRecord(() => centresOf(areaId));
  // A centre is matched by the `serviceCenterId` of a follow, not by the follow's own `id`. While
  // `follows` is missing, a row shows neither the mark nor the button.
  return (
    <RequestStatusView {...view}>
      <SimpleFlatList
        data={centres}
        keyExtractor={({ id }) => id}
        ListEmptyComponent={<NoDataView />}
        renderItem={({ item: { id, name } }) => (
          <ListItem
            title={name}
            style={styles.row}
            rightComponent={
              follows &&
              (follows.some(({ serviceCenterId }) => serviceCenterId === id) ? (
                <Text style={styles.followed}>已关注</Text>
              ) : (
                <TextButton title="关注" color={linkColor} style={styles.action} onPress={() => onFollow(id)} />
              ))
            }
          />
        )}
      />
    </RequestStatusView>
  );
}

/** Which service centres the user follows. */
export default function HPFollowSetListPage({ params: { finishBlock } }: PageProps<'HPFollowSetListPage'>) {
  const { height } = useWindowDimensions();
  const [area, setArea] = useState(everywhere);
  const [isChoosing, setChoosing] = useState(false);
  const areas = useRecord(centreAreas);
  // Number of the latest read. It is a ref because counting must not cause a render.
  const rounds = useRef(0);
  // Reads can overlap, as after two quick follows. If the first answers when the second has begun,
  // its round is 1 while the count is 2, so it doesn't report an outdated answer to the opener.
  const follows = useRecord(async () => {
    const round = ++rounds.current;
    const found = await myFollows();
    // Told from here, since the page may have been left meanwhile.
    if (round === rounds.current) finishBlock?.(found.length > 0);
    return found;
  });
  // The follows are read again whether the request is accepted or refused: after success by the
  // call here, after a refusal through `onRefusal`.
  const add = async (id: string) => {
    if (await sent(undefined, () => follow(id), undefined, { onRefusal: follows.renew })) await follows.renew();
  };
  // Takes the whole follow, because `unfollow` needs more than the id of the centre.
  const remove = (gone: CentreFollow) => {
    // The unfollowing has to finish before the renewal starts, or the read could still find the
    // removed entry. Unlike in `add`, the wait for the list is part of what is sent.
    const send = async () => {
      await unfollow(gone);
      await untilRead(follows.renew());
    };
    return sent('', send, undefined, { onRefusal: follows.renew });
  };
  // Setting the area also changes the key of `Centres` below.
  const choose = (chosen: CentreArea) => {
    setChoosing(false);
    setArea(chosen);
  };
  // The key mounts `Centres` anew for each area, so no centres of the area before remain in it. It
  // gets the follows only after a successful read, which hides the follow buttons in any other
  // state. The popup lies outside the areas' status view, so until they are read it offers just
  // the first, fixed choice.
  return (
    <View style={styles.page}>
      <View style={{ height: height * 0.4 }}>
        <SectionTitle title="已关注" hiddenSpace />
        <RequestStatusView {...follows.view}>
          <SimpleFlatList
            data={follows.record}
            keyExtractor={({ id }) => id}
            ListEmptyComponent={<NoDataView />}
            renderItem={({ item }) => (
              <ListItem
                title={item.serviceCenterName}
                style={styles.row}
                rightComponent={
                  <TextButton title="删除" color={linkColor} style={styles.action} onPress={() => remove(item)} />
                }
              />
            )}
          />
        </RequestStatusView>
      </View>
      <RequestStatusView {...areas.view}>
        <Touch style={styles.selector} onPress={() => setChoosing(true)}>
          <Text style={styles.area} numberOfLines={1}>
            {area.id ? `区域：${area.name}` : area.name}
          </Text>
          <IconFont name="down" size={16} color={themeVars.color_text_dark_gray} />
        </Touch>
        <Centres
          key={area.id}
          areaId={area.id}
          follows={follows.status === 'success' ? follows.record : undefined}
          onFollow={add}
        />
      </RequestStatusView>
      <Popup visible={isChoosing} onClose={() => setChoosing(false)}>
        <ScrollView>
          {[everywhere, ...(areas.record ?? [])].map((entry) => (
            <Touch
              key={entry.id}
              aria-selected={entry.id === area.id}
              style={styles.option}
              onPress={() => choose(entry)}
            >
              <Text style={entry.id === area.id ? styles.chosen : themeText.body}>{entry.name}</Text>
            </Touch>
          ))}
        </ScrollView>
      </Popup>
    </View>
  );
}

/**
 * Rows, selector and options have a least height instead of a fixed one, so they can grow with
 * larger text.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  row: { minHeight: 48, paddingVertical: themeVars.space_xs },
  action: { paddingRight: 0 },
  followed: themeText.secondary,
  selector: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_sm,
    marginTop: themeVars.space_md,
    marginBottom: 1,
    paddingHorizontal: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  area: { ...themeText.title, flexShrink: 1, fontWeight: 'bold' },
  option: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  chosen: { ...themeText.title, fontWeight: 'bold' },
});
