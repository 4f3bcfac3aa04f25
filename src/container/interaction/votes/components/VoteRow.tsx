/*
 * Lays out one line of a list of votes: name and time on the left, state and a mark for having
 * taken part on the right. It holds no state and leaves the press to its caller.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import type { State } from '~/component/status/State';
import { StatusTag } from '~/component/status/StatusTag';
import { themeText, themeVars } from '~/theme/theme';

interface VoteRowProps {
  name: string;
  time: string;
  /**
   * Without a state the tag is left out; the mark for `joined` doesn't depend on it.
   */
  state?: State;
  joined: boolean;
  onPress: () => void;
}

export const VoteRow = ({ name, time, state, joined, onPress }: VoteRowProps) => (
  <ListItem
    title={name}
    titleNumberOfLines={1}
    subTitle={time}
    subTitleStyle={themeText.fact}
    onPress={onPress}
    rightComponent={
      <View style={styles.state}>
        {state && <StatusTag state={state} />}
        {joined && <Text style={styles.joined}>已参与</Text>}
      </View>
    }
  />
);

const styles = StyleSheet.create({
  state: { alignItems: 'center', gap: themeVars.space_xs },
  joined: { ...themeText.fact },
});
