/*
 * Shows a fixed sample paragraph in a scroll view and, beside that, measures how much of it fits
 * on one page. The effect hands the text to fittingLength, which shortens it until its measured
 * height is low enough.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions } from 'react-native';
import { quietly } from '~/core/quietly';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { fittingLength } from '../fittingLength';

const paragraph =
  '      江水在镇子北边拐了一个弯，把一片沙洲留在了身后。每年春天，最先醒来的总是渡口。天还没有亮透，摆渡的老人已经把缆绳解开，又系上，仿佛只是为了听一听木桩发出的声响。挑担子的人从石阶上走下来，扁' +
  '担吱呀吱呀地响，担子里是带着露水的青菜和刚出锅的米糕。船离岸的时候，水面上的雾正慢慢散开，对岸的房子一间一间地露出来，先是屋檐，再是窗子，最后是门前晾着的衣裳。老人不爱说话，只在船到江心时抬起头，看一' +
  '看远处的山，说一句今天是个好天气。坐船的人便都跟着抬头，好像那座山是头一回看见。等船靠了岸，人们各自散去，渡口又安静下来，只剩下江水拍着石阶，一下，又一下，不紧不慢，像一个人在灯下翻着书页。许多年以后' +
  '，镇上修起了大桥，渡口不再摆渡，可是到了春天，仍有人早早地来到江边，在石阶上坐一会儿，听一听水声，再慢慢走上桥去，开始新的一天。';

/** Tries out how the text of a book is divided into pages. */
export default function Book({ navigation }: PageProps<'Book'>) {
  const { width } = useWindowDimensions();
  // A new window width starts the search again, since lines then break elsewhere. The 24 is the
  // page's padding of 12 on both sides: a 390 wide window measures at 366. isOpen is passed as a
  // function because the loop asks it before each measurement and stops once the page has closed.
  useEffect(() => {
    quietly(fittingLength)(paragraph, width - 24, navigation.isOpen);
  }, [width, navigation]);
  return (
    <ScrollView style={styles.page}>
      <Text style={styles.text}>{paragraph}</Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: 12, paddingBottom: 0, backgroundColor: themeVars.color_fill },
  text: { ...themeText.reading, textAlign: 'justify' },
});
