/*
 * Two rows that lead into the chat pages. `ChatRows` derives one unread mark from the whole chat
 * list and hands it to the messages row, while the address book row has none. Each row navigates
 * by the page name in its `link`.
 */
import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { UnreadDot } from '~/component/rows/UnreadDot';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';
import { useChatList } from '../useChatList';

interface WayProps {
  title: string;
  icon: ImageSourcePropType;
  link: 'ChatListPage' | 'AddressBookPage';
  unread?: boolean;
}

function Way({ title, icon, link, unread }: WayProps) {
  const navigation = usePageNavigation();
  return (
    <ListItem
      title={title}
      style={styles.row}
      showSpliter={false}
      leftComponent={<Image source={icon} style={styles.icon} />}
      rightComponent={unread && <UnreadDot />}
      showRightArrow
      onPress={() => navigation.navigate(link)}
    />
  );
}

/** The ways to the user's chats and to the address book, as rows of the interaction tab. */
export function ChatRows() {
  // Undefined as long as there is no list, which shows no dot, just like a list without a badge.
  const unread = useChatList()?.some(({ badge }) => badge);
  return (
    <>
      <Way title="消息" icon={require('~/images/interaction/im/chats.png')} link="ChatListPage" unread={unread} />
      <Way title="通讯录" icon={require('~/images/interaction/im/addressBook.png')} link="AddressBookPage" />
    </>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 56 },
  icon: { width: 32, height: 32, marginRight: themeVars.space_lg },
});
