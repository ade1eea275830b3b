/*
 * Describes the server's cancellation texts, fetches them by page name, and holds the wording the
 * app supplies itself. The screens choose between the plan and membership variants by comparing
 * ctx with DELETION. Every server field is optional except a reason's name, so readers need a
 * fallback.
 */
import { useServerTexts } from '@/core/session/serverTexts';

import type { Term } from './cancellation.logic';

/** The server keeps each text twice, for the end of a plan and for that of a membership. */
interface ConfirmationTexts {
  title?: string;
  title_del_mem?: string;
  line1?: string;
  line1_del_mem?: string;
  line1_bold?: string[];
  line1_LinkText?: string;
  line1_popup_text?: string;
  lifetime_text?: string;
  /**
   * Each term carries its own flags, which isShown checks before it is drawn.
   */
  line2?: Term[];
  line2_del_mem?: Term[];
  delete_button_text?: string;
}

interface Outcome {
  title?: string;
  desc?: string;
}

interface ReasonTexts {
  before_cancel_page_info?: {
    title?: string;
    title_del_mem?: string;
    sub_head?: string;
    sub_head_bold?: string[];
    reasons?: { name: string }[];
    bottom_text1?: string;
    bottom_text2?: string;
  };
  cancel_plan_confirm_modal?: {
    line1?: string;
    line1_del_mem?: string;
    line1_bold?: string[];
    line2?: string;
    line2_del_mem?: string;
    line2_bold?: string[];
  };
  plan_cancelled_success_modal?: Outcome;
  delete_membership_modal?: Outcome;
}

/**
 * The string names the page to fetch; the type argument only describes the expected shape to the
 * compiler.
 */
export const useConfirmationTexts = () => useServerTexts<ConfirmationTexts>('cancel_service_plan_confirmation_page');
export const useReasonTexts = () => useServerTexts<ReasonTexts>('cancel_service_plan_reasons_page');

/**
 * The ctx value in the routes that turns a cancellation into a deletion.
 */
export const DELETION = 'del_mem';

/** What the app itself calls the two. */
const endings = {
  cancel: {
    header: 'Cancel Service Plan',
    confirmHeader: 'Confirm Cancellation',
    word: 'CANCEL PLAN',
    button: 'Cancel Service Plan',
    keep: "Don't Cancel Service Plan",
    failed: 'Unable to Cancel the plan.',
  },
  delete: {
    header: 'Delete Membership',
    confirmHeader: 'Confirm Delete Membership',
    word: 'DELETE',
    button: 'Delete Membership',
    keep: "Don't Delete Membership",
    failed: 'Unable to Delete the Membership.',
  },
} as const;

/**
 * Anything but DELETION, undefined included, gets the wording for cancelling a plan.
 */
export const endingOf = (ctx: string | undefined) => endings[ctx === DELETION ? 'delete' : 'cancel'];
