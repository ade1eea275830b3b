import type { StripeCardNumberElement } from '@stripe/stripe-js';
import { loadStripe } from '@stripe/stripe-js/pure';
import { lazy, Suspense, useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';

import type * as Types from './cardFields.types';
import { CardFrame } from './cardFrame';

/** The key of the local service, which knows four cards that don't exist. Only builds with extras have its fields. */
const LOCAL = 'local';
const LocalCardFields = process.env.EXPO_PUBLIC_EXTRAS ? lazy(() => import('./localCardFields')) : undefined;

export const CardFields: Types.CardFields = (props) =>
  LocalCardFields && props.publishableKey === LOCAL ? (
    <Suspense>
      <LocalCardFields {...props} />
    </Suspense>
  ) : (
    <ProviderFields {...props} />
  );

function ProviderFields(props: Types.CardFieldsProps) {
  const { publishableKey, handle, labels, look } = props;
  const newest = useRef(props);
  useEffect(() => {
    newest.current = props;
  });
  const places = useRef<Partial<Record<Types.CardField, View | null>>>({});
  const create = useRef<Types.CardFieldsHandle['createCardToken']>(undefined);
  useImperativeHandle(handle, () => ({ createCardToken: async (owner) => create.current?.(owner) }), []);

  useEffect(() => {
    let gone = false;
    let remove = () => {};
    const start = async () => {
      const stripe = await loadStripe(publishableKey);
      if (gone || !stripe) return;
      const fields = stripe.elements();
      const style = { base: { color: newest.current.look.text, fontSize: '16px', lineHeight: '24px' } };
      const number = fields.create('cardNumber', { style, placeholder: '', showIcon: true, disableLink: true });
      const expiry = fields.create('cardExpiry', { style });
      const code = fields.create('cardCvc', { style, placeholder: 'CVV' });
      const all = { number, expiry, code };
      remove = () => Object.values(all).forEach((field) => field.destroy());
      for (const [name, element] of Object.entries(all) as [Types.CardField, StripeCardNumberElement][]) {
        newest.current.onChange(name, { empty: true, error: false });
        element.on('change', ({ empty, error }) => newest.current.onChange(name, { empty, error: Boolean(error) }));
        element.on('escape', () => newest.current.onEscape?.());
        element.mount(places.current[name] as unknown as HTMLElement);
      }
      number.on('ready', () => number.focus());
      create.current = async ({ name, address_zip }) => {
        const { token } = await stripe.createToken(number, { name, address_zip });
        return token && { id: token.id, funding: token.card?.funding, last4: token.card?.last4 };
      };
    };
    start().catch(() => !gone && newest.current.onFailed());
    return () => {
      gone = true;
      create.current = undefined;
      remove();
    };
  }, [publishableKey]);

  const box = { height: '100%', padding: 11, borderWidth: 1, borderRadius: 4 } as const;
  return (
    <CardFrame
      labels={labels}
      field={(name) => (
        <View
          ref={(place) => {
            places.current[name] = place;
          }}
          style={[box, { borderColor: look.border, backgroundColor: look.ground }]}
        />
      )}
    />
  );
}
