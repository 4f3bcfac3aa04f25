/*
 * Takes a meeting's number, asks for the password in a popup and opens the native room once the
 * server has answered with the record. The meetings joined last are read from the phone when the
 * page opens and shown below the input. A successful join adds to them and refreshes the list in
 * place.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { Toast } from '~/component/LGWidget/Toast';
import { prepared } from '~/component/prepared';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { host } from '~/platform/host';
import { themeText, themeVars } from '~/theme/theme';
import { meetingWith, type DialRecord } from '../api';
import { MeetingRow } from '../components/MeetingRow';
import { PasswordPopup } from '../components/PasswordPopup';
import { recentMeetings, rememberMeeting } from '../recent';

/** Joins a meeting by its number. */
export default function CallMeetOperationPage() {
  const [number, setNumber] = useState('');
  const [asking, setAsking] = useState(false);
  const [recent, setRecent] = useState<DialRecord[]>([]);
  useEffect(() => void recentMeetings().then(setRecent), []);

  // The popup closes before the request starts. The number stays in the input, so after a wrong
  // password the user just presses the button again.
  const join = async (password: string) => {
    setAsking(false);
    const found = await prepared('开启中', () => meetingWith(number, password));
    // Nothing is found when the request failed or the user has left the page meanwhile. Then the
    // meeting is neither remembered nor opened.
    if (!found) return;
    // Not awaited, so the room doesn't wait for the phone's storage.
    void rememberMeeting(found).then(setRecent);
    host.RTModule.RNOpenCallMeeting(JSON.stringify({ activityDetail: { ...found, joinType: 'call' } }));
  };

  // With an empty number the button only gives a hint and the popup stays shut.
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <View style={styles.card}>
        <TextInput
          placeholder="请输入会议ID"
          placeholderTextColor={themeVars.color_text_light_grey}
          accessibilityLabel="会议ID"
          underlineColorAndroid="transparent"
          value={number}
          onChangeText={setNumber}
          style={styles.input}
        />
        <PrimaryButton title="加入会议" onPress={() => (number ? setAsking(true) : Toast.info('请输入会议ID'))} />
      </View>
      {!!recent.length && (
        <>
          <SectionTitle title="最近加入会议" />
          {recent.map((item) => (
            <MeetingRow key={item.id} item={item} />
          ))}
        </>
      )}
      <PasswordPopup open={asking} number={number} onClose={() => setAsking(false)} onJoin={join} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  card: { padding: themeVars.space_xl, gap: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  input: {
    ...themeText.title,
    height: 48,
    padding: 0,
    textAlign: 'center',
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_line,
  },
});
