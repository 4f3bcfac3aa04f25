import { Crypto } from '~/core/crypto';
import { failureText } from '~/core/request/failure';
import { saveMember, uploadPhoto, type MemberBody } from './api';

export interface Choice {
  id: string;
  name: string;
}
export interface RecordForm {
  userName: string;
  gender: string;
  loginName: string;
  password: string;
  identity: string;
  cellphone: string;
  workplace: string;
  category: string;
  dyType?: Choice;
  job?: Choice;
  org?: Choice;
  joinDate?: number;
  changeDate?: number;
  /** Server path of the photo; empty without one. */
  picture: string;
  /** A photo of the phone that is to take its place. */
  picked: string;
}

/** Why a record can't be saved yet. */
export function problemOf(form: RecordForm, isNew: boolean): string | undefined {
  if (!form.userName) return '请输入姓名';
  if (!form.gender) return '请选择性别';
  if (isNew && !form.loginName.trim()) return '请输入登录名';
  if (isNew && !form.password) return '请输入登录密码';
  if (!form.identity) return '请输入身份证';
  if (!form.category) return '请选择人员类别';
  return form.org?.id ? undefined : '请选择所属党支部';
}

async function newLogin({ password, loginName }: RecordForm): Promise<Partial<MemberBody>> {
  await Crypto.requirePublicKey();
  if (!Crypto.canEncryption()) throw new Error('服务器未提供密钥，无法添加成员');
  // as the sign-in page sends it
  return { password: Crypto.getEncryptedString(password), loginName: loginName.trim().toLowerCase() };
}

/** Answers why a new photo could not be sent, if it couldn't: then the record keeps the old one. */
export async function saveRecord(memberId: string, form: RecordForm): Promise<string | undefined> {
  const { userName, cellphone, workplace, identity, gender, category, joinDate, changeDate } = form;
  const login = memberId ? {} : await newLogin(form);
  let { picture } = form;
  let photoProblem: string | undefined;
  try {
    if (form.picked) picture = await uploadPhoto(form.picked);
  } catch (error) {
    photoProblem = failureText(error);
  }
  await saveMember(memberId, {
    userName,
    cellphone,
    workplace,
    identity,
    gender,
    category,
    picture,
    ...login,
    partyBranch: form.org!.id,
    ...(joinDate && { dateOfProbationaryMember: joinDate }),
    ...(changeDate && { dateOfOfficialMember: changeDate }),
    ...(form.dyType && { tag: form.dyType.id }),
    ...(form.job && { job: form.job.id }),
  });
  return photoProblem;
}
