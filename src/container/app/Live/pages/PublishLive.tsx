/*
 * Collects the facts of a new live broadcast in one `LivePlan` and sends them. Every field writes
 * its part through `change`; the host comes back from `SelectPeoplePage` by a callback in the
 * navigation parameters. On submit the plan is turned into a request body by `liveBody`, the body
 * is checked by `missingIn`, and only a complete one goes to `publishBroadcast`. The page is left
 * once sending has succeeded.
 */
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, Text, TextInput, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { Form, FormPart, type FormHandle } from '~/component/fields/Form';
import { KindChoice } from '~/component/fields/KindChoice';
import { TitledInputCell } from '~/component/fields/TitledInputCell';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { SelectCell } from '~/component/rows/SelectCell';
import { SwitchListItem } from '~/component/rows/SwitchListItem';
import { sent } from '~/component/sent';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { publishBroadcast } from '../api';
import { TimeArea } from '../components/TimeArea';
import { liveBody, missingIn, newLive, type LivePlan } from '../plan';

/** Announces a live broadcast. */
export default function PublishLive({ navigation }: PageProps<'PublishLive'>) {
  // `newLive` is passed uncalled, so React runs it for the first render only. The proposed times
  // are therefore fixed when the page opens and do not move while somebody is typing.
  const [plan, setPlan] = useState(newLive);
  // Merges into the latest state, not into the plan of this render, because the host picker calls
  // `change` later, from a closure that may be older than the last edit.
  const change = (changed: Partial<LivePlan>) => setPlan((before) => ({ ...before, ...changed }));
  // The condition is constantly true, so it does not depend on whether a field was changed.
  const leave = useLeaveQuestion(() => true, '是否退出', '退出将不保存结果！');

  const form = useRef<FormHandle>(null);
  const submit = async () => {
    // The check runs on the body, not on the plan, so texts are already trimmed: a name of three
    // blanks becomes an empty subject and is refused.
    const body = liveBody(plan);
    const missing = missingIn(body);
    // The message names the part concerned: 名称不能为空 contains the `about` of the first `FormPart`,
    // 请选择主播 that of the host part. Nothing is sent in this case.
    if (missing) return form.current?.refuse(missing);
    // A falsy result from `sent` keeps the page and its plan, so the entries are still there for
    // another try.
    return (await sent('正在发布...', () => publishBroadcast(body), '发布成功', { isNew: true })) && leave();
  };

  // The keyboard is put away first, since a text field may still have the focus when the picker
  // opens. The present host goes along as the initial selection.
  const chooseHost = () => {
    Keyboard.dismiss();
    navigation.navigate('SelectPeoplePage', {
      selectMode: 'single',
      selectedUser: plan.user ? [plan.user] : [],
      // The picker answers with an array even for a single choice; only its first entry counts. An
      // empty array leaves the former host as it was.
      onChange: ([user]) => user && change({ user }),
    });
  };
  // `link` and `user` both stay in the plan when the source is switched, so going back and forth
  // loses neither. `isLink` decides which of them `liveBody` sends.
  return (
    <View style={styles.page}>
      <NavBar leftTitle="取消" rightTitle="发布" rightOnPress={submit} />
      <Form ref={form}>
        <FormPart about="名称">
          <TitledInputCell title="直播名称" value={plan.name} onChange={(name) => change({ name })} />
        </FormPart>
        <View style={styles.times}>
          <TimeArea label="开始" value={plan.startDate} onChange={(startDate) => change({ startDate })} />
          <ArrowIcon />
          <TimeArea isRight label="结束" value={plan.endDate} onChange={(endDate) => change({ endDate })} />
        </View>
        <FormPart about="地点">
          <TitledInputCell title="直播地点" value={plan.address} onChange={(address) => change({ address })} />
        </FormPart>
        <View style={styles.gap} />
        <KindChoice
          caption="直播源"
          labels={['主播', '链接']}
          isSecond={plan.isLink}
          onChange={(isLink) => change({ isLink })}
        />
        <FormPart about={plan.isLink ? '链接' : '主播'}>
          {plan.isLink ? (
            <>
              <TitledInputCell
                title="请输入链接"
                style={styles.link}
                autoCapitalize="none"
                value={plan.link}
                onChange={(link) => change({ link })}
              />
              <Text style={styles.hint}>只支持flv，m3u8，rtmp格式的直播链接</Text>
            </>
          ) : (
            <>
              <SelectCell title="请选择主播" value={plan.user?.userName} onPress={chooseHost} />
              <SwitchListItem title="是否录制" value={plan.record} onChange={(record) => change({ record })} />
            </>
          )}
        </FormPart>
        <FormPart about="简介">
          <SectionTitle title="直播简介" />
          <TextInput
            multiline
            placeholder="请输入直播简介"
            placeholderTextColor={themeVars.color_text_light_grey}
            accessibilityLabel="直播简介"
            underlineColorAndroid="transparent"
            value={plan.info}
            onChangeText={(info) => change({ info })}
            style={styles.info}
          />
        </FormPart>
      </Form>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  times: {
    minHeight: 98,
    marginVertical: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: themeVars.color_fill,
  },
  gap: { height: themeVars.space_md },
  link: { minHeight: 48 },
  hint: { ...themeText.fact, padding: themeVars.space_md, paddingHorizontal: themeVars.space_xl },
  info: {
    ...themeText.reading,
    height: 110,
    padding: themeVars.space_xl,
    textAlignVertical: 'top',
    backgroundColor: themeVars.color_fill,
  },
});
