/*
 * Collects a new activity in a single Planned state and posts it. The rules about categories,
 * tags, types and speakers come from the pure functions in planned, while the page holds the
 * state, offers the choices and refuses an incomplete plan at the first thing that is wrong.
 * Publishing uploads a local cover first, then sends the body, and leaves on success. After a
 * failure the state is kept, so the user can simply try again.
 */
import { useCallback, useRef, useState } from 'react';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import { Chips } from '~/component/fields/Chips';
import { Form, FormPart, type FormHandle } from '~/component/fields/Form';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { SelectField } from '~/component/fields/SelectField';
import { TimeFields } from '~/component/fields/TimeFields';
import { useFormLeaving } from '~/component/fields/useFormLeaving';
import { Toast } from '~/component/LGWidget/Toast';
import { Action } from '~/component/popups/Action';
import { DrawSepLine } from '~/component/rows/DrawSepLine';
import { SelectCell } from '~/component/rows/SelectCell';
import { SwitchListItem } from '~/component/rows/SwitchListItem';
import { sent } from '~/component/sent';
import { ServerVersion } from '~/core/serverVersion';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { addActivity, serverPicture, uploadCover, type ActivityCategory } from '../api';
import { CoverField } from '../components/CoverField';
import { IssueCell } from '../components/IssueCell';
import { ParticipantCells } from '../components/ParticipantCells';
import {
  addBody,
  categoryOptions,
  newPlan,
  showsRecording,
  tooManySpeakers,
  typeOptions,
  withCategory,
  withTag,
  type Planned,
} from '../planned';
import { useCategories, useVideoService } from '../useFormChoices';

/** Calls an activity. */
export default function PublishActivityPage({ navigation, params }: PageProps<'PublishActivityPage'>) {
  const [plan, setPlan] = useState(newPlan);
  // Merges into the latest plan, so two changes made before the next render don't undo each other.
  const change = (changed: Partial<Planned>) => setPlan((before) => ({ ...before, ...changed }));
  const ownId = useStoreState(({ myMes }) => myMes.id ?? '');
  const service = useVideoService();
  const takeOnlyCategory = useCallback(
    (all: ActivityCategory[]) => {
      // Chosen for the user only if exactly one category fits. A list type that equals one code
      // gives one; 'SHYK' can give up to four, and an unknown type gives all, so there the user
      // has to choose.
      const [only, ...more] = categoryOptions(all, params.type);
      if (only && !more.length) setPlan((before) => withCategory(before, only));
    },
    [params.type],
  );
  const { categories, load: loadCategories } = useCategories(takeOnlyCategory);
  const { leave, askToLeave } = useFormLeaving();

  const options = categoryOptions(categories, params.type);
  const chooseCategory = () => {
    // With no categories at hand the tap loads them again instead of opening an empty sheet.
    if (!categories.length) return loadCategories();
    return Action.showActionSheetWithOptions({ options: options.map(({ name }) => name) }, (place) => {
      // A place outside the options, as a dismissed sheet might give, finds no category and
      // changes nothing.
      const category = options[place];
      if (category) setPlan((before) => withCategory(before, category));
    });
  };

  const types = typeOptions(service);
  // The type is looked up among those offered now. If 'LIVE' was chosen and the service then turns
  // out not to offer it, this becomes undefined and publish asks for a type again.
  const type = types.find(({ value }) => value === plan.type)?.value;
  const form = useRef<FormHandle>(null);
  const publish = async () => {
    if (!plan.category) return form.current?.refuse('请选择活动分类');
    if (plan.start > plan.end) return form.current?.refuse('活动开始时间需要小于结束时间');
    if (!type) return form.current?.refuse('请选择活动类型！');
    if (service.v20 && !plan.cover) return form.current?.refuse('请选择封面');
    // Needs a valid type, hence its place after the type check: whether speakers count at all
    // depends on the type and the provider.
    if (tooManySpeakers(plan, type, service, ownId)) return Toast.info('互动人员最多选择12人');
    const send = async () => {
      // A cover that starts with http is already on the server and is not uploaded. A fresh
      // address goes into the state before the activity is posted, so a new try after a failed
      // post skips the upload. The local variable is needed as well, because plan in this closure
      // still holds the old cover.
      let { cover } = plan;
      if (cover && !cover.startsWith('http')) {
        cover = serverPicture(await uploadCover(cover));
        change({ cover });
      }
      await addActivity(addBody({ ...plan, cover }, type, service, ownId));
    };
    // The page is left only after success; otherwise the form stays as it was filled.
    return (await sent('正在发布...', send, '发布成功！', { isNew: true, seconds: 1 })) && leave(1000);
  };

  useHeaderButton('发布', publish, askToLeave);

  // Where this holds, the further categories are titled as secondary ones and labels get a picker
  // of their own. Otherwise the categories carry the label title and no labels can be picked.
  const v21 = ServerVersion.compatible_2_1_0();
  return (
    <Form ref={form}>
      <IssueCell
        needsCategory
        issue={plan.issue}
        categoryCode={plan.category?.code}
        onChange={(issue) => change({ issue })}
      />
      <LabeledTextInput
        label="活动名称"
        placeholder="请输入"
        maxLength={50}
        value={plan.subject}
        onChangeText={(subject) => change({ subject })}
      />
      <FormPart about="活动类型">
        <SelectField
          label="活动类型"
          placeholder="请选择"
          isShowSelectIcon
          options={types}
          onChange={({ value }) => change({ type: value })}
        />
      </FormPart>
      <FormPart about="活动分类">
        <SelectCell
          title="活动分类"
          value={plan.category?.name}
          showRightArrow={options.length !== 1}
          onPress={options.length === 1 ? undefined : chooseCategory}
        />
      </FormPart>
      <Chips
        title={v21 ? '次分类' : '活动标签'}
        entries={categories}
        isChosen={({ id }) => plan.tags.some((tag) => tag.id === id)}
        onPress={(tag) => setPlan((before) => withTag(before, tag))}
      />
      {v21 && (
        <>
          <SelectCell
            title="活动标签"
            splitHeight={0}
            onPress={() =>
              navigation.navigate('SelectLabel', {
                selectedLabels: plan.labels,
                onSelected: (labels) => change({ labels }),
              })
            }
          />
          <Chips entries={plan.labels} />
        </>
      )}
      <LabeledTextInput
        label="活动地点"
        placeholder="请输入"
        maxLength={50}
        value={plan.address}
        onChangeText={(address) => change({ address })}
      />
      <FormPart about="开始时间">
        <TimeFields start={plan.start} end={plan.end} onChange={change} />
      </FormPart>
      {showsRecording(type, service) && (
        <SwitchListItem title="是否录制" value={plan.recording} onChange={(recording) => change({ recording })} />
      )}
      <LabeledTextInput
        label="活动简介"
        placeholder="请输入"
        multiline
        maxLength={500}
        style={styles.lines}
        value={plan.desc}
        onChangeText={(desc) => change({ desc })}
      />
      {DrawSepLine()}
      {service.v20 && (
        <FormPart about="封面">
          <CoverField cover={plan.cover} onChange={(cover) => change({ cover })} />
        </FormPart>
      )}
      <ParticipantCells plan={plan} type={type} provider={service.provider} onChange={change} />
    </Form>
  );
}

const styles = { lines: { height: 140 } } as const;
