import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { BackButton } from '../../../component/bars/BackButton';
import { ask } from '../../../component/popups/ask';
import type { Page, PageNavigation, PageProps } from '../../../navigation/navigation.types';

/** Where this is said, a swipe from the edge leaves at once. */
const lost = '退出将不保存答案';

let asked = 0;

/** An answering page that asks before the user leaves it, by the phone's back key or the bar's arrow. */
export function withExitConfirm(Screen: Page, message = '稍后可以继续答题'): Page {
  const leave = (navigation: PageNavigation) => {
    if (Date.now() - asked < 500) return;
    asked = Date.now();
    ask('是否退出？', message, [
      { text: '确定', onPress: () => navigation.goBack() },
      { text: '取消', style: 'cancel' },
    ]);
  };
  const Guarded: Page = (props: PageProps) => {
    const { navigation } = props;
    useEffect(() => {
      const key = BackHandler.addEventListener('hardwareBackPress', () => {
        if (!navigation.isFocused()) return false;
        leave(navigation);
        return true;
      });
      return () => key.remove();
    }, [navigation]);
    return <Screen {...props} />;
  };
  Guarded.navigationOptions = (page) => {
    const own = Screen.navigationOptions;
    return {
      ...(typeof own === 'function' ? own(page) : own),
      headerLeft: <BackButton onPress={() => leave(page.navigation)} />,
      gesturesEnabled: message === lost,
    };
  };
  return Guarded;
}
