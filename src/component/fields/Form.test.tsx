/*
 * Checks when refusing a form scrolls to the missing field and how far. The test renderer lays
 * nothing out, so the parts get fixed offsets and heights on the View prototype, and the form
 * learns its height and scroll position from fired events. These must come before refuse, which
 * compares the part with them.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type ReactElement } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Form, FormPart, type FormHandle } from './Form';

/** Where the parts lie, by what they are about. */
const places: Record<string, number> = { 名称: 0, 地点: 100, 封面: 450 };
Object.defineProperties(View.prototype, {
  offsetTop: {
    // A part is found by the text of its only child, so each FormPart here must hold exactly one
    // Text.
    get(this: { props: { children: ReactElement<{ children: string }> } }) {
      return places[this.props.children.props.children];
    },
  },
  offsetHeight: { value: 100 },
});

// The window is 500 high and each part 100. At 450 a part ends at 550, beyond the edge, so the
// form scrolls to 450 - 100 = 350. At 0 the same sum would be negative and is held at 0.
test.each([
  ['in view', '地点', 0, undefined],
  ['half below the edge', '封面', 0, 350],
  ['above what is in view', '名称', 300, 0],
])('a missing field that is %s', (_where, missing, from, to) => {
  // Spying again on a method that is already spied on can return the same spy, so calls from the
  // case before are cleared.
  const scrollTo = jest.spyOn(ScrollView.prototype as any, 'scrollTo').mockClear();
  const form = createRef<FormHandle>();
  render(
    <Form ref={form} testID="form">
      {Object.keys(places).map((about) => (
        <FormPart key={about} about={about}>
          <Text>{about}</Text>
        </FormPart>
      ))}
    </Form>,
  );
  fireEvent(screen.getByTestId('form'), 'layout', { nativeEvent: { layout: { height: 500 } } });
  fireEvent.scroll(screen.getByTestId('form'), { nativeEvent: { contentOffset: { y: from } } });
  const tell = jest.fn();
  form.current!.refuse(`${missing}不能为空`, tell);
  expect(tell).toHaveBeenCalledWith(`${missing}不能为空`);
  expect(scrollTo.mock.calls).toEqual(to === undefined ? [] : [[{ y: to }]]);
});
