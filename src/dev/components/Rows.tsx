/*
 * Lays out the row components in their variants: with and without pictures, tags, arrows and
 * badges, and with texts too long for one line. Handlers only raise a toast, so a press can be
 * seen without leading anywhere. The one piece of state belongs to the first switch.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { Toast } from '~/component/LGWidget/Toast';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import { DateBlock } from '~/component/rows/DateBlock';
import { ListCell } from '~/component/rows/ListCell';
import { ListItem } from '~/component/rows/ListItem';
import { ListItemRow } from '~/component/rows/ListItemRow';
import { SelectCell } from '~/component/rows/SelectCell';
import { CloseSwipeAction, SwipeActionRow } from '~/component/rows/SwipeActionRow';
import { SwitchListItem } from '~/component/rows/SwitchListItem';
import { TitleArrowRow } from '~/component/rows/TitleArrowRow';
import { StatusTag } from '~/component/status/StatusTag';
import { themeVars } from '~/theme/theme';
import { Example } from '../Example';

const tapped = () => Toast.info('点击');
/**
 * Goes into titles, subtitles and values alike, sometimes all in the same row, which shows how
 * they share the width.
 */
const long = '关于开展二〇二六年度第四季度主题党日活动并做好会议记录与资料归档工作的通知，请各支部认真组织落实';
/**
 * An element, not a component: it is created once and placed in two rows, which React allows
 * because elements are never changed after creation.
 */
const head = <Image source={require('~/images/head_88x88.png')} style={{ width: 44, height: 44, marginRight: 12 }} />;

/**
 * One button behind a swipeable row. Its width is fixed at 80 by `styles.action`, and the colour
 * comes from the caller.
 */
const SwipeAction = ({ title, color }: { title: string; color: string }) => (
  <Touch
    style={[styles.action, { backgroundColor: color }]}
    onPress={() => {
      // Takes no argument, so the button need not know which row it sits in.
      CloseSwipeAction();
      Toast.info(title);
    }}
  >
    <Text style={styles.white}>{title}</Text>
  </Touch>
);

/**
 * The SwipeAction elements are passed as an array, so each needs a key; "top" and "delete" only
 * have to differ within their own row.
 */
export default function Rows() {
  // The first switch is controlled: without `setOn` as its onChange, its value would stay true.
  // The disabled one has a constant value and no handler.
  const [on, setOn] = useState(true);
  // Some values probe edges. The badge of 150 lies above 99, and the SelectCell value of a single
  // space is truthy in JavaScript although nothing can be seen of it. Both DateBlocks get the same
  // time, so any difference between them comes from `off`. `as const` keeps the four directions as
  // literal types; otherwise they would widen to string.
  return (
    <>
      <Example title="ListCell">
        <ListCell title="不可点的一行" />
        <ListCell title="通知公告" msg={5} showRightArrow onPress={tapped} />
        <ListCell title="待办任务" subTitle="未读超过九十九条" msg={150} showRightArrow onPress={tapped} />
        <ListCell leftComponent={head} title={long} subTitle={long} rightTitle="第一支部委员会" onPress={tapped} />
      </Example>
      <Example title="ListItem">
        <ListItem title="第一支部" onPress={tapped} />
        <ListItem
          leftComponent={head}
          title="李晓明"
          titleComponent={<StatusTag label="书记" />}
          topRightComponent={<Text style={styles.small}>昨天</Text>}
          subTitle={long}
          showRightArrow
          onPress={tapped}
        />
        <ListItem
          topLeftComponent={<StatusTag label="党" />}
          title={long}
          centerComponent={<Text style={styles.small}>2026-11-20 14:00</Text>}
          bottomComponent={<Text style={styles.small}>三楼会议室 · 可容纳人数：40</Text>}
          onPress={tapped}
        />
        <ListItem title={long} rightTitle={long} showRightArrow onPress={tapped} showSpliter={false} />
      </Example>
      <Example title="ListItemRow">
        <ListItemRow title="会议地点" rightTitle="三楼会议室" splitHeight={1} />
        <ListItemRow title={long} subTitle={long} rightTitle={long} showRightArrow onPress={tapped} />
      </Example>
      <Example title="SelectCell, TitleArrowRow, SwitchListItem">
        <SelectCell title="主持人" onPress={tapped} />
        <SelectCell title="主持人" value="李晓明" onPress={tapped} />
        <SelectCell title="参加人员，包括列席人员和工作人员" value={long} onPress={tapped} />
        <SelectCell title="空白" value=" " onPress={tapped} />
        <TitleArrowRow title="我的支部" onPress={tapped} />
        <TitleArrowRow title="没有箭头" arrow={false} rightComponent={() => <StatusTag label="新" />} />
        <SwitchListItem title="进入待办事项" value={on} onChange={setOn} />
        <SwitchListItem title="不可切换" value={false} switchDisabled />
      </Example>
      <Example title="SwipeActionRow: drag to the left">
        {['第一条', '第二条'].map((title) => (
          <SwipeActionRow
            key={title}
            height={64}
            actions={[
              <SwipeAction key="top" title="置顶" color={themeVars.color_status_yellow} />,
              <SwipeAction key="delete" title="删除" color={themeVars.color_brand} />,
            ]}
          >
            <ListItem title={title} subTitle="向左拖动" onPress={tapped} style={styles.swiped} />
          </SwipeActionRow>
        ))}
      </Example>
      <Example title="DateBlock" style={styles.arrows}>
        <DateBlock time={1_800_000_000_000} />
        <DateBlock time={1_800_000_000_000} off />
      </Example>
      <Example title="ArrowIcon" style={styles.arrows}>
        {(['up', 'down', 'left', 'right'] as const).map((direction) => (
          <View key={direction} style={styles.arrow}>
            <ArrowIcon direction={direction} />
            <ArrowIcon direction={direction} color={themeVars.color_brand} size={28} />
          </View>
        ))}
      </Example>
    </>
  );
}

/**
 * `swiped` repeats the 64 that SwipeActionRow gets as its height; change both together, or the
 * item no longer matches the row around it.
 */
const styles = StyleSheet.create({
  action: { width: 80, flex: 1, alignItems: 'center', justifyContent: 'center' },
  white: { color: themeVars.color_fill },
  small: { fontSize: themeVars.font_size_subhead, color: themeVars.color_text_light_grey },
  swiped: { height: 64 },
  arrows: { flexDirection: 'row', gap: themeVars.space_xl, paddingHorizontal: themeVars.space_xl },
  arrow: { flexDirection: 'row', alignItems: 'center', backgroundColor: themeVars.color_fill },
});
