import { useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { useRecord } from '~/component/status/useRecord';
import { editAmount, tidyAmount, type AmountKey } from './amountText';
import { duesOf, ownDues, PAYTYPE, type DuesMonth, type DuesPayer } from './api';
import { inYuan, monthLabel, monthsOf, sumUp, toFen } from './money';
import { useMethods } from './useMethods';

interface Generation {
  /** Months that can't be chosen for this payer. */
  isClosed: (month: DuesMonth) => boolean;
  noMonth: string;
}

const highest = toFen(10_000);
const noMonths: DuesMonth[] = [];

const factsOf = (months: readonly DuesMonth[]) =>
  JSON.stringify(months.map((month) => [monthLabel(month), toFen(month.monthBaseAmount), toFen(month.amount)]));

/** What the form holds and works out. Sums are in fen. */
export function useDuesForm({ isClosed, noMonth }: Generation) {
  const [mySelf, setMySelf] = useState<DuesPayer>();
  const [substitutePerson, setSubstitutePerson] = useState<DuesPayer>();
  const [isReplace, setIsReplace] = useState(false);
  /** Months by their labels: they stay the same months in another payer's list. */
  const [chosen, setChosen] = useState<readonly string[]>([]);
  /** Unset until a key has changed it; until then the amount is what is due. */
  const [fee, setFee] = useState<string>();
  const [description, setDescription] = useState<string>();

  const payer = isReplace ? substitutePerson : mySelf;
  const months = monthsOf(payer) ?? noMonths;
  const chosenIn = (list: readonly DuesMonth[]) =>
    list.filter((month) => chosen.includes(monthLabel(month))).sort((first, second) => first.month - second.month);
  const selected = chosenIn(months);
  const sums = sumUp(selected);
  const dueText = sums.due ? inYuan(sums.due) : '';
  const methods = useMethods(isReplace ? (substitutePerson?.userId ?? '') : '');
  const { load: loadMethods } = methods;

  const read = async () => {
    void loadMethods('');
    const own = await ownDues();
    setMySelf(own);
    setIsReplace(own.myPayType === PAYTYPE.agency);
  };
  const { view } = useRecord(read, { onFailure() {} });

  /** What the new payer can't pay is no longer chosen; while there is nobody, the months wait. */
  const keepFor = (next?: DuesPayer) => {
    const list = monthsOf(next);
    if (!list) return;
    const open = new Set(list.filter((month) => !isClosed(month)).map(monthLabel));
    setChosen((labels) => labels.filter((label) => open.has(label)));
  };

  return {
    view,
    payType: mySelf?.myPayType,
    isReplace,
    substitutePerson,
    payer,
    months,
    selected,
    sums,
    methods,
    description,
    setDescription,
    choose: setChosen,
    amountText: fee ?? dueText,
    canSubmit: !!fee || sums.due > 0,
    isFilled: !!chosen.length || !!fee || !!description,
    turn(on: boolean) {
      setIsReplace(on);
      keepFor(on ? substitutePerson : mySelf);
    },
    payFor(person: DuesPayer) {
      if (!person.userId) return;
      setSubstitutePerson(person);
      keepFor(person);
      void loadMethods(person.userId);
    },
    type(key: AmountKey) {
      setFee((typed) => {
        if (key === 'hidden') return typed === undefined ? typed : tidyAmount(typed);
        const text = typed ?? dueText;
        const next = editAmount(text, key);
        return next === text ? typed : next;
      });
    },
    /** Why nothing can be chosen yet. */
    monthsRefusal(): string | undefined {
      if (mySelf?.myPayType === PAYTYPE.noPay) return '无交费权限';
      if (monthsOf(payer)) return undefined;
      return payer?.userId ? `${payer.userName}没有可交费的月份` : '请先选择代交人';
    },
    /**
     * Somebody else may have paid since the months were read. Then the form shows what is left, and this is what the user
     * is told.
     */
    async findChange(): Promise<string | undefined> {
      const now = isReplace ? await duesOf(payer!) : await ownDues();
      const left = chosenIn(monthsOf(now) ?? noMonths);
      if (factsOf(left) === factsOf(selected)) return undefined;
      if (isReplace) setSubstitutePerson((shown) => (shown?.userId === now.userId ? now : shown));
      else setMySelf(now);
      keepFor(now);
      setFee(undefined); // typed for what was due before
      return `所选月份的交费情况已变化，还应交${inYuan(sumUp(left.filter((month) => !isClosed(month))).due)}元`;
    },
    /** What is to be paid, or nothing after a word why not. */
    check() {
      const amount = fee === undefined ? sums.due : toFen(fee);
      const refusal = () => {
        if (mySelf?.myPayType === PAYTYPE.noPay) return '无交费权限';
        if ((description?.length ?? 0) > 50) return '交费说明内容不能超过50字符';
        if (!payer?.userId) return '请选择代交人';
        if (!selected.length) return noMonth;
        if (!amount) return '请输入交费金额';
        return fee !== undefined && amount > highest ? '总金额不可超过10000元' : undefined;
      };
      const text = refusal();
      if (text) Toast.fail(text);
      return text
        ? undefined
        : {
            userId: payer!.userId,
            order: {
              paymentAmount: amount,
              description,
              payDateVoList: selected.map(({ month }) => month),
              paymentMethod: methods.method,
            },
          };
    },
  };
}
