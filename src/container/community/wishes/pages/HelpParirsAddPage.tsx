import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import { DateTimePickerField } from '~/component/fields/DateTimePickerField';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { SelectField } from '~/component/fields/SelectField';
import { useFormLeaving } from '~/component/fields/useFormLeaving';
import { Toast } from '~/component/LGWidget/Toast';
import type { GridPicture } from '~/component/pictures/PictureGrid';
import { SelectCell } from '~/component/rows/SelectCell';
import type { ServiceCentre } from '~/container/community/centres/api';
import { mobileNumber } from '~/core/mobileNumber';
import { dayjs } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { publishWish } from '../api';
import { PicturePickRow } from '../components/PicturePickRow';
import { wishTypes } from '../kinds';
import { uploadPictures, useSendForm } from '../useSendForm';

const pause = 169 * 3_600_000; // seven days and an hour from the hour that has begun

const newForm = () => ({
  centre: {} as Partial<ServiceCentre>,
  title: '',
  wishBy: '',
  type: '',
  telephone: '',
  end: dayjs().startOf('hour').add(pause, 'ms').toDate(),
  description: '',
  cover: [] as GridPicture[],
  pictures: [] as GridPicture[],
});
type Form = ReturnType<typeof newForm>;

function problem({ centre, title, end, type, cover, pictures, wishBy }: Form): string | undefined {
  if (!centre.id) return '请选择党群服务中心';
  if (!title) return '请输入标题';
  if (end.getTime() < Date.now()) return '活动开始时间需要小于结束时间';
  if (!type) return '请选择类型！';
  if (!cover.length) return '请选择封面';
  if (!pictures.length) return '请选择图片';
  return wishBy ? undefined : '请输入受益人';
}

/** Publishes a wish for somebody. */
export default function HelpParirsAddPage({ navigation }: PageProps<'HelpParirsAddPage'>) {
  const publisher = useStoreState(({ myMes }) => myMes.id ?? '');
  const [form, setForm] = useState(newForm);
  const [openedAt] = useState(() => new Date());
  const change = (changes: Partial<Form>) => setForm((before) => ({ ...before, ...changes }));
  const { leave, askToLeave } = useFormLeaving();
  const sendForm = useSendForm(leave);
  const send = async () => {
    const { centre, title, wishBy, type, telephone, end, description } = form;
    const cover = await uploadPictures(form.cover, 'wxyCoverPicture.jpg');
    const contentPic = await uploadPictures(form.pictures);
    const belongServerCenterId = centre.id ?? '';
    const endAt = end.getTime();
    await publishWish({
      description,
      endAt,
      type,
      publisher,
      wishBy,
      cover,
      contentPic,
      title,
      belongServerCenterId,
      telephone,
    });
  };
  const publish = () => {
    const wrong = problem(form);
    if (wrong) return Toast.fail(wrong);
    return sendForm({ waiting: '正在发布...', done: '发布成功！', send });
  };
  useHeaderButton('发布', publish, askToLeave);
  const chooseCentre = () =>
    navigation.navigate('HPServiceListPage', {
      selectedIssues: form.centre,
      onSelected: (centre) => change({ centre }),
    });
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
      <SelectCell title="党群服务中心" value={form.centre.name} onPress={chooseCentre} />
      <LabeledTextInput
        label="标题"
        placeholder="请输入"
        maxLength={50}
        value={form.title}
        onChangeText={(title) => change({ title })}
      />
      <LabeledTextInput
        label="受益人"
        placeholder="请输入"
        maxLength={50}
        value={form.wishBy}
        onChangeText={(wishBy) => change({ wishBy })}
      />
      <SelectField
        label="类型"
        placeholder="请选择"
        options={wishTypes}
        onChange={({ value }) => change({ type: value })}
      />
      <LabeledTextInput
        label="手机号"
        placeholder="请输入"
        keyboardType="numeric"
        value={form.telephone}
        onChangeText={(text) => change({ telephone: mobileNumber(text, form.telephone) })}
      />
      <DateTimePickerField label="结束时间" value={form.end} minDate={openedAt} onChange={(end) => change({ end })} />
      <LabeledTextInput
        label="描述"
        placeholder="请输入"
        multiline
        maxLength={500}
        style={styles.lines}
        value={form.description}
        onChangeText={(description) => change({ description })}
      />
      <PicturePickRow
        title="上传封面"
        single
        pictures={form.cover}
        onChange={(next) => setForm((before) => ({ ...before, cover: next(before.cover) }))}
      />
      <PicturePickRow
        title={`上传照片(${form.pictures.length}/3)`}
        pictures={form.pictures}
        onChange={(next) => setForm((before) => ({ ...before, pictures: next(before.pictures) }))}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  form: { paddingBottom: themeVars.space_xl },
  lines: { height: 140 },
});
