/*
 * Shows one of two forms under the header: first the customer number, then login name and password
 * with the ways to the other login pages. Which one is chosen by pageType from useSignIn, whose
 * values and actions are spread into both forms as props. The forms hold no input state
 * themselves, so what is typed goes up through the setters and comes back as props.
 */
import { useRef } from 'react';
import { Image, ScrollView, StyleSheet, Text, View, type TextInput } from 'react-native';
import { BigButton } from '~/component/buttons/BigButton';
import { Touch } from '~/component/buttons/Touch';
import { UnderlinedTextInput } from '~/component/fields/UnderlinedTextInput';
import { BarColours } from '~/component/frame/BarColours';
import { isResign } from '~/core/environment';
import { settings } from '~/core/settings';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { LoginHeader } from '../components/LoginHeader';
import { useKeyboardScroll } from '../useKeyboardScroll';
import { CustomerPage, useSignIn } from '../useSignIn';

/** Signing in by customer number, login name and password, and the way to the other pages of the login stack. */
export default function LoginMy({ navigation }: PageProps<'LoginMy'>) {
  // Called above both forms, so that its state outlives the change from one form to the other.
  const signIn = useSignIn(navigation);
  const scroll = useKeyboardScroll();
  return (
    <View style={styles.page}>
      <BarColours top={themeVars.color_fill} />
      <Image source={require('~/images/login/decorTopLeft.png')} style={styles.topLeft} />
      <Image source={require('~/images/login/decorBottomRight.png')} style={styles.bottomRight} />
      <ScrollView ref={scroll} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.body}>
          <LoginHeader />
          {signIn.pageType === CustomerPage ? (
            <CustomerForm {...signIn} />
          ) : (
            <AccountForm {...signIn} navigation={navigation} />
          )}
        </View>
        {!!settings.sampleHint && <Text style={styles.hint}>{settings.sampleHint}</Text>}
      </ScrollView>
    </View>
  );
}

/**
 * Derived from the hook, so a change to what it returns shows up as a type error in the forms.
 */
type SignIn = ReturnType<typeof useSignIn>;

/**
 * The keyboard's submit key gets round the disabled button, so it checks for an empty number
 * itself.
 */
const CustomerForm = ({ cid, setCid, loadCidData }: SignIn) => (
  <>
    <UnderlinedTextInput
      placeholder="请输入客户号"
      keyboardType="numeric"
      value={cid}
      onChangeText={setCid}
      onSubmitEditing={() => cid && loadCidData()}
    />
    <BigButton title="下一步" disabled={!cid} onPress={loadCidData} style={styles.button} />
  </>
);

/**
 * Needs the navigation besides the hook's values, for the links to the agreements, the SMS sign-in
 * and the password retrieval. The SMS link appears when isNeedCode is set, the agreements when
 * there is at least one; their url serves as React key and so has to differ between them.
 */
function AccountForm(props: SignIn & Pick<PageProps, 'navigation'>) {
  const { cid, account, setAccount, passWord, setPassWord, isNeedCode, userAgreements, login, back, navigation } =
    props;
  // Lets the submit key of the name field move on to the password. With submitBehavior 'submit'
  // the name field does not blur by itself, so the keyboard stays up in between.
  const password = useRef<TextInput>(null);
  // Both fields must be filled, and a customer number must be known unless isResign() holds: name
  // and password alone are enough there, but not elsewhere. The button and the password field's
  // submit key share this condition.
  const ready = !!account && !!passWord && (isResign() || !!cid);
  return (
    <>
      <UnderlinedTextInput
        placeholder="请输入登录名"
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="username"
        returnKeyType="next"
        submitBehavior="submit"
        value={account}
        onChangeText={setAccount}
        onSubmitEditing={() => password.current?.focus()}
      />
      <UnderlinedTextInput
        ref={password}
        placeholder="请输入密码"
        secureTextEntry
        autoComplete="current-password"
        value={passWord}
        onChangeText={setPassWord}
        onSubmitEditing={() => ready && login()}
      />
      <BigButton title="登录" disabled={!ready} onPress={login} style={styles.button} />
      {!isResign() && <BigButton title="返回" hollow onPress={back} style={styles.back} />}
      {userAgreements.length > 0 && (
        <View style={styles.agreements}>
          <Text style={styles.agreement}>登录即同意</Text>
          {userAgreements.map(({ name, url }) => (
            <Touch
              key={url}
              accessibilityRole="link"
              style={styles.agreementLink}
              onPress={() => navigation.navigate('UserAgreementDetail', { url, title: name })}
            >
              <Text style={[styles.agreement, styles.link]}>《{name}》</Text>
            </Touch>
          ))}
        </View>
      )}
      <View style={styles.links}>
        {isNeedCode && <Link title="验证码登录" onPress={() => navigation.navigate('PhoneCodeLoginPage')} />}
        <Link
          title="找回密码"
          onPress={() => {
            // This page stays mounted beneath the next one, so the old password would still be in
            // the field on coming back. The account is kept and passed along to save typing it
            // again.
            setPassWord(''); // it won't be the user's any more
            navigation.navigate('RetievePassword', { account });
          }}
        />
      </View>
    </>
  );
}

/**
 * Text alone would take its touch area from the letters, so the press is handled by the Touch
 * around it.
 */
const Link = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Touch onPress={onPress}>
    <Text style={[styles.link, styles.bold]}>{title}</Text>
  </Touch>
);

/**
 * The scroll content grows to at least the height of the view, and 'space-between' then pushes the
 * hint to the bottom. When the form is taller than the screen, the hint follows it and scrolls
 * along. The two corner pictures are positioned absolutely and take no room from the form.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  topLeft: { position: 'absolute', top: 0, left: 0, width: 180, height: 150 },
  bottomRight: { position: 'absolute', right: 0, bottom: 0, width: 220, height: 200 },
  content: { flexGrow: 1, paddingHorizontal: 32, paddingBottom: 24, justifyContent: 'space-between' },
  body: { paddingTop: 96, cursor: 'auto' },
  button: { paddingHorizontal: 0 },
  back: { paddingHorizontal: 0, paddingTop: 0 },
  agreements: { flexDirection: 'row', flexWrap: 'wrap' },
  agreementLink: { maxWidth: '100%' },
  agreement: { ...themeText.fact, lineHeight: 20 },
  links: { flexDirection: 'row', justifyContent: 'space-between', marginTop: themeVars.space_xl },
  link: { color: themeVars.color_brand },
  bold: { fontWeight: 'bold', fontSize: themeVars.font_size_base },
  hint: { ...themeText.fact, marginTop: 32, lineHeight: 18 },
});
