/*
 * Collects the smaller widgets: tags, buttons, icons, images, text fields, and the sheets and
 * questions that appear over the page. Most presses only raise a toast, which tells what was
 * pressed. Two samples reach further: the share sheet opens and closes through this component's
 * state, and the image viewer receives its pictures through the store before it is opened.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ArcHeader } from '~/component/bars/ArcHeader';
import { BigButton } from '~/component/buttons/BigButton';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { PlainTextInput } from '~/component/fields/PlainTextInput';
import { Toast } from '~/component/LGWidget/Toast';
import { glyphs } from '~/component/pictures/glyphs';
import { IconFont } from '~/component/pictures/IconFont';
import { LoadAwareImage } from '~/component/pictures/LoadAwareImage';
import { QRCode } from '~/component/pictures/QRCode';
import { XImage } from '~/component/pictures/XImage';
import { Action } from '~/component/popups/Action';
import { ask } from '~/component/popups/ask';
import { ShareSheet } from '~/component/popups/ShareSheet';
import { DrawSepLine } from '~/component/rows/DrawSepLine';
import { AppText } from '~/component/text/AppText';
import { Label } from '~/component/text/Label';
import { TagView } from '~/component/text/TagView';
import { XText } from '~/component/text/XText';
import { getBaseConfig } from '~/core/environment';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync, SET_IMAGES_OBJECT } from '~/store/actions';
import { store } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { Example } from '../Example';

const long = '关于开展主题党日活动并做好会议记录与资料归档工作的通知，请各支部于本周五前完成';
const star = require('~/images/common/star.png');
const picture = require('~/images/NoDataIcon/nodata_album_icon.png');

/**
 * The two button indexes count from 0 within `options`: 2 is 删除 and 3 is 取消. An option inserted
 * before them means raising both. The buttons below call this inside an arrow function, because as
 * a direct handler it would receive the press event as its title.
 */
const sheet = (title?: string) =>
  Action.showActionSheetWithOptions(
    { title, options: ['拍照', '从相册选择', '删除', '取消'], destructiveButtonIndex: 2, cancelButtonIndex: 3 },
    (index) => Toast.info(`选择了 ${index}`),
  );

/**
 * Only the second button has a handler, so choosing 取消 runs nothing from here.
 */
const question = () =>
  ask('确认删除？', '删除后不能恢复', [
    { text: '取消', style: 'cancel' },
    { text: '删除', style: 'destructive', onPress: () => Toast.info('已删除') },
  ]);

/**
 * Each choice carries its own handler, here just a toast; nothing is really shared.
 */
const choices = [
  { title: '微信好友', icon: require('~/images/share/friend.png'), onPress: () => Toast.info('微信好友') },
  { title: '红色分享', icon: require('~/images/share/redCircle.png'), onPress: () => Toast.info('红色分享') },
];

