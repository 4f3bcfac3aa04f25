import { usePageNavigation } from './PageContext';

/**
 * For a page that hands one result to whoever opened it: calls the given function and closes the page. After that, or
 * once the user has left, further taps and late results do nothing.
 */
export function useHandBack(): (handOver: () => void) => void {
  const navigation = usePageNavigation();
  return (handOver) => {
    if (!navigation.isOpen()) return;
    handOver();
    navigation.goBack();
  };
}
