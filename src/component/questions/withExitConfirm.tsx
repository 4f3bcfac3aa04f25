import { BackButton } from '~/component/bars/BackButton';
import { leaving } from '~/component/bars/NavBar';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import type { HeaderOptions, Page, PageProps } from '~/navigation/navigation.types';

const losesAnswers = '退出将不保存答案';

/**
 * A page of answers that asks before the user leaves it. What the page does itself, as closing once all is handed in, is
 * not asked about. Nor is a sign-out where the answers are kept: the clock of such a paper runs on.
 */
export function withExitConfirm(Screen: Page, message = '稍后可以继续答题'): Page {
  function Confirmed(props: PageProps<any>) {
    const { navigation } = props;
    useLeaveQuestion(
      ({ type, source }) => (type === 'SIGN_OUT' ? message === losesAnswers : source !== navigation.state.key),
      '是否退出？',
      message,
    );
    return <Screen {...props} />;
  }
  const navigationOptions = (page: { navigation: PageProps['navigation'] }): HeaderOptions => {
    const { navigationOptions: own } = Screen;
    return {
      ...(typeof own === 'function' ? own(page) : own),
      headerLeft: <BackButton onPress={() => page.navigation.dispatch(leaving)} />,
      gesturesEnabled: message === losesAnswers,
    };
  };
  return Object.assign(Confirmed, { navigationOptions });
}