export default function Widgets() {
  const navigation = usePageNavigation();
  // ShareSheet doesn't own its visibility: the button sets this to true, and onClose has to set it
  // back to false or the sheet would stay visible.
  const [shares, setShares] = useState(false);
  // ImageViewer gets no parameters in the navigation, so its pictures go into the store first, and
  // the dispatch must come before the call that opens it. `void` drops the result: navigation
  // doesn't wait for it. `index` counts from 0, so view(photos, 1) asks for the second picture.
  const view = (paths: string[], index = 0) => {
    // Paths become full addresses here, so callers pass them without the base.
    const images = paths.map((path) => ({ url: getBaseConfig() + path }));
    void store.dispatch(loadAsync(SET_IMAGES_OBJECT, { images, index }));
    navigation.navigate('ImageViewer');
  };
  // Gives attachment-1.jpg to attachment-3.jpg; unlike the index, these names count from 1.
  const photos = [1, 2, 3].map((number) => `/storage/picture/attachment-${number}.jpg`);
  // Labels are drawn for each value in `Label.status`, so a new status appears by itself, and
  // 'other' adds one from outside that set. The same holds for the icons, which follow the keys of
  // `glyphs`. The second LoadAwareImage has the address `data:,`, which is valid but empty, so
  // there is never a picture to show. DrawSepLine is called as a function and not written as an
  // element, so it runs as part of this component's own render.
  return (
    <>
      <Example title="TagView: selected, not selected, long" style={styles.line}>
        <TagView title="党课" selected onPress={({ title }) => Toast.info(title)} />
        <TagView title="志愿服务" onPress={({ title }) => Toast.info(title)} />
        <TagView title={long} />
      </Example>
      <Example title="Label: every status, another one, long, none" style={styles.line}>
        {[...Object.values(Label.status), 'other'].map((status) => (
          <Label key={status} status={status} text="待审核" />
        ))}
        <Label status="ERROR" text={long} />
        <Label />
      </Example>
      <Example title="BigButton: normal, hollow, disabled">
        <BigButton title="提交" onPress={() => Toast.success('已提交')} />
        <BigButton title="返回" hollow onPress={() => Toast.info('返回')} />
        <BigButton title="已结束" disabled />
      </Example>
      <Example title="Action" style={styles.line}>
        <PrimaryButton title="操作表" hollow onPress={() => sheet()} />
        <PrimaryButton title="带标题的操作表" hollow onPress={() => sheet('更换活动封面')} />
      </Example>
      <Example title="ask, ShareSheet, QRCode" style={styles.line}>
        <PrimaryButton title="提问" hollow onPress={question} />
        <PrimaryButton title="分享" hollow onPress={() => setShares(true)} />
        <ShareSheet visible={shares} onClose={() => setShares(false)} choices={choices} />
        <QRCode text="activity-1" size={72} />
      </Example>
      <Example title="ImageViewer: the second of three, one that isn't there" style={styles.line}>
        <PrimaryButton title="查看三张图片" hollow onPress={() => view(photos, 1)} />
        <PrimaryButton title="查看缺失的图片" hollow onPress={() => view(['/storage/none.jpg'])} />
      </Example>
      <Example title="XText: icon at each side, pressable, long" style={styles.line}>
        {(['left', 'top', 'right', 'bottom'] as const).map((side) => (
          <XText
            key={side}
            text="收藏"
            icon={star}
            iconSize={18}
            iconPosition={side}
            onPress={() => Toast.info(side)}
          />
        ))}
        <XText text={5} style={styles.round} />
        <XText text={long} icon={star} iconSize={18} textExtend />
      </Example>
      <Example title="XImage: round, plain, pressable" style={styles.line}>
        <XImage icon={picture} style={styles.avatar} />
        <XImage icon={picture} iconSize={48} />
        <XImage icon={star} iconSize={18} style={styles.touch} onPress={() => Toast.info('点击')} />
      </Example>
      <Example title="LoadAwareImage: shown, never there" style={styles.line}>
        <LoadAwareImage source={picture} style={styles.picture} />
        <LoadAwareImage source={{ uri: 'data:,' }} style={styles.picture} />
      </Example>
      <Example title="PlainTextInput, AppText, DrawSepLine">
        <PlainTextInput placeholder="请输入" style={styles.input} />
        {DrawSepLine()}
        <AppText style={styles.text}>{long}</AppText>
      </Example>
      <Example title="IconFont" style={styles.line}>
        {Object.keys(glyphs).map((name) => (
          <View key={name} style={styles.icon}>
            <IconFont name={name} color={themeVars.color_text_dark_gray} />
            <AppText style={styles.iconName}>{name}</AppText>
          </View>
        ))}
      </Example>
      <Example title="ArcHeader" style={styles.header}>
        <ArcHeader />
        <View style={styles.text}>
          <AppText style={styles.white}>标题</AppText>
        </View>
      </Example>
    </>
  );
}

/**
 * In `avatar` the radius of 24 is half the side of 48, which makes a circle. `iconName` spreads
 * the theme's text style first and then sets its own fontSize; the other way round, a size in the
 * theme would win. The width of 72 in `icon` gives the glyphs equal columns, however long their
 * names are.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
  },
  round: {
    paddingHorizontal: 10,
    borderRadius: 10,
    color: themeVars.color_fill,
    backgroundColor: themeVars.color_tag_done,
  },
  avatar: { width: 48, height: 48, borderRadius: 24 },
  touch: { width: 44, height: 44, backgroundColor: themeVars.color_fill },
  picture: { width: 90, height: 70, borderRadius: themeVars.radius_sm },
  input: { height: 44, paddingHorizontal: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  text: { padding: themeVars.space_xl },
  white: { color: themeVars.color_fill, fontSize: themeVars.font_size_nav_heading },
  header: { height: 140 },
  icon: { width: 72, alignItems: 'center', gap: themeVars.space_xs },
  iconName: { ...themeText.fact, fontSize: themeVars.font_size_badge },
});
