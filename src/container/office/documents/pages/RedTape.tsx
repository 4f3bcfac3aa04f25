/*
 * Shows two tabs of documents, one for each flag. The flag is the tab's key, picks its caption,
 * goes into the query of redFiles and decides which function words the label at the right. A press
 * hands the row's id and name to RedTapeDetail, which loads the document by that id.
 */
import { StyleSheet, Text } from 'react-native';
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { RefreshList } from '~/component/lists/RefreshList';
import { ListItem } from '~/component/rows/ListItem';
import { Label } from '~/component/text/Label';
import { timeText } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { redFiles } from '../api';
import { handledState, receivedState } from '../states';

/**
 * The order here is the order of the tabs. "as const" keeps the two literal types, without which
 * neither names[flag] nor redFiles({ flag }) would type-check.
 */
const flags = ['receive', 'approve'] as const;
const names = { receive: '我收到的', approve: '我处理的' };

/** Documents that one received, and those that one has to decide on. */
export default function RedTape({ navigation }: PageProps<'RedTape'>) {
  // The type of a document is put into a Text only if it isn't empty, as React Native can't draw a
  // bare string outside one.
  return (
    <Tabs>
      {flags.map((flag) => (
        <Tab key={flag} tabLabel={names[flag]}>
          <RefreshList
            {...redFiles({ flag })}
            renewsOnReturn
            renderItem={({ item: file }) => (
              <ListItem
                title={file.name}
                titleNumberOfLines={5}
                centerComponent={!!file.postType && <Text style={themeText.secondary}>{file.postType}</Text>}
                subTitle={timeText(file.applyDate, '申请日期 YYYY-MM-DD')}
                subTitleStyle={themeText.fact}
                rightComponent={<Label state={flag === 'receive' ? receivedState(file) : handledState(file)} />}
                style={styles.row}
                onPress={() => navigation.navigate('RedTapeDetail', { id: file.id, title: file.name })}
              />
            )}
          />
        </Tab>
      ))}
    </Tabs>
  );
}

const styles = StyleSheet.create({ row: { borderBottomWidth: 4, borderBottomColor: themeVars.color_fill_base } });
