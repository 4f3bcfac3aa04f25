/*
 * Shows the members it is handed and loads nothing itself. `type` decides for the whole list
 * whether the rows are devices, with a labelled name, or people, with a picture. The ids serve as
 * keys, so they must differ within one list.
 */
import { ScrollView } from 'react-native';
import { Head } from '~/component/pictures/Head';
import { ListItem } from '~/component/rows/ListItem';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText } from '~/theme/theme';

/** Who or what takes part in a meeting. */
export default function CallMeetMemberListPage({ params }: PageProps<'CallMeetMemberListPage'>) {
  // Without params the page is an empty list of people.
  const { type = 'person', members = [] } = params;
  return (
    <ScrollView>
      {members.map(({ id, name, userName, orgName, avatar }) =>
        type === 'device' ? (
          <ListItem
            key={id}
            title={`设备名:${name ?? ''}`}
            subTitle={orgName}
            subTitleStyle={themeText.fact}
            style={styles.row}
          />
        ) : (
          <ListItem
            key={id}
            title={userName}
            subTitle={orgName}
            subTitleStyle={themeText.fact}
            leftComponent={<Head avatar={avatar} />}
            style={styles.row}
          />
        ),
      )}
    </ScrollView>
  );
}

const styles = { row: { minHeight: 64 } } as const;
