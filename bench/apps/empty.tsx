import { Text, View } from 'react-native';

/** What the toolchain costs by itself. */
export default function Empty() {
  return (
    <View>
      <Text>空</Text>
    </View>
  );
}
