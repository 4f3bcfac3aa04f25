import { useCallback, useEffect, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { BigButton } from '~/component/buttons/BigButton';
import { ask } from '~/component/popups/ask';
import { TitleArrowRow } from '~/component/rows/TitleArrowRow';
import { sent } from '~/component/sent';
import { callOnceInInterval } from '~/core/tapGuard';
import { AppManager } from '~/life/AppManager';
import type { PageProps } from '~/navigation/navigation.types';
import type { RouteName } from '~/navigation/routes';
import { FileCache } from '~/service/files/FileCache';
import { themeText, themeVars } from '~/theme/theme';
import { signOut } from '../signOut';

const caches = [FileCache.CachesImageDirectoryPath, FileCache.CachesFileDirectoryPath];
const nothing = '0.00';

/** What the caches take up, in MB, and the way to empty them. */
function useCaches() {
  const [size, setSize] = useState(nothing);
  const [activiting, setActiviting] = useState(true);

  const getCacheInfo = useCallback(async () => {
    const [pictures = 0, others = 0] = await Promise.all(caches.map(FileCache.getDirectorySize));
    setSize(((pictures + others) / 1024 / 1024).toFixed(2));
    setActiviting(false);
  }, []);
  useEffect(() => void getCacheInfo(), [getCacheInfo]);

  const clear = async () => {
    if (activiting || size === nothing) return;
    setActiviting(true);
    // What is missing needs no deleting, and what can't be deleted still counts when it is measured again.
    await Promise.allSettled(caches.map(FileCache.unlink));
    await getCacheInfo();
  };
  return { size, activiting, clear };
}

export default function MySetting({ navigation }: PageProps<'MySetting'>) {
  const { size, activiting, clear } = useCaches();
  const open = (page: RouteName) => () => callOnceInInterval(() => navigation.navigate(page));

  const leave = async () => {
    let ssoUrl = '';
    const end = async () => {
      ssoUrl = await signOut();
    };
    if (!(await sent('正在退出登录...', end))) return; // the user stays signed in, and can try again
    if (ssoUrl && navigation.isOpen()) navigation.navigate('SSOLogoutPage', { ssoUrl });
    else AppManager.userLogout();
  };
  const confirmSignOut = () =>
    ask('提示信息', '是否退出？', [
      { text: '取消', style: 'cancel' },
      { text: '确定', onPress: leave },
    ]);

  return (
    <View style={styles.page}>
      <ScrollView>
        <TitleArrowRow title="修改密码" onPress={open('ChangePassword')} />
        <TitleArrowRow title="人脸采集" onPress={open('FaceCollect')} />
        <TitleArrowRow title="版本更新" onPress={open('VersionInformation')} />
        <TitleArrowRow
          title="清理缓存"
          arrow={false}
          onPress={clear}
          rightTitle={activiting ? undefined : `${size}MB`}
          rightTitleStyle={styles.size}
          rightComponent={activiting && <ActivityIndicator color={themeVars.color_brand} />}
        />
      </ScrollView>
      <BigButton title="退出登录" onPress={confirmSignOut} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  size: { ...themeText.secondary, fontWeight: 'normal' },
});
