import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { ScrollView, Text } from 'react-native';
import { Form, FormPart, type FormHandle } from './Form';

test.each([
  ['in view', '地点', 0, undefined],
  ['half below the edge', '封面', 0, 350],
  ['above what is in view', '名称', 300, 0],
])('a missing field that is %s', (_where, missing, from, to) => {
  const scrollTo = jest.spyOn(ScrollView.prototype as any, 'scrollTo').mockClear();
  const form = createRef<FormHandle>();
  render(
    <Form ref={form} testID="form">
      {['名称', '地点', '封面'].map((about) => (
        <FormPart key={about} about={about}>
          <Text>{about}</Text>
        </FormPart>
      ))}
    </Form>,
  );
  const layout = (y: number, height: number) => ({ nativeEvent: { layout: { y, height } } });
  fireEvent(screen.getByTestId('form'), 'layout', layout(0, 500));
  ['名称', '地点', '封面'].forEach((about, place) =>
    fireEvent(screen.getByText(about), 'layout', layout([0, 100, 450][place]!, 100)),
  );
  fireEvent.scroll(screen.getByTestId('form'), { nativeEvent: { contentOffset: { y: from } } });
  const tell = jest.fn();
  form.current!.refuse(`${missing}不能为空`, tell);
  expect(tell).toHaveBeenCalledWith(`${missing}不能为空`);
  expect(scrollTo.mock.calls).toEqual(to === undefined ? [] : [[{ y: to }]]);
});
