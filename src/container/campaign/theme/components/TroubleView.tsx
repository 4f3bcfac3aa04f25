/*
 * Shows a published problem and lets users take it up and then report progress and measures. What
 * the server sent stays untouched in the handle; the user's changes lie over it in local state
 * until a save succeeds. A save reads the problem afresh and merges three lists: what the page
 * started from, what the user made of it and what the server has now. Which controls appear
 * depends on the state alone.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { ActionBar } from '~/component/buttons/ActionBar';
import { Touch } from '~/component/buttons/Touch';
import { Slider } from '~/component/fields/Slider';
import { ListItem } from '~/component/rows/ListItem';
import { SwipeActionRow } from '~/component/rows/SwipeActionRow';
import { sent } from '~/component/sent';
import { millToString2 } from '~/core/timeUtils';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import { getTrouble, reportProgress, takeUpTrouble, type RectificationMeasure } from '../api';
import { status as states } from '../states';
import type { TroubleHandle } from '../useTrouble';
import { FilesRow } from './FilesRow';

interface TroubleViewProps {
  handle: TroubleHandle;
  id: string;
  setUnsaved: (unsaved: boolean) => void;
  /** The problem was taken up: the page closes. */
  onTakenUp: () => void;
}

/**
 * Open rows are closed before anything that moves the list or leaves it: scrolling, editing,
 * deleting and opening the files.
 */
const closeRows = () => SwipeActionRow.CloseSwipeAction();

type Measures = readonly RectificationMeasure[];
/** Whether a measure stands in a list, by what users see of it: each server writes the rest its own way. */
const has = (list: Measures, one: RectificationMeasure) => {
  // Making one string of the visible parts allows comparison by value. In an array JSON writes
  // undefined as null, so a field left out and one sent as null count as equal, and so do missing
  // attachments and an empty list.
  const seen = ({ title, description, ts, attachments }: RectificationMeasure) =>
    JSON.stringify([title, description, millToString2(ts), (attachments ?? []).map(({ content }) => content)]);
  return list.some((other) => seen(other) === seen(one));
};

