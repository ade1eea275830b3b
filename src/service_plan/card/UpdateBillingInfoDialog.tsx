import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import * as v from 'valibot';

import { useAppSelector } from '@/core/store/appStore';
import { CardFields } from '@/platform/cardFields';
import { ErrorText } from '@/ui/fields/ErrorText';
import { AppForm } from '@/ui/forms/AppForm';
import { AppFormField, FieldLabel } from '@/ui/forms/AppFormField';
import { SubmitButton } from '@/ui/forms/SubmitButton';
import { MirunModal } from '@/ui/frames/MirunModal';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { ContactSupport } from '@/ui/tv/ContactSupport';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';
import { MirunText } from '@/ui/widgets/MirunText';

import { useMoving } from '../shared/moneyAction';
import { CardCVInfoDialog } from './CardCVInfoDialog';
import { chargeNotice } from './charge.logic';
import { useCardUpdate } from './useCardUpdate';

const LONGEST_NAME = 20;
const ZIP = 5;

const schema = v.object({
  name: v.pipe(v.string(), v.nonEmpty('Name required'), v.maxLength(LONGEST_NAME)),
  zip_code: v.pipe(v.string(), v.nonEmpty('Zip Code is required'), v.regex(/^[0-9]{5}$/, 'Invalid Zip Code')),
});

const look = { text: colors.gray_1, border: colors.brownishgrey, ground: colors.white };

interface Props {
  isVisible: boolean;
  onClose: () => void;
}

/** Replaces the card that the service plan is billed to. */
export const UpdateBillingInfoDialog = ({ isVisible, onClose }: Props) => {
  const phone = useAppSelector(({ layout }) => layout.device === 'xs');
  const moving = useMoving();
  // What is under way can't be taken back by closing the dialog.
  const close = () => (moving ? undefined : onClose());
  return (
    <MirunModal
      isVisible={isVisible}
      onBackdropPress={close}
      accessibilityLabel="Update Billing Info"
      containerStyle={[styles.box, { width: phone ? 343 : 500 }]}
    >
      <CardForm onUpdated={onClose} onCancel={close} />
      {moving ? <MirunLoadingView /> : null}
    </MirunModal>
  );
};

function CardForm({ onUpdated, onCancel }: { onUpdated: () => void; onCancel: () => void }) {
  const { env, provider, error, complete, setField, submit } = useCardUpdate(onUpdated);
  const notice = chargeNotice(useAppSelector(({ servicePlan }) => servicePlan.servicePlan.plans));
  const [aboutCode, setAboutCode] = useState(false);
  const [failed, setFailed] = useState(false);
  return (
    <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      <MirunText role="heading" style={textStyles.dialogHeading}>
        Update Billing Info
      </MirunText>
      {env.stripe_key && !failed ? (
        <CardFields
          publishableKey={env.stripe_key}
          site={env.chat_base_url}
          handle={provider}
          look={look}
          labels={{
            number: <FieldLabel label="Card Number" />,
            expiry: <FieldLabel label="Expiration Date" />,
            code: <FieldLabel label="Security Code" showInfo onInfoPress={() => setAboutCode(true)} />,
          }}
          onChange={setField}
          onFailed={() => setFailed(true)}
          onEscape={onCancel}
        />
      ) : null}
      <LoadState
        part
        load={{ loading: false, failed, reload: () => setFailed(false) }}
        failed="The fields for your card can’t be loaded."
      />
      <AppForm initialValues={{ name: '', zip_code: '' }} validationSchema={schema} onSubmit={submit}>
        {({ errors, touched }) => (
          <>
            <View>
              <AppFormField name="name" inputLabel="Name on Card" maxLength={LONGEST_NAME} />
              <AppFormField
                name="zip_code"
                inputLabel="Billing Zip Code"
                maxLength={ZIP}
                keyboardType="number-pad"
                autoCorrect={false}
              />
            </View>
            <ErrorText text={error} />
            {notice ? (
              <MirunTextV2 style={textStyles.message} toBold={[notice.amount, 'immediately', notice.on ?? '']}>
                {`Your card will be charged ${notice.amount} ${notice.on ? `on ${notice.on}` : 'immediately'}.`}
              </MirunTextV2>
            ) : null}
            <ContactSupport needHelp />
            <View style={styles.buttons}>
              <SubmitButton
                title="Update Billing Info"
                disabled={!complete || failed || Object.keys(errors).some((name) => touched[name])}
              />
              <MirunButton title="Cancel" kind="quiet" onPress={onCancel} />
            </View>
          </>
        )}
      </AppForm>
      <CardCVInfoDialog isVisible={aboutCode} onClose={() => setAboutCode(false)} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  content: { gap: 16 },
  buttons: { gap: 8 },
});
