import { useEffect, useRef } from 'react';
import { usePageNavigation } from '~/navigation/PageContext';
import { TextButton } from '../buttons/TextButton';
import { BackButton } from './BackButton';

/** The word in the top bar that acts on the page; an empty one shows none. `back` takes the place of going back. */
export function useHeaderButton(title: string, act: () => unknown, back?: () => void): void {
  const navigation = usePageNavigation();
  const latest = useRef({ act, back });
  useEffect(() => {
    latest.current = { act, back };
  });
  const hasBack = !!back;
  useEffect(() => {
    navigation.setOptions({
      headerRight: title ? <TextButton title={title} onPress={() => latest.current.act()} /> : undefined,
      ...(hasBack && { headerLeft: <BackButton onPress={() => latest.current.back?.()} /> }),
    });
  }, [navigation, title, hasBack]);
}
