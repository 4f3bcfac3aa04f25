import { ScrollView } from 'react-native';
import type { PageProps } from '~/navigation/navigation.types';
import { ThreeTableCard } from '../components/ThreeTableCard';

/** An item that is a table, on a page of its own. */
export default function TableDetail({ params: { item } }: PageProps<'TableDetail'>) {
  return (
    <ScrollView>
      <ThreeTableCard item={item} />
    </ScrollView>
  );
}
