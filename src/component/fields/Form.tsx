import { createContext, useContext, useEffect, useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import { ScrollView, View, type ScrollViewProps } from 'react-native';
import { Toast } from '../LGWidget/Toast';

interface Part {
  about: string;
  y: number;
}
const Parts = createContext(new Set<Part>());

export interface FormHandle {
  /** Tells why the form can't be sent, and brings the first part into view that this is about. */
  refuse(problem: string, tell?: (problem: string) => void): void;
}

/**
 * The fields of a page.
 *
 *     const form = useRef<FormHandle>(null);
 *     if (!cover) return form.current?.refuse('请选择封面');
 *     ...
 *     <Form ref={form}>
 *       <FormPart about="封面">
 */
export function Form({ ref, ...view }: ScrollViewProps & { ref?: Ref<FormHandle> }) {
  const parts = useRef(new Set<Part>()).current;
  const scroll = useRef<ScrollView>(null);
  useImperativeHandle(
    ref,
    () => ({
      refuse(problem, tell = Toast.fail) {
        tell(problem);
        const places = [...parts].flatMap(({ about, y }) => (problem.includes(about) ? y : []));
        if (places.length) scroll.current?.scrollTo({ y: Math.min(...places) });
      },
    }),
    [parts],
  );
  return (
    <Parts.Provider value={parts}>
      <ScrollView keyboardShouldPersistTaps="handled" {...view} ref={scroll} />
    </Parts.Provider>
  );
}

/** What may keep a form from being sent. `about`: a word of what the user is told then. It stands in no other view of the form. */
export function FormPart({ about, children }: { about: string; children?: ReactNode }) {
  const parts = useContext(Parts);
  const part = useRef<Part>({ about, y: 0 });
  useEffect(() => {
    const own = part.current;
    own.about = about;
    parts.add(own);
    return () => void parts.delete(own);
  }, [parts, about]);
  return (
    <View
      onLayout={({ nativeEvent }) => {
        part.current.y = nativeEvent.layout.y;
      }}
    >
      {children}
    </View>
  );
}
