import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { TextInput } from 'react-native';

import type { CardField, CardFieldsProps } from './cardFields.types';
import { CardFrame } from './cardFrame';

/** 1111 … is accepted, 2222 … refused by the provider, 3333 … prepaid, 4444 … refused by the server. None can be a real card. */
const cards = ['1', '2', '3', '4'].map((digit) => digit.repeat(16));

const NOTHING = { number: '', expiry: '', code: '' };

const names: Record<CardField, string> = { number: 'Card Number', expiry: 'Expiration Date', code: 'Security Code' };

/** Stands for the payment provider's fields beside the local service. What could be a real card's number is dropped at once. */
export default function LocalCardFields({ handle, labels, look, ...props }: CardFieldsProps) {
  const [typed, setTyped] = useState(NOTHING);
  const newest = useRef(props);
  useEffect(() => {
    newest.current = props;
  });
  useEffect(() => {
    for (const field of ['number', 'expiry', 'code'] as const)
      newest.current.onChange(field, { empty: true, error: false });
    // As the provider's, they don't outlast a call that covers them.
    return () => setTyped(NOTHING);
  }, []);

  const change = (field: CardField) => (text: string) => {
    const digits = text.replace(/\D/g, '');
    const unknown = field === 'number' && !cards.some((card) => card.startsWith(digits));
    setTyped((before) => ({ ...before, [field]: unknown ? '' : text }));
    props.onChange(field, { empty: !text, error: unknown });
  };

  useImperativeHandle(handle, () => ({
    async createCardToken() {
      const digits = typed.number.replace(/\D/g, '');
      if (!cards.includes(digits) || digits.startsWith('2')) return undefined;
      const last4 = digits.slice(-4);
      return { id: `tok_local_${last4}`, funding: digits.startsWith('3') ? 'prepaid' : 'credit', last4 };
    },
  }));

  return (
    <CardFrame
      labels={labels}
      field={(field) => (
        <TextInput
          accessibilityLabel={names[field]}
          autoFocus={field === 'number'}
          autoComplete="off"
          inputMode="numeric"
          value={typed[field]}
          onChangeText={change(field)}
          placeholder={field === 'code' ? 'CVV' : undefined}
          placeholderTextColor={look.border}
          style={{
            height: '100%',
            paddingHorizontal: 12,
            borderWidth: 1,
            borderRadius: 4,
            borderColor: look.border,
            backgroundColor: look.ground,
            color: look.text,
            fontSize: 16,
          }}
        />
      )}
    />
  );
}
