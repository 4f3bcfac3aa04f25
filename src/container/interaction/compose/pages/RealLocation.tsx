/*
 * Asks the platform for the phone's position once the page opens, corrects it through
 * `getRealLocation` and looks up what lies around it. The page shows a waiting text until that
 * answer is set, then a list headed by a row for no place. A tapped row goes back to the opener
 * through the `setLocation` parameter, and the parameters also tell which row is marked at first.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { Toast } from '~/component/LGWidget/Toast';
import { SimpleFlatList } from '~/component/lists/SimpleFlatList';
import { CheckPicture } from '~/component/pickers/CheckPicture';
import { ListItem } from '~/component/rows/ListItem';
import type { PageNavigation, PageProps } from '~/navigation/navigation.types';
import { useHandBack } from '~/navigation/useHandBack';
import { currentPosition } from '~/platform/location';
import { themeText, themeVars } from '~/theme/theme';
import { surroundings, type Place, type Surroundings } from '../api';
import { getRealLocation } from '../getRealLocation';
import { noPlace } from '../post';

const failed = '定位失败，请检查手机设置！';
/**
 * One shared object, because `isMarked` and `choose` recognise this row by identity; a copy would
 * be treated as a real place.
 */
const none: Place = { uid: '', name: '不显示位置', addr: '' };

/** What lies around the phone; nothing while that is asked for, and what to tell the user meanwhile. */
function useSurroundings(navigation: PageNavigation) {
  const [around, setAround] = useState<Surroundings>();
  const [waiting, setWaiting] = useState('正在定位，请稍候...');
  useEffect(() => {
    const locate = async () => {
      const position = await currentPosition().catch(() => undefined);
      if (!position) {
        if (navigation.isOpen()) Toast.fail(failed);
        // An empty answer still brings up the list, with the no-place row alone. The zeros never
        // reach the post, since that row hands back null coordinates.
        return setAround({ city: '', places: [], latitude: 0, longitude: 0 });
      }
      // A failed lookup only changes the text: `around` stays undefined, so no list appears,
      // unlike after a failed positioning.
      return surroundings(...getRealLocation(position.latitude, position.longitude)).then(setAround, () =>
        setWaiting(failed),
      );
    };
    void locate();
  }, [navigation]);
  return { around, waiting };
}

/** Names the place of a post, out of those around the phone. */
export default function RealLocation({ navigation, params }: PageProps<'RealLocation'>) {
  const { setLocation, newLoc, newLocationName } = params;
  const { around, waiting } = useSurroundings(navigation);
  const [chosen, setChosen] = useState<Place>();
  const handBack = useHandBack();

  const isMarked = (place: Place) => {
    // A tap on this page outranks what the parameters say.
    if (chosen) return place === chosen;
    // The parameters carry no uid, so an earlier choice is found again by its name.
    return place === none ? newLocationName === noPlace : place.name === newLoc;
  };
  const choose = (place: Place, { city, latitude, longitude }: Surroundings) =>
    handBack(() => {
      // With city "上海市" and place "人民广场" the post gets the text "上海市人民广场" and `newLoc` "人民广场". The
      // coordinates are those of the lookup, not of the single place.
      setChosen(place);
      // `noPlace` as the text is what `toPost` checks for to send an empty location.
      if (place === none) setLocation?.(null, null, noPlace, null, noPlace);
      else setLocation?.(longitude, latitude, city + place.name, place.name, '');
    });

  return (
    <View style={styles.page}>
      <NavBar leftTitle="取消" title="所在位置" />
      {around ? (
        <SimpleFlatList
          data={[none, ...around.places]}
          extraData={chosen}
          keyExtractor={({ uid }, index) => uid || String(index)}
          ListFooterComponent={null}
          renderItem={({ item }) => (
            <ListItem
              title={item.name}
              titleNumberOfLines={1}
              subTitle={item.addr}
              subTitleNumberOfLines={3}
              subTitleStyle={themeText.fact}
              rightComponent={isMarked(item) && <CheckPicture state="SELECTED" />}
              style={styles.row}
              onPress={() => choose(item, around)}
            />
          )}
        />
      ) : (
        <Text style={styles.waiting}>{waiting}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  row: { minHeight: 64 },
  waiting: { ...themeText.secondary, padding: themeVars.space_xl * 2, textAlign: 'center' },
});
