import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { TextButton } from '~/component/buttons/TextButton';
import { usePageNavigation } from '~/navigation/PageContext';

/**
 * Puts "保存" into the page's header. `save` answers whether it is done with: from then on, and while it runs, the
 * button is deaf.
 */
export function useSaveButton(save: () => Promise<boolean>): void {
  const navigation = usePageNavigation();
  const [saveing, setSaveing] = useState(false);
  const latest = useRef(save);
  useEffect(() => {
    latest.current = save;
  });
  const running = useRef(false);

  useLayoutEffect(() => {
    const press = async () => {
      if (running.current) return;
      running.current = true;
      setSaveing(true);
      running.current = await latest.current();
      setSaveing(running.current);
    };
    navigation.setOptions({ headerRight: <TextButton title="保存" disabled={saveing} onPress={() => void press()} /> });
  }, [navigation, saveing]);
}
