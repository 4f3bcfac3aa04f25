/*
 * Lays out buttons, icons, tags, ribbons, section titles and star ratings in their variants, so
 * that they can be compared on one page. There is no state: the tap handlers share one function
 * that shows a toast, and what differs between samples is written in their props. Texts and
 * settings used more than once are constants of the module, and the styles below supply the
 * backgrounds that light or dark controls need to be seen.
 */
import { StyleSheet, Text, View } from 'react-native';
import { FloatingButton } from '~/component/buttons/FloatingButton';
import { IconButton } from '~/component/buttons/IconButton';
import { PressableBox } from '~/component/buttons/PressableBox';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { TextButton } from '~/component/buttons/TextButton';
import { Toast } from '~/component/LGWidget/Toast';
import { SvgIcon } from '~/component/pictures/SvgIcon';
import { SectionCard } from '~/component/rows/SectionCard';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { StatusTagRow } from '~/component/rows/StatusTagRow';
import { StarRatingView } from '~/component/status/StarRatingView';
import { StatusRibbon } from '~/component/status/StatusRibbon';
import { StatusTag } from '~/component/status/StatusTag';
import { themeVars } from '~/theme/theme';
import { Example } from '../Example';

/**
 * Shared by the samples, the disabled ones included, so a toast after tapping a disabled button
 * would show that the tap got through.
 */
const tapped = () => Toast.info('点击');
/**
 * Longer than a phone's line at usual text sizes; the primary button, the tag row and the section
 * title each get it, to show how they wrap or cut it.
 */
const long = '关于开展二〇二六年度第四季度主题党日活动并做好会议记录与资料归档工作的通知';
/**
 * Spread into the three ratings so that they differ in rating alone: 5 fills the scale given by
 * maxStars, 3.5 asks for a half star, and the last passes no rating.
 */
const stars = {
  maxStars: 5,
  selectStar: require('~/images/common/star.png'),
  unSelectStar: require('~/images/common/starEmpty.png'),
  interItemSpacing: 8,
};

/**
 * The rows made with map use the icon name or the ribbon text as React key, so these must stay
 * distinct within their list. The first ribbon pair has undefined as its color, which leaves the
 * choice to the ribbon, while the other two set one. The times of the tag rows are constants and
 * not read from the clock, so the samples get the same input on each run.
 */
export default function Buttons() {
  return (
    <>
      <Example title="PrimaryButton: normal, hollow, disabled, both" style={styles.column}>
        <PrimaryButton onPress={tapped} />
        <PrimaryButton title="取消报名" hollow onPress={tapped} />
        <PrimaryButton title="已结束" disabled onPress={tapped} />
        <PrimaryButton title="已结束" disabled hollow onPress={tapped} />
        <PrimaryButton title={long} onPress={tapped} />
      </Example>
      <Example title="PressableBox: normal, small, disabled, grayClick" style={styles.line}>
        <PressableBox onPress={tapped}>
          <Text style={styles.white}>签到</Text>
        </PressableBox>
        <PressableBox size="small" onPress={tapped}>
          <Text style={styles.white}>签到</Text>
        </PressableBox>
        <PressableBox disabled onPress={tapped}>
          <Text style={styles.white}>不可点</Text>
        </PressableBox>
        <PressableBox grayClick onPress={tapped}>
          <Text style={styles.white}>浅色可点</Text>
        </PressableBox>
      </Example>
      <Example title="IconButton, TextButton: on red, on white, disabled" style={[styles.line, styles.red]}>
        <IconButton icon="scan" label="扫一扫" onPress={tapped} />
        <TextButton title="保存" onPress={tapped} />
        <TextButton title="保存" disabled />
        <IconButton
          icon="pin"
          label="置顶"
          color={themeVars.color_text_light_grey}
          style={styles.pin}
          onPress={tapped}
        />
      </Example>
      <Example title="FloatingButton" style={styles.under}>
        <FloatingButton icon="plus" label="新增" right={16} bottom={8} onPress={tapped} />
      </Example>
      <Example title="StatusTag, SvgIcon" style={styles.line}>
        <StatusTag label="已完成" />
        <StatusTag label="待审核" color={themeVars.color_status_yellow} />
        {['right', 'help', 'checkbox', 'checkboxSelect', 'close', 'selected', 'wait'].map((name) => (
          <SvgIcon key={name} name={name} width={20} height={20} fill={themeVars.color_text_grey} />
        ))}
      </Example>
      <Example title="StatusTagRow: short, long, without a tag">
        <StatusTagRow title="第三季度自查" time={1_790_000_000_000} label="进行中" color={themeVars.color_brand} />
        <StatusTagRow title={long} time={1_790_000_000_000} label="已结束" color={themeVars.color_text_light_grey} />
        <StatusTagRow title="尚未开始" />
      </Example>
      <Example title="StatusRibbon" style={styles.line}>
        {[
          ['报名中', undefined],
          ['进行中', themeVars.color_brand],
          ['已完结', themeVars.color_text_light_grey],
        ].map(([text, color]) => (
          <View key={text} style={styles.card}>
            <StatusRibbon text={text} statusColor={color} style={styles.corner} />
          </View>
        ))}
      </Example>
      <Example title="SectionTitle: plain, with help, hiddenSpace">
        <SectionTitle title="基本情况" />
        <SectionTitle title="先锋指数" type="xg" />
        <SectionTitle title={long} type="party" hiddenSpace />
        <SectionCard>
          <Text>SectionCard</Text>
        </SectionCard>
      </Example>
      <Example title="StarRatingView: 5, 3.5, none" style={styles.column}>
        <StarRatingView {...stars} rating={5} />
        <StarRatingView {...stars} rating={3.5} />
        <StarRatingView {...stars} />
      </Example>
    </>
  );
}

/**
 * The same theme color, color_fill, is used for the text in white and for the backgrounds in pin
 * and card, so text styled with white needs another color behind it. The corner style is absolute
 * and is placed against the card that directly holds the ribbon; the card has a fixed size because
 * an absolute child would not stretch it.
 */
const styles = StyleSheet.create({
  column: { gap: themeVars.space_lg, paddingHorizontal: themeVars.space_xl },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
  },
  under: { height: 60 },
  white: { color: themeVars.color_fill },
  red: { backgroundColor: themeVars.color_brand },
  pin: { backgroundColor: themeVars.color_fill },
  card: { width: 104, height: 80, backgroundColor: themeVars.color_fill },
  corner: { position: 'absolute', top: 0, right: 0 },
});
