/*
 * Lists the attendees of a check-up who weren't absent, with their score or a note that it is
 * still due. useAppointment supplies them by the id of the row handed over. A tap opens
 * EvaluatePerson, for scoring or just for reading, and remembers the person in opened, so that a
 * list not yet renewed can't lead to a second scoring.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { FooterFlatList } from '~/component/lists/FooterFlatList';
import { ListItem } from '~/component/rows/ListItem';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { isAfterSending } from '~/core/tapGuard';
import { millToString2 } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { useAppointment } from '../useAppointment';

/** Who can be scored in a check-up, and who was. */
export default function EvaluateList({ navigation, params: { data } }: PageProps<'EvaluateList'>) {
  const { detail, view, renewal } = useAppointment(data?.id);
  /** They may have been scored: until the list has been read again, they stay closed. */
  const [opened, setOpened] = useState<string[]>([]);
  return (
    <RequestStatusView {...view}>
      <FooterFlatList
        data={detail.attendances?.filter(({ status }) => status !== 'ABSENT')}
        keyExtractor={({ id }) => id}
        renderItem={({ item: person }) => {
          // Only undefined means not scored. A score of 0 counts as given: it shows as 0分 and
          // opens for reading.
          const open = person.organizationScore === undefined;
          return (
            <ListItem
              title={person.userName}
              titleStyle={styles.name}
              subTitle={millToString2(data?.beginAt) ?? ''}
              subTitleStyle={themeText.fact}
              rightTitle={open ? '待评测' : `${person.organizationScore}分`}
              rightTitleStyle={open ? styles.open : themeText.secondary}
              onPress={
                renewal && opened.includes(person.id)
                  ? undefined // nobody is scored twice
                  : () => {
                      if (isAfterSending()) return; // it was meant for the button that has sent the last scores
                      // Marked before leaving, so the row is already closed if the page comes back
                      // with renewal set. Without renewal the mark has no effect, and an id held
                      // twice makes no difference to includes.
                      setOpened((before) => [...before, person.id]);
                      // Scoring needs both an INSPECTING check-up and a person without a score;
                      // otherwise finish is true and the page only shows what there is.
                      navigation.navigate('EvaluatePerson', {
                        title: person.userName,
                        data: person,
                        finish: data?.status !== 'INSPECTING' || !open,
                      });
                    }
              }
            />
          );
        }}
      />
    </RequestStatusView>
  );
}

const styles = StyleSheet.create({
  name: { fontWeight: 'bold' },
  open: { ...themeText.secondary, fontWeight: 'bold', color: themeVars.color_tag_waiting },
});
