/*
 * Shows one open chat, with its messages above and the input below. `useChatRoom` holds all the
 * state: pulling the list asks it for further messages, while typing and sending go through
 * `writing`, which also says whether an answer is awaited.
 */
import { StyleSheet, View } from 'react-native';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { GroupButton } from '../components/GroupButton';
import { MessageInput } from '../components/MessageInput';
import { MessageList } from '../components/MessageList';
import { useChatRoom } from '../useChatRoom';

/** The open chat. Whoever opens the page joins the chat first: see `openChat`. */
export default function IMChatRoom({ params }: PageProps<'IMChatRoom'>) {
  const { records, last, refreshing, pull, writing } = useChatRoom(params);
  return (
    <View style={styles.page}>
      <MessageList records={records} last={last} refreshing={refreshing} onPull={pull} />
      <MessageInput text={writing.text} waiting={writing.waiting} onChangeText={writing.type} onSend={writing.send} />
    </View>
  );
}
// The route table makes this same choice from `isGroup`, so a change here has to be made there
// too.
IMChatRoom.navigationOptions = (page: Pick<PageProps<'IMChatRoom'>, 'navigation'>) => ({
  headerRight: page.navigation.state.params.isGroup ? <GroupButton {...page} /> : undefined,
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
