/*
 * Puts the chat list, the address book and the share circle under one row of tabs. `Tabs` reports
 * each change, the page keeps the index in its state, and the bar drawn by `renderTabBar` compares
 * it with the circle's place to decide whether the publish button stands beside the tabs.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Tab } from '~/component/bars/Tab';
import { TabBar } from '~/component/bars/TabBar';
import { Tabs } from '~/component/bars/Tabs';
import AddressBookPage from '~/container/interaction/chat/pages/AddressBookPage';
import ChatListPage from '~/container/interaction/chat/pages/ChatListPage';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { PublishButton } from '../components/PublishButton';
import RedCircle from './RedCircle';

/**
 * Place of the `RedCircle` tab among the children of `Tabs`, counted from 0. It has to follow when
 * tabs are added before it or reordered, or the button appears beside another tab.
 */
const circle = 2;

/** Chats, people and the share circle in one page. */
export default function InteractionHub({ navigation }: PageProps<'InteractionHub'>) {
  const [selected, setSelected] = useState(0);
  return (
    <Tabs
      onChangeTab={({ i }) => setSelected(i)}
      renderTabBar={(bar) => (
        <View style={styles.bar}>
          <TabBar
            {...bar}
            style={styles.tabs}
            textStyle={styles.label}
            activeTextStyle={styles.label}
            underlineStyle={styles.line}
          />
          <View style={styles.side}>{selected === circle && <PublishButton navigation={navigation} />}</View>
        </View>
      )}
    >
      <Tab tabLabel="消息">
        <ChatListPage />
      </Tab>
      <Tab tabLabel="通讯录">
        <AddressBookPage />
      </Tab>
      <Tab tabLabel="分享圈">
        <RedCircle />
      </Tab>
    </Tabs>
  );
}

/**
 * `side` keeps its width of 100 without the button, so the tabs, which fill the rest, don't shift
 * when the selection changes.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: themeVars.color_brand },
  tabs: { flexGrow: 1, flexShrink: 1, flexBasis: 0, backgroundColor: themeVars.color_brand },
  label: { fontSize: themeVars.font_size_heading, color: themeVars.color_fill },
  line: { width: 30, height: 2, backgroundColor: themeVars.color_fill },
  side: { width: 100, alignItems: 'flex-end', justifyContent: 'center' },
});
