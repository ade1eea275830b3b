/*
 * Ends a sentence begun by the caller with links that the server's config supplies, both in
 * wording and in address.
 */
import { envConfig } from '@/core/config/envConfig';
import { useAppSelector } from '@/core/store/appStore';
import { outside } from '@/platform/outside';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

/**
 * Describes the keys read here from a config that is otherwise loosely typed. The cast checks
 * nothing at run time, so each key is optional.
 */
type Terms = Partial<Record<'terms_of_use' | 'terms_of_use_text' | 'privacy_policy' | 'privacy_policy_text', string>>;

const Link = ({ text, url }: { text?: string; url: string }) => (
  <MirunText
    type="semibold"
    role="link"
    style={{ color: colors.winter_green_5 }}
    onPress={() => void outside.openUrl(url)}
  >
    {text}
  </MirunText>
);

/** The words before it, then the links to the terms and, where there is one, the privacy policy. */
export function TermsLinks({ lead }: { lead: string }) {
  // Without a config this is an empty object. Missing or empty terms then link to the site itself,
  // whereas a missing privacy policy drops its link together with the "and" before it.
  const terms = useAppSelector(({ user }) => user.appConfig as Terms | null) ?? {};
  return (
    <MirunText style={textStyles.body}>
      {`${lead} `}
      <Link text={terms.terms_of_use_text} url={terms.terms_of_use || envConfig.siteLink} />{' '}
      {terms.privacy_policy ? (
        <>
          and <Link text={`${terms.privacy_policy_text ?? ''}.`} url={terms.privacy_policy} />
        </>
      ) : null}
    </MirunText>
  );
}
