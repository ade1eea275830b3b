import { colors } from '../theme/colors';

/** For a question whose answer deletes or removes something. */
export const dangerous = {
  submitBtnStyle: { backgroundColor: colors.magenta_5 },
  submitBtnTextStyle: { color: colors.warm_black_1 },
};
