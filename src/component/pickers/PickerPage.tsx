import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { themeVars } from '~/theme/theme';
import { NavBar } from '../bars/NavBar';

interface PickerPageProps {
  title: string;
  /** Of the text that leaves the page; an empty one shows the arrow back. */
  leftTitle?: string;
  onFinish: () => unknown;
  children: ReactNode;
}

/** The frame of all pickers. "取消" and the back key leave without a word to whoever opened the page. */
export const PickerPage = ({ title, leftTitle = '取消', onFinish, children }: PickerPageProps) => (
  <View style={styles.page}>
    <NavBar title={title} leftTitle={leftTitle} rightTitle="完成" rightOnPress={onFinish} />
    {children}
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
