import { useRef, useState } from 'react';

import { selectedCommunity } from '@/core/api/request';
import { currentEnv } from '@/core/config/envConfig';
import { getState } from '@/core/store/access';
import type { CardField, CardFieldsHandle, FieldState } from '@/platform/cardFields.types';

import { announceChange } from '../shared/announce';
import { moveMoney, oncePressed } from '../shared/moneyAction';
import { tellDone, tellUnknown } from '../shared/popups';
import { proofs } from '../shared/proof.logic';
import { billedResident } from '../shared/residentOfBox';
import { servicePlanApi } from '../shared/servicePlanApi';

const PROBLEM = "There's a problem with the billing information you entered. Please update and try again.";
const untouched: FieldState = { empty: true, error: false };

/** Name and ZIP code of the card, and its token, live here and nowhere else, until the dialog closes. */
export function useCardUpdate(onClose: () => void) {
  const [env] = useState(currentEnv);
  const provider = useRef<CardFieldsHandle>(null);
  const [fields, setFields] = useState({ number: untouched, expiry: untouched, code: untouched });
  const [error, setError] = useState(env.stripe_key ? '' : PROBLEM);

  const replaceCard = async (owner: { name: string; address_zip: string }) => {
    const community = selectedCommunity();
    const resident = billedResident(getState());
    if (!resident) return setError(PROBLEM);
    const token = await provider.current?.createCardToken(owner).catch(() => undefined);
    if (!token?.id) return setError(PROBLEM);
    if (token.funding === 'prepaid') return setError('Prepaid cards are not supported.');

    const outcome = await moveMoney({
      request: () => servicePlanApi.createUserCard({ resident_id: resident.id, token: token.id }),
      accepts: ({ success }) => success === true,
      shows: proofs.newCard(getState().servicePlan.servicePlan, token.last4),
    });
    if (outcome === 'refused') return setError(PROBLEM);
    onClose();
    if (outcome === 'unknown') return void tellUnknown();
    const seen = tellDone({ id: 'billing_info_updated', heading: 'Your Billing Info was Updated', submitTxt: 'OK' });
    void seen.then(() => announceChange(community));
  };

  return {
    env,
    provider,
    error,
    /** What is typed can be sent. */
    complete: Object.values(fields).every(({ empty, error: wrong }) => !empty && !wrong),
    setField: (field: CardField, state: FieldState) => setFields((before) => ({ ...before, [field]: state })),
    submit: ({ name, zip_code }: { name: string; zip_code: string }) =>
      oncePressed(async () => {
        setError('');
        await replaceCard({ name, address_zip: zip_code });
      }),
  };
}
