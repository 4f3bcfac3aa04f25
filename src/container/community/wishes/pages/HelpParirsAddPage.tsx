/*
 * Gathers a new wish in one form object, checks it, uploads its pictures and then publishes the
 * record. Fields write into the form through partial updates, and the centre comes back from
 * another page by callback. The header button starts the chain: the first problem found is shown
 * at the form, otherwise the sending runs, and the page closes only after it has succeeded.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import { DateTimePickerField } from '~/component/fields/DateTimePickerField';
import { Form, FormPart, type FormHandle } from '~/component/fields/Form';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { SelectField } from '~/component/fields/SelectField';
import { useFormLeaving } from '~/component/fields/useFormLeaving';
import type { GridPicture } from '~/component/pictures/PictureGrid';
import { SelectCell } from '~/component/rows/SelectCell';
import { sent } from '~/component/sent';
import type { ServiceCentre } from '~/container/community/centres/api';
import { mobileNumber } from '~/core/mobileNumber';
import { dayjs } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { publishWish } from '../api';
import { PicturePickRow } from '../components/PicturePickRow';
import { wishTypes } from '../kinds';
import { uploadGridPictures } from '../uploadGridPictures';

const pause = 169 * 3_600_000; // seven days and an hour from the hour that has begun

/**
 * Starting values, made anew for each opened page because the end depends on the clock. Opened at
 * 10:40, the hour begins at 10:00 and 169 hours later it is 11:00 seven days on, so the proposed
 * end lies more than seven days ahead at whatever minute the page opens.
 */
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
/**
 * Derived from the starting values, so a field added there is known to the check and to the
 * updates without a second declaration.
 */
type Form = ReturnType<typeof newForm>;

/**
 * Answers only the first problem, or undefined when the form may be sent. Telephone and
 * description aren't looked at, so both may stay empty. The beneficiary is asked for last,
 * although its field stands third on the page.
 */
function problem({ centre, title, end, type, cover, pictures, wishBy }: Form): string | undefined {
  if (!centre.id) return '请选择党群服务中心';
  if (!title) return '请输入标题';
  // Compared with the clock at the moment of publishing, as an end that was still ahead when it
  // was picked may have passed while the rest was filled in.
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
  const fields = useRef<FormHandle>(null);
  // Kept in state so that the earliest selectable time stays the same on every render instead of
  // moving on with the clock.
  const [openedAt] = useState(() => new Date());
  // Merges into the latest form rather than the one of this render. The callback given to the
  // centre page is kept while that page is open, and with a captured form it could undo changes
  // made in between.
  const change = (changes: Partial<Form>) => setForm((before) => ({ ...before, ...changes }));
  const { leave, askToLeave } = useFormLeaving();
  // Works on the form as it was when the button was pressed. It doesn't catch errors, so a failure
  // reaches the caller, which then keeps the page open.
  const send = async () => {
    const { centre, title, wishBy, type, telephone, end, description } = form;
    // The picker holds even a single cover as a list; one picture gives one path without a
    // separator.
    const cover = await uploadGridPictures(form.cover, 'wxyCoverPicture.jpg');
    const contentPic = await uploadGridPictures(form.pictures);
    // Reached only when both uploads are through. A picture that fails throws before this, so no
    // wish is published with a part of its pictures.
    await publishWish({
      description,
      endAt: end.getTime(),
      type,
      publisher,
      wishBy,
      cover,
      contentPic,
      title,
      belongServerCenterId: centre.id ?? '',
      telephone,
    });
  };
  const publish = async () => {
    const wrong = problem(form);
    if (wrong) return fields.current?.refuse(wrong);
    // A falsy answer from the sending stops before the leaving, and the entries stay in the form.
    // The 1000 ms match the one second given for the success message.
    return (await sent('正在发布...', send, '发布成功！', { isNew: true, seconds: 1 })) && leave(1000);
  };
  useHeaderButton('发布', publish, askToLeave);
  const chooseCentre = () =>
    navigation.navigate('HPServiceListPage', {
      selectedIssues: form.centre,
      // Takes an empty object as well, which clears the centre and makes the check refuse the form
      // until another is chosen.
      onSelected: (centre) => change({ centre }),
    });
  return (
    <Form ref={fields} contentContainerStyle={styles.form}>
      <FormPart about="服务中心">
        <SelectCell title="党群服务中心" value={form.centre.name} onPress={chooseCentre} />
      </FormPart>
      <FormPart about="标题">
        <LabeledTextInput
          label="标题"
          placeholder="请输入"
          maxLength={50}
          value={form.title}
          onChangeText={(title) => change({ title })}
        />
      </FormPart>
      <FormPart about="受益人">
        <LabeledTextInput
          label="受益人"
          placeholder="请输入"
          maxLength={50}
          value={form.wishBy}
          onChangeText={(wishBy) => change({ wishBy })}
        />
      </FormPart>
      <FormPart about="类型">
        <SelectField
          label="类型"
          placeholder="请选择"
          isShowSelectIcon
          options={wishTypes}
          onChange={({ value }) => change({ type: value })}
        />
      </FormPart>
      <LabeledTextInput
        label="手机号"
        placeholder="请输入"
        keyboardType="numeric"
        value={form.telephone}
        onChangeText={(text) => change({ telephone: mobileNumber(text, form.telephone) })}
      />
      <FormPart about="结束时间">
        <DateTimePickerField label="结束时间" value={form.end} minDate={openedAt} onChange={(end) => change({ end })} />
      </FormPart>
      <LabeledTextInput
        label="描述"
        placeholder="请输入"
        multiline
        maxLength={500}
        style={styles.lines}
        value={form.description}
        onChangeText={(description) => change({ description })}
      />
      <FormPart about="封面">
        <PicturePickRow
          title="上传封面"
          single
          pictures={form.cover}
          onChange={(next) => setForm((before) => ({ ...before, cover: next(before.cover) }))}
        />
      </FormPart>
      <FormPart about="图片">
        <PicturePickRow
          title={`上传照片(${form.pictures.length}/3)`}
          pictures={form.pictures}
          onChange={(next) => setForm((before) => ({ ...before, pictures: next(before.pictures) }))}
        />
      </FormPart>
    </Form>
  );
}

const styles = StyleSheet.create({
  form: { paddingBottom: themeVars.space_xl },
  lines: { height: 140 },
});
