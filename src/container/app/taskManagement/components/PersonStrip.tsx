/*
 * Draws persons as a strip that scrolls sideways, each with a picture, a name and, unless plain, a
 * label for how far they are. A person whose part was rejected can be pressed to read the reason.
 * An empty list draws nothing.
 */
import { FlatList, StyleSheet, Text } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { ask } from '~/component/popups/ask';
import { Label } from '~/component/text/Label';
import { getBaseConfig } from '~/core/environment';
import { themeText, themeVars } from '~/theme/theme';
import type { TaskParticipant } from '../api';
import { userStatusLabel } from '../states';

/**
 * Touch is disabled for all but the rejected, and for everyone in a plain strip, where no label
 * would hint at a reason.
 */
const Person = ({ person, plain }: { person: TaskParticipant; plain?: boolean }) => {
  // The avatar is a path that needs the server's address in front; without one the uri stays empty
  // instead of pointing at the bare address.
  const { userName, avatar, userStatus, reason } = person;
  const tellWhy = () => ask('驳回原因', reason ?? '', [{ text: '关闭' }]);
  return (
    <Touch
      quiet
      disabled={userStatus !== 'rejected' || plain}
      accessibilityLabel={userName}
      style={styles.person}
      onPress={tellWhy}
    >
      <CachedImage
        source={{ uri: avatar && getBaseConfig() + avatar }}
        fallbackSource={require('~/images/head_88x88.png')}
        style={styles.avatar}
      />
      <Text style={styles.name} numberOfLines={2}>
        {userName}
      </Text>
      {!!userStatus && !plain && <Label state={userStatusLabel(userStatus)} />}
    </Touch>
  );
};

interface PersonStripProps {
  /**
   * Someone may be listed twice: the list's keys join id and place, so "a" at places 0 and 2 gives
   * "a0" and "a2".
   */
  persons: TaskParticipant[];
  /** Without how far each of them is. */
  plain?: boolean;
}

/** Persons side by side; of hundreds only those in view are drawn. */
export const PersonStrip = ({ persons, plain }: PersonStripProps) =>
  persons.length > 0 && (
    <FlatList
      horizontal
      data={persons}
      keyExtractor={({ id }, place) => `${id}${place}`}
      initialNumToRender={4} // the strip mostly lies below what is seen first
      windowSize={3}
      style={styles.strip}
      contentContainerStyle={styles.persons}
      renderItem={({ item }) => <Person person={item} plain={plain} />}
    />
  );

/**
 * Without flexGrow 0 the strip would take up spare height in its parent. The avatar's radius is
 * half of its 44, which makes it a circle.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0, backgroundColor: themeVars.color_fill },
  persons: { paddingHorizontal: themeVars.space_md, paddingBottom: themeVars.space_lg },
  person: { width: 60, alignItems: 'center', gap: themeVars.space_xs },
  avatar: { width: 44, height: 44, borderRadius: 22, overflow: 'hidden' },
  name: { ...themeText.fact, textAlign: 'center' },
});
