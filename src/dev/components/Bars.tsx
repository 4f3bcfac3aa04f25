/*
 * Shows the navigation bar in several forms, the search bar and the watermark, with toasts
 * standing for what the controls would do. It holds no state, so the handlers have no effect
 * beyond their message.
 */
import { StyleSheet, Text, View } from 'react-native';
import { HeaderBackgroundImage } from '~/component/bars/HeaderBackgroundImage';
import { NavBar } from '~/component/bars/NavBar';
import { SearchHeaderBar } from '~/component/bars/SearchHeaderBar';
import { Toast } from '~/component/LGWidget/Toast';
import { Watermark } from '~/component/pictures/Watermark';
import { themeVars } from '~/theme/theme';
import { Example } from '../Example';

/**
 * Passed as shouldBack to the bar with the long title; it reports the tap and then answers false.
 */
const stay = () => {
  Toast.info('不返回');
  return false;
};

export default function Bars() {
  return (
    <>
      <Example title="NavBar: back, texts, long title, no control, transparent" style={styles.bars}>
        <NavBar title="会议详情" />
        <NavBar title="按人员选" leftTitle="取消" rightTitle="完成" rightOnPress={() => Toast.info('完成')} />
        <NavBar title="关于开展二〇二六年度第四季度主题党日活动的通知" shouldBack={stay} />
        <NavBar title="首页" showBackButton={false} />
        <View style={styles.head}>
          <HeaderBackgroundImage />
          <NavBar title="支部预警" style={styles.clear} />
        </View>
      </Example>
      <Example title="SearchHeaderBar">
        <SearchHeaderBar onFinish={() => Toast.info('完成')} onChangeText={(text) => Toast.info(text)} />
      </Example>
      <Example title="Watermark" style={styles.page}>
        <Text>正文</Text>
        <Watermark style={StyleSheet.absoluteFill} />
      </Example>
    </>
  );
}

/**
 * An absolutely filled child adds no height to its parent, so the fixed height of page is what
 * gives the watermark its area.
 */
const styles = StyleSheet.create({
  bars: { gap: 8 },
  head: { height: 156 },
  clear: { backgroundColor: 'transparent' },
  page: { height: 300, padding: 16, backgroundColor: themeVars.color_fill },
});
