/*
 * Holds the state and the steps of signing in: first the customer number, which leads to a server,
 * then the account and password. `loadCidData` finds the server and has the customer's questions
 * asked; `login` waits for their answers and gets consent where needed before `loginStart` sends
 * the credentials through the store. A build that names its customer starts on the account page
 * and asks at once.
 */
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { ask } from '~/component/popups/ask';
import { Crypto } from '~/core/crypto';
import { getConfigFromStorage, isResign } from '~/core/environment';
import { failureText } from '~/core/request/failure';
import { AppManager } from '~/life/AppManager';
import { hideLaunchScreen } from '~/life/launchScreen';
import type { PageNavigation } from '~/navigation/navigation.types';
import { storage } from '~/platform/storage';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import type { PasswordLogin } from '../mine/api';
import { mineTypes } from '../mine/types';
import { useCustomerAnswers } from './useCustomerAnswers';

/**
 * Phones that have agreed hold their consent under this key; with another one they would be asked
 * again.
 */
const consentKey = 'AsyncStorageFirstLoginWithAgreement';

export const CustomerPage = 0;
export const AccountPage = 1;

/** Finds the customer's server. A build that names its customer goes on with the known addresses after a failure. */
async function getSever(cid: string): Promise<boolean> {
  if (!isResign() && !cid.trim()) {
    Toast.fail('客户号不能为空');
    return false;
  }
  try {
    // A build that names its customer passes no number, so whatever is in `cid` has no effect
    // there.
    await AppManager.appUpdateServerByCid(isResign() ? undefined : cid.trim());
    return true;
  } catch (error) {
    Toast.fail(failureText(error));
    return isResign();
  }
}

/** The server's key first: without it a password leaves only when the server says that it has none. */
function credentials(account: string, password: string): PasswordLogin {
  // The name is trimmed and put in lower case, so " Li " signs in as "li"; the password is sent
  // exactly as typed.
  const plain = { loginName: account.trim().toLowerCase(), password, from: 'app' } as const;
  return Crypto.canEncryption() ? { authWord: Crypto.getEncryptedString(JSON.stringify(plain)) } : plain;
}

export function useSignIn(navigation: PageNavigation) {
  const [cid, setCid] = useState('');
  const [account, setAccount] = useState('');
  const [passWord, setPassWord] = useState('');
  const [pageType, setPageType] = useState(isResign() ? AccountPage : CustomerPage);
  const { userAgreements, isNeedCode, askCustomer, forgetCustomer, customerAnswers } = useCustomerAnswers(navigation);

  // The stored number arrives after the first rendering, so one that the user has begun to type
  // wins over it. If storage can't be read, the field just stays as it is.
  useEffect(() => {
    hideLaunchScreen();
    if (isResign()) askCustomer();
    else
      getConfigFromStorage().then(
        (stored) => setCid((typed) => typed || (stored.cid ?? '')),
        () => {},
      );
  }, [askCustomer]);

  /** On from the customer number to the account. */
  const loadCidData = async () => {
    Toast.loading('正在获取数据');
    // After a failed lookup the user stays on the customer page with the message from `getSever`,
    // and no questions are asked.
    if (!(await getSever(cid))) return;
    setPageType(AccountPage);
    askCustomer();
  };

  const loginStart = async () => {
    Toast.loading('正在登录...');
    if (!account.trim()) return Toast.fail('请输入登录名');
    if (!passWord) return Toast.fail('密码不能为空');
    Keyboard.dismiss();
    // The server is looked up again at each sign-in, not only when the customer was chosen.
    if (!(await getSever(cid))) return undefined;
    Toast.loading('正在登录...'); // the lookup has hidden it, and the key may take its time
    try {
      // Has to be finished before `credentials` runs, which picks the encrypted or the plain form
      // by whether encryption is possible at that moment. If it throws, nothing is dispatched.
      await Crypto.requirePublicKey();
      return void store.dispatch(loadAsync(mineTypes.GET_TOKEN, credentials(account, passWord)));
    } catch (error) {
      return Toast.fail(failureText(error));
    }
  };

  /** Asks once on each phone whether the agreements are accepted. */
  const login = async () => {
    Toast.loading('正在登录...');
    // Questions that failed before are asked again here, so this can take as long as a request;
    // those already answered come from memory.
    const { agreements, hasOwnPage } = await customerAnswers();
    Toast.hide();
    // The customer's own page has been opened by then, so the account and password typed here are
    // not used.
    if (hasOwnPage) return undefined;
    // Without agreements storage isn't read at all. A failed read counts as no consent, so the
    // user is asked once more rather than passed over.
    const agreed = !agreements.length || (await storage.getItem(consentKey).catch(() => null));
    if (agreed) return loginStart();
    const names = agreements.map(({ name }) => `《${name}》`).join(',');
    return ask('确认登录', `登录即同意${names}`, [
      { text: '取消', style: 'cancel' },
      {
        text: '登录',
        onPress() {
          storage.save(consentKey, '已经同意协议并登录');
          void loginStart();
        },
      },
    ]);
  };

  // Forgetting the customer makes its late answers count for nothing. `cid` is kept, so the number
  // is still there to correct.
  const back = () => {
    forgetCustomer();
    setAccount('');
    setPassWord('');
    setPageType(CustomerPage);
  };

  return {
    cid,
    setCid,
    account,
    setAccount,
    passWord,
    setPassWord,
    pageType,
    isNeedCode,
    userAgreements,
    loadCidData,
    login,
    back,
  };
}
