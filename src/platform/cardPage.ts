import type { CardField, CardFieldsProps, CardToken, FieldState } from './cardFields.types';
import { measures } from './cardFrame';

/** What the page tells the app. */
export type CardPageMessage =
  | { type: 'change'; field: CardField; state: FieldState }
  | { type: 'token'; token?: CardToken }
  | { type: 'failed' };

/** The release that the web app's library asks for. The provider wants its script to come from there. */
const SCRIPT = 'https://js.stripe.com/endive/stripe.js';

const { label, field, gap } = measures;

/** A value inside a script of the page. */
const literal = (value: unknown) => JSON.stringify(value).replaceAll('<', '\\u003c');

/** The page with the provider's fields that phones show in a web view. */
export const cardPage = ({
  publishableKey,
  site,
  look,
}: Pick<CardFieldsProps, 'publishableKey' | 'site' | 'look'>) => ({
  baseUrl: site,
  html: `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<title>Card</title>
<style>
  body { margin: 0; display: grid; grid-template-columns: 1fr 1fr; gap: ${gap + label}px ${gap}px; padding-top: ${label}px; }
  div { box-sizing: border-box; height: ${field}px; padding: 11px; border: 1px solid ${look.border}; border-radius: 4px; background: ${look.ground}; }
  #number { grid-column: 1 / 3; }
</style>
<div id="number"></div><div id="expiry"></div><div id="code"></div>
<script>
  const tell = (message) => window.ReactNativeWebView.postMessage(JSON.stringify(message));
  const failed = () => tell({ type: 'failed' });
</script>
<script src="${SCRIPT}" onerror="failed()"></script>
<script>
  const stripe = Stripe(${literal(publishableKey)});
  const fields = stripe.elements();
  const style = { base: { color: ${literal(look.text)}, fontSize: '16px', lineHeight: '24px' } };
  const number = fields.create('cardNumber', { style, placeholder: '', showIcon: true, disableLink: true });
  const all = { number, expiry: fields.create('cardExpiry', { style }), code: fields.create('cardCvc', { style, placeholder: 'CVV' }) };
  for (const [field, element] of Object.entries(all)) {
    tell({ type: 'change', field, state: { empty: true, error: false } });
    element.on('change', ({ empty, error }) => tell({ type: 'change', field, state: { empty, error: Boolean(error) } }));
    element.mount('#' + field);
  }
  number.on('ready', () => number.focus());
  const createCardToken = (owner) =>
    stripe.createToken(number, owner).then(
      ({ token }) => {
        const { funding, last4 } = (token && token.card) || {};
        tell({ type: 'token', token: token && { id: token.id, funding, last4 } });
      },
      () => tell({ type: 'token' }),
    );
</script>
</html>`,
});
