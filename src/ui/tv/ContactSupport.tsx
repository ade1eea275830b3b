import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { envConfig } from '@/core/config/envConfig';
import { useAppSelector } from '@/core/store/appStore';
import { readablePhone } from '@/core/text/phoneNumber';
import { outside } from '@/platform/outside';

import { MirunTextV2 } from '../text/MirunTextV2';
import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { MirunText } from '../widgets/MirunText';

export const openSupport = () => void outside.openUrl(envConfig.supportLink);

type Props = {
  needHelp?: boolean;
  needHelpText?: string;
  style?: StyleProp<ViewStyle>;
  headingStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** The way to the support pages. */
export const ContactSupport = ({ needHelp, needHelpText, style, headingStyle, textStyle }: Props) => (
  <View style={[styles.block, style]}>
    {needHelp ? (
      <MirunTextV2 style={[textStyles.message, styles.centred, headingStyle]}>
        {needHelpText || 'Need Help?'}
      </MirunTextV2>
    ) : null}
    <MirunText type="semibold" role="link" onPress={openSupport} style={[styles.link, textStyle]}>
      Contact Support
    </MirunText>
  </View>
);

export const useHasDthSetup = () => useAppSelector(({ user }) => Boolean(user.facilityConfig?.show_dth_setup?.show));

/** Whom to call or write to, as the community's own record says. */
export function useContactSupportText() {
  const { email, phone_number: phone } = useAppSelector(({ facilityPrefs }) => facilityPrefs.facility) ?? {};
  const hasDth = useHasDthSetup();
  const strong = (text: string) => (
    <MirunText type="semibold" style={{ color: colors.gray_1 }}>
      {text}
    </MirunText>
  );

  const bodyGenerator = () => (
    <MirunText testID="textResOfflineModal" style={[styles.sentence, email && phone ? null : styles.roomBelow]}>
      {phone ? (
        <>
          Please call {strong(readablePhone(phone))}
          {email ? <> or email {strong(email)}</> : null} for support.
        </>
      ) : null}
      {!phone && email ? <>Please email {strong(email)} for support.</> : null}
      {!phone && !email ? `Please call ${hasDth ? 'VelmoraTV' : 'the community'} for support.` : null}
    </MirunText>
  );
  return { bodyGenerator };
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', justifyContent: 'center' },
  centred: { textAlign: 'center' },
  link: { fontSize: 18, lineHeight: 26, paddingVertical: 9, marginVertical: -9, color: colors.teal_4 },
  sentence: { fontSize: 18, lineHeight: 26, color: colors.gray_2 },
  roomBelow: { marginBottom: 24 },
});
