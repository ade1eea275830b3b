import { tell } from '@/core/dialogs/tell';

/** Changes of the account are stored; who listens for the answer knows it by the id. */
export const tellSaved = (id: 'userAccountUpdated' | 'userMobileNumberUpdated') =>
  tell('Changes Saved', 'You successfully edited your profile.', { id, submitTxt: 'Continue' });
