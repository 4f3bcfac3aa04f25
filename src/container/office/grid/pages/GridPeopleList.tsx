/*
 * Lists the people of one area, whose id comes as a page parameter and goes out as gisId. Each row
 * shows the person's counts and leads on to that person's problems.
 */
import { RefreshList } from '~/component/lists/RefreshList';
import { Head } from '~/component/pictures/Head';
import { ListItem } from '~/component/rows/ListItem';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText } from '~/theme/theme';
import { gridMen } from '../api';
import { Counters } from '../components/Counters';

/** Who looks after an area, and what waits for each. */
export default function GridPeopleList({ navigation, params: { id = '' } }: PageProps<'GridPeopleList'>) {
  // Only an explicit false marks somebody as 不可用; a missing flag doesn't. A missing name becomes
  // an empty string instead of the word "undefined".
  return (
    <RefreshList
      {...gridMen({ gisId: id })}
      renderItem={({ item: person }) => (
        <ListItem
          title={`${person.name ?? ''}${person.gridManFlag === false ? '(不可用)' : ''}`}
          titleStyle={bold}
          leftComponent={<Head avatar={person.avatar} />}
          bottomComponent={<Counters {...person} />}
          onPress={() => navigation.navigate('GridProblemList', { title: person.name, id: person.id })}
        />
      )}
    />
  );
}

const bold = { ...themeText.reading, fontWeight: 'bold' } as const;
