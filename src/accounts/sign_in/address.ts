/*
 * Sorts an address into an e-mail, passed on unchanged, or else a mobile number, which formatPhone
 * first brings into its notation.
 */
import type { AddressKind } from '@/core/api/clientApi';
import { formatPhone } from '@/core/text/phoneNumber';

import { isEmail } from '../shared/address.logic';

/** The address as the servers know it. */
export async function addressFields(address: string): Promise<{ type: AddressKind; value: string }> {
  return isEmail(address)
    ? { type: 'email', value: address }
    : { type: 'mobile_number', value: await formatPhone(address) };
}
