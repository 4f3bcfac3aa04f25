/*
 * A row with a password and an eye that covers or uncovers it. Each row keeps its own state, so
 * covering one leaves the others as they are.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import { ListItemRow } from '~/component/rows/ListItemRow';
import { themeText, themeVars } from '~/theme/theme';

/** A meeting's password; it can be covered while others look on. */
export function PasswordRow({ title, value = '' }: { title: string; value?: string }) {
  // Starts uncovered, and does so again whenever the row is mounted anew.
  const [hidden, setHidden] = useState(false);
  // The cover has seven stars whatever the length, so it doesn't give the length away. Covered
  // text can't be selected, and the title in the eye's label tells two such rows apart for a
  // screen reader.
  return (
    <ListItemRow
      title={title}
      titleStyle={styles.title}
      splitHeight={1}
      rightComponent={
        <>
          <Text style={themeText.title} selectable={!hidden}>
            {hidden ? '*******' : value}
          </Text>
          <Touch
            accessibilityLabel={`${hidden ? '显示' : '隐藏'}${title}`}
            style={styles.eye}
            onPress={() => setHidden(!hidden)}
          >
            <IconFont name={hidden ? 'eyeClosed' : 'eye'} color={themeVars.color_brand} />
          </Touch>
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ title: { fontWeight: 'normal' }, eye: { marginLeft: themeVars.space_lg } });
