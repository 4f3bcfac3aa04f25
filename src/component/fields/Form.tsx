import {
  createContext,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
  type ReactNode,
  type Ref,
  type RefObject,
} from 'react';
import { ScrollView, View, type ScrollViewProps } from 'react-native';
import { Toast } from '../LGWidget/Toast';

/** Each with the word of what the user is told when it is missing. */
const Parts = createContext(new Map<RefObject<View | null>, string>());

export interface FormHandle {
  /** Tells why the form can't be sent, and brings the first part into view that this is about. */
  refuse(problem: string, tell?: (problem: string) => void): void;
}

/** In points: the first missing field may stand right above the one that is told of. */
const above = 100;

/**
 * The fields of a page.
 *
 *     const form = useRef<FormHandle>(null);
 *     if (!cover) return form.current?.refuse('请选择封面');
 *     ...
 *     <Form ref={form}>
 *       <FormPart about="封面">
 */
export function Form({ ref, ...view }: Omit<ScrollViewProps, 'onScroll' | 'onLayout'> & { ref?: Ref<FormHandle> }) {
  const parts = useRef(new Map<RefObject<View | null>, string>()).current;
  const scroll = useRef<ScrollView>(null);
  const seen = useRef({ from: 0, height: 0 }).current;
  useImperativeHandle(
    ref,
    () => ({
      refuse(problem, tell = Toast.fail) {
        tell(problem);
        const [first] = [...parts]
          .flatMap(([{ current }, about]) => (current && problem.includes(about) ? current : []))
          .sort((one, other) => one.offsetTop - other.offsetTop);
        if (!first) return;
        const { offsetTop: y, offsetHeight: height } = first;
        const isSeen = y >= seen.from && y + height <= seen.from + seen.height;
        if (!isSeen) scroll.current?.scrollTo({ y: Math.max(0, y - above) });
      },
    }),
    [parts, seen],
  );
  return (
    <Parts.Provider value={parts}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        {...view}
        ref={scroll}
        onScroll={({ nativeEvent }) => {
          seen.from = nativeEvent.contentOffset.y;
        }}
        onLayout={({ nativeEvent }) => {
          seen.height = nativeEvent.layout.height;
        }}
      />
    </Parts.Provider>
  );
}

/** What may keep a form from being sent. `about`: a word of what the user is told then. It stands in no other view of the form. */
export function FormPart({ about, children }: { about: string; children?: ReactNode }) {
  const parts = useContext(Parts);
  const view = useRef<View>(null);
  useEffect(() => {
    parts.set(view, about);
    return () => void parts.delete(view);
  }, [parts, about]);
  return <View ref={view}>{children}</View>;
}
