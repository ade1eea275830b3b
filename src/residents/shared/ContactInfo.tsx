import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { readablePhone } from '@/core/text/phoneNumber';
import { copyText } from '@/platform/clipboard';
import { outside } from '@/platform/outside';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable, PressRoom } from '@/ui/widgets/pressables';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

type Text = string | null | undefined;

interface Props {
  email: Text;
  /** The landline. */
  mobileNumber: Text;
  /** The mobile phone. */
  phoneNumber: Text;
  emergencyContactName: Text;
  emergencyContactNumber: Text;
}

/** The ways to reach a resident outside the app; on phones folded until asked for. */
export function ContactInfo(props: Props) {
  const { email, mobileNumber, phoneNumber, emergencyContactName, emergencyContactNumber } = props;
  const phone = useSizeClass() === 'xs';
  const [expanded, setExpanded] = useState(false);
  if (![email, mobileNumber, phoneNumber, emergencyContactName, emergencyContactNumber].some(Boolean)) return null;
  return (
    <View style={phone ? styles.folding : styles.beside}>
      {phone ? (
        <MirunPressable onPress={() => setExpanded(!expanded)} aria-expanded={expanded} style={styles.toggle}>
          <MirunText style={textStyles.body}>{`${expanded ? 'Hide' : 'Show'} Contact Information`}</MirunText>
          <MirunIcon
            name={expanded ? 'chevron-up' : 'chevron-down'}
            size={48}
            width={24}
            height={24}
            iconColor={colors.winter_green_5}
          />
        </MirunPressable>
      ) : (
        <MirunText role="heading" style={textStyles.section}>
          Contact Information
        </MirunText>
      )}
      {phone && !expanded ? null : (
        <View style={[styles.details, phone ? styles.unfolded : null]}>
          {email ? <Email address={email} /> : null}
          <Phone label="Home Phone" number={mobileNumber} />
          <Phone label="Mobile Phone" number={phoneNumber} />
          <Phone label="Emergency Contact" name={emergencyContactName} number={emergencyContactNumber} />
        </View>
      )}
    </View>
  );
}

const Link = ({ text, url }: { text: string; url: string }) => (
  <MirunPressable role="link" onPress={() => void outside.openUrl(url)} style={styles.link}>
    <MirunText numberOfLines={2} style={styles.linkText}>
      {text}
    </MirunText>
  </MirunPressable>
);

const Phone = ({ label, name, number }: { label: string; name?: Text; number: Text }) =>
  name || number ? (
    <View>
      <MirunText style={textStyles.small}>{label}</MirunText>
      {name ? <MirunText style={textStyles.body}>{name}</MirunText> : null}
      {number ? <Link text={readablePhone(number)} url={`tel:${number}`} /> : null}
    </View>
  ) : null;

const SHOWN = 2000;

function Email({ address }: { address: string }) {
  const [bubble, setBubble] = useState('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const say = (text: string) => {
    clearTimeout(timer.current);
    setBubble(text);
    timer.current = setTimeout(() => setBubble(''), SHOWN);
  };
  const copy = async () => {
    if (await copyText(address)) say('Email Copied');
  };
  return (
    <View>
      <MirunText style={textStyles.small}>Email</MirunText>
      <View style={styles.email}>
        <Link text={address} url={`mailto:${address}`} />
        <MirunPressable
          onPress={() => void copy()}
          onHoverIn={() => say('Copy Email address')}
          onHoverOut={() => setBubble((shown) => (shown === 'Email Copied' ? shown : ''))}
          accessibilityLabel="Copy Email address"
          style={styles.copy}
        >
          <PressRoom width={24} />
          <MirunImage source={appImages.copy} tintColor={colors.winter_green_5} style={styles.copy} />
        </MirunPressable>
        {bubble ? (
          <MirunText role="status" style={styles.bubble}>
            {bubble}
          </MirunText>
        ) : null}
      </View>
    </View>
  );
}

const line = { borderColor: colors.light_ochre_7 };
const styles = StyleSheet.create({
  folding: { ...line, borderTopWidth: 1, borderBottomWidth: 1 },
  beside: { ...line, width: 304, paddingLeft: 32, borderLeftWidth: 1, gap: 16 },
  toggle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 48 },
  details: { gap: 12 },
  unfolded: { paddingBottom: 12 },
  link: { flexShrink: 1, alignSelf: 'flex-start', minHeight: 44, marginVertical: -8, justifyContent: 'center' },
  linkText: { ...textStyles.body, color: colors.winter_green_5 },
  email: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  copy: { width: 24, height: 24 },
  bubble: {
    ...textStyles.small,
    position: 'absolute',
    right: 0,
    bottom: 28,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 6,
    overflow: 'hidden',
    color: colors.white,
    backgroundColor: colors.gray_1,
  },
});
