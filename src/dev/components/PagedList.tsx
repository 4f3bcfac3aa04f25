/*
 * Shows the paged list with members from the server, and buttons that drive it from outside. The
 * buttons act through the list's ref and not through state, so pressing one does not by itself
 * render this component again; the list handles the refreshing, removing and replacing of rows.
 */
import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { ListCell } from '~/component/rows/ListCell';
import { paged } from '~/core/request/paged';
import { themeVars } from '~/theme/theme';

interface Member {
  id: string;
  userName: string;
  orgName: string;
}

const members = paged<Member>(() => ({ url: '/api/member/page/name' }));

/**
 * Built when the button is pressed, not in advance. The ids are unique, and index % 7 is 0 for
 * rows 0, 7, 14 and so on, which get the long name and so mix row heights.
 */
const many = (): Member[] =>
  Array.from({ length: 5000 }, (_row, index) => ({
    id: `row-${index}`,
    userName: `第${index + 1}位党员`,
    orgName: index % 7 ? '第三党支部' : '第三党支部（流动党员与离退休干部联合支部委员会）',
  }));

const Portrait = ({ name }: { name: string }) => (
  <View style={styles.portrait}>
    <Text style={styles.initial}>{name.slice(0, 1)}</Text>
  </View>
);

export default function PagedList() {
  // Null until the list has mounted. The handlers read current at the time of the press, and the
  // optional call does nothing while it is null.
  const list = useRef<RefreshListHandle<Member>>(null);
  const buttons: [string, () => void][] = [
    ['刷新', () => list.current?.refresh()],
    ['清空再刷新', () => list.current?.refresh(false, true)],
    ['就地重读', () => list.current?.refresh(true)],
    ['删除首行', () => list.current?.removeItem(0)],
    ['5000行', () => list.current?.setDataSource(many())],
  ];
  return (
    <>
      <View style={styles.buttons}>
        {buttons.map(([title, onPress]) => (
          <PrimaryButton key={title} title={title} hollow onPress={onPress} style={styles.button} />
        ))}
      </View>
      <RefreshList
        ref={list}
        {...members()}
        renderItem={({ item }) => (
          <ListCell title={item.userName} subTitle={item.orgName} leftComponent={<Portrait name={item.userName} />} />
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: themeVars.space_md, padding: themeVars.space_md },
  button: { width: 'auto', height: 32, margin: 0, paddingHorizontal: themeVars.space_md },
  portrait: {
    width: 40,
    height: 40,
    marginRight: themeVars.space_lg,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: themeVars.color_fill_base,
  },
  initial: { color: themeVars.color_text_dark_gray, fontSize: themeVars.font_size_heading },
});
