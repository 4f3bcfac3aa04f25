/*
 * Shows the address book as a tree that is loaded while the user opens it. `AccordionSelectList`
 * asks `renderData` for the entries below a node, `loadBelow` fetches them and gives each its
 * place in the tree, and `renderItem` picks the cell by the length of that place. Tapping an
 * organisation goes back to the list through `tree`; tapping a person leaves for a chat.
 */
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, type ListRenderItemInfo } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import {
  AccordionSelectList,
  type AccordionNode,
  type AccordionSelectListHandle,
  type NodePath,
} from '~/component/lists/AccordionSelectList';
import { LoadFailedView } from '~/component/status/LoadFailedView';
import { failureText } from '~/core/request/failure';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';
import { getAddressMembers, getAddressOrgs } from '../api';
import { OrganisationCell } from '../components/OrganisationCell';
import { PersonCell } from '../components/PersonCell';
import { openChat } from '../openChat';

interface Entry extends AccordionNode {
  avatar?: string;
}

/** Two levels of organisations, and below them the people. */
const peopleLevel = 3;

/**
 * `path` is the place of the opened entry, and empty for the root. [] and [0] load organisations,
 * [0, 1] loads people, as 2 + 1 is no longer below 3. The root has no id, which asks for the top.
 */
async function loadBelow(above: Partial<Entry>, path: NodePath): Promise<Entry[]> {
  const entries =
    path.length + 1 < peopleLevel
      ? (await getAddressOrgs(above.id)).map(({ orgId, orgName }) => ({ id: orgId, name: orgName }))
      : (await getAddressMembers(above.id!)).map(({ user: { id, userName, avatar } }) => ({
          id,
          name: userName,
          avatar,
        }));
  // The place extends the parent's: the second entry below [0] gets [0, 1], whose length 2 is also
  // its level.
  return entries.map((entry, place) => ({ ...entry, index: [...path, place], showChild: false, children: [] }));
}

/** The organisations with their members; a member opens a chat between two. */
export default function AddressBookPage() {
  const navigation = usePageNavigation();
  const tree = useRef<AccordionSelectListHandle<Entry>>(null);
  const [failed, setFailed] = useState(false);

  const renderData = useCallback(
    async (above: Partial<Entry>, path: NodePath) => {
      Toast.preparing('');
      try {
        const entries = await loadBelow(above, path);
        if (navigation.isOpen()) Toast.leave();
        return entries;
      } catch (error) {
        // The page was closed meanwhile, so neither a toast nor a state change may follow.
        if (!navigation.isOpen()) return [];
        Toast.fail(failureText(error));
        // Only a failed top level replaces the page. Further down, the branch comes back empty and
        // the rest of the tree stays.
        if (!path.length) setFailed(true);
        return [];
      }
    },
    [navigation],
  );

  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<Entry>) => {
      const { id, name: chatTitle, avatar: chatAvatar, index, showChild } = item;
      return index.length < peopleLevel ? (
        <OrganisationCell
          name={chatTitle}
          level={index.length}
          expanded={!!showChild}
          onPress={() => void tree.current?.changeShowChild(index)}
        />
      ) : (
        <PersonCell
          name={chatTitle}
          avatar={chatAvatar}
          style={styles.person}
          onPress={() => openChat(navigation, { id, cmd: 2, chatTitle, chatAvatar })}
        />
      );
    },
    [navigation],
  );

  // Retrying mounts a new list, which asks for the top level again.
  if (failed) return <LoadFailedView onErrorLoad={() => setFailed(false)} />;
  return <AccordionSelectList<Entry> ref={tree} renderData={renderData} renderItem={renderItem} />;
}

const styles = StyleSheet.create({ person: { backgroundColor: themeVars.color_bar_line } });
