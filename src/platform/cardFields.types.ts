import type { ComponentType, ReactNode, Ref } from 'react';

export type CardField = 'number' | 'expiry' | 'code';

/** All that the app learns of what is typed. */
export interface FieldState {
  empty: boolean;
  error: boolean;
}

export interface CardToken {
  id: string;
  /** "credit", "debit", "prepaid" or "unknown". */
  funding?: string;
  /** The card's last digits, which are on every bill. */
  last4?: string;
}

export interface CardFieldsHandle {
  /** Has the provider turn the card into something that is good for one use. Nothing comes back for a card that it doesn't take. */
  createCardToken(owner: { name: string; address_zip: string }): Promise<CardToken | undefined>;
}

export interface CardFieldsProps {
  publishableKey: string;
  /** The address to which the fields' page belongs on phones; the provider wants a secure one. */
  site: string;
  handle: Ref<CardFieldsHandle>;
  /** Stand over the fields. */
  labels: Record<CardField, ReactNode>;
  look: { text: string; border: string; ground: string };
  onChange(field: CardField, state: FieldState): void;
  /** The provider can't be reached. */
  onFailed(): void;
  /** The Escape key, which the provider's own frames swallow. */
  onEscape?(): void;
}

/** The payment provider's own fields: card number, expiry and security code never reach the app. */
export type CardFields = ComponentType<CardFieldsProps>;
