/*
 * Lists the ways to pay from one table and reports the pick to the caller, which keeps both the
 * choice and the visibility. A way that is not offered stays in the list, dimmed and without a
 * press handler.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { BackButton } from '~/component/bars/BackButton';
import { Popup } from '~/component/popups/Popup';
import { ListItem } from '~/component/rows/ListItem';
import { themeText, themeVars } from '~/theme/theme';
import type { PaymentMethod } from '../api';

/**
 * The order of the keys is the order in the popup. The Record type makes a new PaymentMethod
 * without an entry here a compile error. DuesForm reads the same table for its row.
 */
export const methodLooks: Record<PaymentMethod, { name: string; picture: number }> = {
  WECHATPAY: { name: '微信支付', picture: require('~/images/dues/weChatPay.png') },
  ALIPAY: { name: '支付宝支付', picture: require('~/images/dues/aliPay.png') },
};

interface MethodPopupProps {
  visible: boolean;
  onClose: () => void;
  isOffered: (method: PaymentMethod) => boolean;
  onPick: (method: PaymentMethod) => void;
}

export const MethodPopup = ({ visible, onClose, isOffered, onPick }: MethodPopupProps) => (
  <Popup visible={visible} onClose={onClose}>
    <View style={styles.heading}>
      <BackButton tintColor={themeVars.color_text_base} onPress={onClose} />
      <Text style={themeText.title}>选择支付方式</Text>
    </View>
    {(Object.keys(methodLooks) as PaymentMethod[]).map((method) => {
      const { name, picture } = methodLooks[method];
      // Asked anew in each render, so a row opens up as soon as the caller's answer changes.
      const isOpen = isOffered(method);
      return (
        <ListItem
          key={method}
          title={name}
          leftComponent={<Image source={picture} style={styles.picture} />}
          style={[styles.row, !isOpen && styles.closed]}
          onPress={
            isOpen
              ? () => {
                  // The pick is reported before the popup closes, so the caller has the method by
                  // the time it clears its panel.
                  onPick(method);
                  onClose();
                }
              : undefined
          }
        />
      );
    })}
  </Popup>
);

const styles = StyleSheet.create({
  heading: { minHeight: 50, flexDirection: 'row', alignItems: 'center' },
  row: { minHeight: 64 },
  closed: { opacity: 0.35 },
  picture: { width: 28, height: 28, marginRight: themeVars.space_lg },
});
