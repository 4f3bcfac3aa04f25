/*
 * Shows the input fields with live values, so that the effect of a change can be seen on the page.
 * Most controlled fields take a value from state and write it back through their change callback.
 * The begin and end times are shared by the separate pickers and by TimeFields, so a change in one
 * appears in the other. One date arrives by timer after the first render, to show a field whose
 * value is loaded late.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Calendar } from '~/component/calendar/Calendar';
import { DateTimePickerField } from '~/component/fields/DateTimePickerField';
import { KindChoice } from '~/component/fields/KindChoice';
import { LabeledDateTimeField } from '~/component/fields/LabeledDateTimeField';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { SelectField } from '~/component/fields/SelectField';
import { Slider } from '~/component/fields/Slider';
import { TimeFields } from '~/component/fields/TimeFields';
import { TitledInputCell } from '~/component/fields/TitledInputCell';
import { UnderlinedTextInput } from '~/component/fields/UnderlinedTextInput';
import { Toast } from '~/component/LGWidget/Toast';
import { PictureGrid, type GridPicture } from '~/component/pictures/PictureGrid';
import { ListCell } from '~/component/rows/ListCell';
import { formatTime } from '~/core/timeUtils';
import { themeVars } from '~/theme/theme';
import { Example } from '../Example';

/**
 * The index serves as value, so the options have the values 0 to 3; zero is therefore a valid
 * choice and must not be taken for none.
 */
const types = ['党员大会', '支部委员会', '党小组会', '党课'].map((label, value) => ({ label, value, key: label }));
/**
 * Thirty options, more than fit on a usual screen at once; the labels count from 1 while the
 * values count from 0.
 */
const many = Array.from({ length: 30 }, (_, value) => ({ label: `第${value + 1}党小组`, value }));
/**
 * 365 days in milliseconds, to be added to a timestamp; leap days are not considered.
 */
const year = 365 * 24 * 3600_000;

export default function Fields() {
  const [begin, setBegin] = useState<Date>();
  const [end, setEnd] = useState<Date>();
  // The initialiser is a function, so the clock is read on mount and not on each render.
  const [day, setDay] = useState<Date | undefined>(() => new Date());
  const [progress, setProgress] = useState(40);
  // Set from onRelease, so the figure above the slider changes when the finger lifts, unlike
  // progress, which follows onChange. No step is given, hence the display with one decimal.
  const [size, setSize] = useState(18);
  const [link, setLink] = useState('');
  const [isLink, setIsLink] = useState(false);
  // The time of mounting, kept without a setter. Reading the clock in render would move the limits
  // and the fallback times of the fields each time.
  const [today] = useState(() => Date.now());
  const [pictures, setPictures] = useState<GridPicture[]>([]);
  const [late, setLate] = useState<Date>();
  // Runs once after mounting. Clearing the timer on unmount keeps it from setting state for a page
  // that is gone.
  useEffect(() => {
    // Months count from zero in this constructor, so 6 means July and the date is 1 July 1998 in
    // local time.
    const timer = setTimeout(() => setLate(new Date(1998, 6, 1)), 3000);
    return () => clearTimeout(timer);
  }, []);
  // In the calendar, place % 3 is 0 for the places 0, 3, 6 and so on, and those days get the
  // label. TimeFields needs dates even before a choice, so it falls back to today while the state
  // itself stays undefined.
  return (
    <>
      <Example title="LabeledTextInput">
        <LabeledTextInput label="活动名称" placeholder="请输入" maxLength={50} />
        <LabeledTextInput label="一个比较长的字段名称，会换行" defaultValue="已经填写的内容比这一行能显示的更长一些" />
        <LabeledTextInput placeholder="没有标签" />
        <LabeledTextInput
          label="活动地点"
          placeholder="请输入"
          rightIcon={require('~/images/common/search.png')}
          rightPress={() => Toast.info('点击')}
        />
        <LabeledTextInput label="活动简介" placeholder="请输入" multiline style={{ height: 140 }} />
      </Example>
      <Example title="DateTimePickerField: begin, end after it, day, disabled">
        <DateTimePickerField label="开始时间" value={begin} onChange={setBegin} maxDate={today + year} />
        <DateTimePickerField label="结束时间" value={end} onChange={setEnd} minDate={begin} />
        <DateTimePickerField label="入党日期" mode="date" value={day} onChange={setDay} isRight maxDate={today} />
        <DateTimePickerField label="截止时间" value={today} onChange={setDay} disabled />
        <LabeledDateTimeField label="整改时间" value={today} onChange={setDay} disabled />
      </Example>
      <Example title="A value that arrives after three seconds">
        <DateTimePickerField label="成立日期" mode="date" value={late} onChange={setLate} minDate={0} />
      </Example>
      <Example title="SelectField">
        <SelectField label="活动类型" options={types} onChange={({ label }) => Toast.info(label)} isShowSelectIcon />
        <SelectField label="党小组" options={many} defaultContentOption="第二党小组" isShowDefault />
        <SelectField options={types} placeholder="没有标签" />
      </Example>
      <Example title="Slider: steps of 1, any size from 12 to 24, disabled">
        <ListCell title="整改进度" rightTitle={`${progress}%`} />
        <Slider value={progress} step={1} onChange={setProgress} accessibilityLabel="整改进度" style={styles.slider} />
        <ListCell title="字号" rightTitle={size.toFixed(1)} />
        <Slider
          value={size}
          minimum={12}
          maximum={24}
          onRelease={setSize}
          accessibilityLabel="字号"
          style={styles.slider}
        />
        <Slider value={70} disabled accessibilityLabel="已完成" style={styles.slider} />
      </Example>
      <Example title="TitledInputCell, KindChoice, TimeFields">
        <TitledInputCell title="链接地址" value={link} onChange={setLink} />
        <TitledInputCell title="不可修改" value="已经确定" editable={false} />
        <KindChoice caption="附件格式" labels={['图片', '链接']} isSecond={isLink} onChange={setIsLink} />
        <TimeFields
          start={begin ?? new Date(today)}
          end={end ?? new Date(today)}
          onChange={(changed) => {
            // A change may carry just one of the two times; the checks leave the other as it was.
            // A Date object is truthy whatever time it holds, so even the epoch passes.
            if (changed.start) setBegin(changed.start);
            if (changed.end) setEnd(changed.end);
          }}
        />
      </Example>
      <Example title="PictureGrid: up to three; Calendar: each third day is free">
        <PictureGrid pictures={pictures} maxFiles={3} onChange={setPictures} endsWhenFull />
        <Calendar
          dayHeight={54}
          onPress={(chosen) => Toast.info(formatTime(chosen)('MM-DD'))}
          lookOf={(_day, _month, place) => ({ label: place % 3 ? '' : '可预约', labelColor: themeVars.color_brand })}
        />
      </Example>
      <Example title="UnderlinedTextInput">
        <UnderlinedTextInput placeholder="请输入手机号" keyboardType="number-pad" />
      </Example>
    </>
  );
}

const styles = StyleSheet.create({
  slider: { paddingHorizontal: themeVars.space_xl, backgroundColor: themeVars.color_fill },
});