/** A problem that was published, and what is done about it. */
export function TroubleView({ handle: { trouble, types, renew }, id, setUnsaved, onTakenUp }: TroubleViewProps) {
  const navigation = usePageNavigation();
  const rowHeight = 64 * useWindowDimensions().fontScale;
  /** What the server doesn't have yet; without it the page shows what came from there. */
  const [changed, setChanged] = useState<{ progress?: number; measures?: RectificationMeasure[] }>({});
  /** What was sent since: it may have arrived though the reply was lost. */
  const tried = useRef<Measures>([]);
  const { title, state, sourceLabel, description } = trouble;
  // These objects must be kept as they are: save tells an untouched measure from a new or edited
  // one by identity with an entry of this list.
  const held = trouble.rectifies ?? [];
  // The defaults step in for undefined only, so a slider moved to 0 stays at 0 and a list whose
  // measures were all deleted stays empty.
  const { progress = trouble.progress ?? 0, measures = held } = changed;
  // Changes are possible in this state only. In others a measure still opens, but for reading.
  const isOpen = state === states.processing;
  const change = (next: (list: RectificationMeasure[]) => RectificationMeasure[]) => {
    setUnsaved(true);
    // The first change starts from the server's list, later ones from the changed list. The
    // progress is left out of the changes if only measures were touched, which save relies on.
    setChanged((before) => ({ ...before, measures: next(before.measures ?? held) }));
  };

  // Without a place a new measure is added at the end; with one, the measure there is replaced.
  const edit = (place?: number) => {
    closeRows();
    const measure = place === undefined ? undefined : measures[place];
    navigation.navigate('RectifierDetail', {
      editable: isOpen,
      detailData: measure && {
        title: measure.title,
        content: measure.description,
        files: measure.attachments ?? [],
        time: measure.ts ? new Date(measure.ts) : undefined,
      },
      detailChanged({ title: topic, content, files, time }) {
        // A new object even if nothing was altered, so from here on save treats the measure as the
        // user's own and not as one that came from the server.
        const edited = { title: topic, description: content, attachments: files, ts: time };
        change((list) =>
          place === undefined ? [...list, edited] : list.map((one, at) => (at === place ? edited : one)),
        );
      },
    });
  };

  const takeUp = async () => {
    if (await sent('处理中...', () => takeUpTrouble(id), '已纳入整改', { onRefusal: renew })) onTakenUp();
  };
  const save = async () => {
    // Both are filled in by send and read by onRefusal. If the problem can't even be fetched, the
    // state stays equal and the refusal changes nothing.
    let stateNow = state;
    let theirs: Measures = [];
    const send = async () => {
      // The whole list is sent: what others have done to it since the page opened holds.
      const now = await getTrouble(id);
      stateNow = now.state;
      theirs = now.rectifies ?? [];
      // Noted before the sending, because afterwards it may be unknown whether it arrived. A
      // measure that did arrive and was then deleted here would otherwise come back as somebody
      // else's.
      tried.current = [...tried.current, ...measures];
      // Say the page opened with A and B, the user deleted B and added C, and the server now has
      // A, B and D. A stays as it is still there, C as it is new, B is left out as it was known
      // here, and D is added as somebody else's: A, C, D. Had another user deleted A, it would be
      // gone too. The progress found on the server holds unless the slider was moved.
      await reportProgress(id, changed.progress ?? now.progress ?? 0, [
        ...measures.filter((one) => !held.includes(one) || has(theirs, one)),
        ...theirs.filter((one) => !has([...held, ...tried.current], one)),
      ]);
      // The reply came, so nothing is in doubt any more.
      tried.current = [];
      setUnsaved(false);
      await renew(); // under the mask: what is changed meanwhile would be lost
      // Only after the renewal, or the page would fall back for a moment to the old list.
      setChanged({});
    };
    const onRefusal = async () => {
      // It has come to its end, by a try whose reply was lost or by somebody else. After any other refusal all stays, and
      // so does what the user has written and the server doesn't have.
      const isThere = measures.every((one) => held.includes(one) || has(theirs, one));
      // The changes are dropped only if nothing of the user's measures would be lost, the state
      // has really moved on and the new record was fetched; the order spares the fetch when an
      // earlier condition fails.
      if (isThere && stateNow !== state && (await renew())) setChanged({});
    };
    await sent('保存中...', send, undefined, { onRefusal });
  };

  return (
    <>
      <ScrollView onScrollBeginDrag={closeRows}>
        <View style={styles.block}>
          <Text style={styles.title}>{title}</Text>
          <Text style={themeText.secondary}>{`问题来源：${sourceLabel ?? ''}`}</Text>
          <Text style={themeText.secondary}>
            {`问题类别：${types.flatMap(({ codeId, codeName }) => (codeName && trouble.types?.includes(codeId) ? `${codeName} ` : [])).join('')}`}
          </Text>
        </View>
        <View style={styles.block}>
          <Text style={themeText.title}>问题概述</Text>
          <Text style={themeText.reading} selectable>
            {description}
          </Text>
        </View>
        <FilesRow files={trouble.attachments ?? []} onOpen={closeRows} />
        {state !== states.release && (
          <>
            <View style={styles.block}>
              <Text style={themeText.title}>{`当前进度${progress}％`}</Text>
              <Slider
                accessibilityLabel="当前进度"
                value={progress}
                step={1}
                disabled={!isOpen}
                onChange={(value) => {
                  setUnsaved(true);
                  setChanged((before) => ({ ...before, progress: value }));
                }}
              />
            </View>
            <View style={styles.heading}>
              <Text style={[themeText.title, styles.fill]}>整改措施</Text>
              {isOpen && (
                <Touch accessibilityLabel="添加整改措施" style={styles.add} onPress={() => edit()}>
                  <Text style={styles.addText}>添加</Text>
                </Touch>
              )}
            </View>
          </>
        )}
        {measures.map((measure, place) => (
          <SwipeActionRow
            key={place}
            height={rowHeight}
            actions={
              isOpen
                ? [
                    <Touch
                      key="delete"
                      accessibilityLabel={`删除${measure.title ?? ''}`}
                      style={styles.remove}
                      onPress={() => {
                        closeRows();
                        // Found by identity, not by place, so a list that changed in between can't
                        // make it remove a neighbour. The next measure then takes over this place
                        // and its key, hence the closing of the row before.
                        change((list) => list.filter((one) => one !== measure));
                      }}
                    >
                      <Text style={styles.removeText}>删除</Text>
                    </Touch>,
                  ]
                : []
            }
          >
            <ListItem
              title={measure.title}
              titleNumberOfLines={1}
              subTitle={millToString2(measure.ts) ?? ''}
              subTitleStyle={themeText.fact}
              style={styles.measure}
              onPress={() => edit(place)}
            />
          </SwipeActionRow>
        ))}
      </ScrollView>
      {state === states.release && <ActionBar actions={[{ title: '纳入整改', onPress: takeUp }]} />}
      {isOpen && <ActionBar actions={[{ title: '保存', onPress: save }]} />}
    </>
  );
}

/**
 * A measure fills its row, whose height comes from the font scale and not from here.
 */
const styles = StyleSheet.create({
  block: {
    gap: themeVars.space_md,
    marginBottom: themeVars.space_md,
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  title: { ...themeText.title, fontWeight: 'bold' },
  heading: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  fill: { flex: 1 },
  add: { minHeight: 44, justifyContent: 'center', paddingHorizontal: themeVars.space_xl },
  addText: { ...themeText.body, color: themeVars.color_brand },
  measure: { width: '100%', height: '100%' },
  remove: {
    width: 80,
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: themeVars.color_brand,
  },
  removeText: { ...themeText.body, color: themeVars.color_fill },
});
