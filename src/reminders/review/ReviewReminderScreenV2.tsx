import { StackActions, useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { type RouteKey, routeNames } from '@/core/routes/routeNames';
import { clockReading, formatReading } from '@/core/time/clockReading';
import { AppForm } from '@/ui/forms/AppForm';
import { ChoiceField } from '@/ui/forms/ChoiceField';
import type { FormState } from '@/ui/forms/formState';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { BoxReminderDialog } from '@/ui/tv/BoxReminderDialog';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { repeatText } from '../draft/repeatText';
import { step, type StepProps } from '../draft/step';
import { AnalyticsReport } from '../parts/AnalyticsReport';
import { HeadlineFields } from '../parts/HeadlineFields';
import { kindOf, titleOf } from '../shared/titles';
import { channelText } from '../steps/CreateReminderScreenV2';
import { DateTimeField } from '../steps/DateTimeField';
import { useRepeatEnd } from '../steps/useRepeatEnd';
import { infos, receiptsInfo } from './infos';
import { NotifyMeDialog } from './NotifyMeDialog';
import { formatAutomatedAction, reportLabel, rulesFor, sendToLabel } from './review.logic';
import { useReview } from './useReview';

/** What the rows show, by the names of their fields. */
const textsOf = (draft: StepProps['draft']) => ({
  automatedAction: formatAutomatedAction(
    draft.userAction,
    draft.userAction === 'channel' ? channelText(draft) : draft.command,
  ),
  repeatStr: repeatText(draft.startDateTime, draft.repeat),
  reminderSendToTemp: draft.audienceKnown ? sendToLabel(draft) : '',
  optionalBehavior: draft.optionalBehavior,
  allowReceipts: draft.remNotifcationReceipts ? 'Enabled' : 'Disabled',
  sendInterimReportTo: reportLabel(draft.selectedSendToOptions, draft.selectedAdmins),
  interimReportFrequency: draft.selectedInterval[0]?.name ?? '',
  sendFinalReportTo: reportLabel(draft.selectedFinalSendToOptions, draft.finalSelectedAdmins),
  autoDismissTime: draft.autoDismiss ? draft.autoDismissTime || `${draft.storedMinutes} minutes after` : '',
});

/** All that was chosen. Titles and dates are changed here, everything else on the screens of its own. */
export const ReviewReminderScreenV2 = step(function ReviewReminderScreenV2({ draft, patch, steps, leave }) {
  const { type, mode, withAction, title, description, startDateTime } = draft;
  const navigation = useNavigation();
  const { showInfo } = useShowInfo();
  const { end, field: endField } = useRepeatEnd({ draft, patch });
  const review = useReview({ draft, patch });
  const edits = mode === 'edit';
  const wellness = type === 'wellness';
  const ofCommunity = type !== 'personal';
  const texts = textsOf(draft);
  const whole = { ...draft, repeatEndDateTime: end };

  const row = (name: keyof typeof texts, label: string, opens: RouteKey, rest: object = {}) => (
    <ChoiceField
      name={name}
      inputLabel={label}
      text={texts[name]}
      link="Change"
      // The same steps may lie beneath the review.
      onPress={() => navigation.dispatch(StackActions.push(routeNames[opens], { ref: 'review', ctx: type, mode }))}
      {...rest}
    />
  );
  const info = (text: string) => ({ showInputFieldInfo: true, onInfoPress: () => showInfo(text) });
  const awaited = !draft.audienceKnown && review.audience.loading;
  return (
    <Screen dark headerTitle={titleOf(draft)} onGoBack={edits ? navigation.goBack : leave}>
      <PageColumn width="form">
        {edits ? null : (
          <MirunText style={textStyles.section} role="heading">
            Review
          </MirunText>
        )}
        {wellness ? null : (
          <View style={styles.preview}>
            <MirunText style={textStyles.label}>Preview:</MirunText>
            <BoxReminderDialog
              heading={title}
              description={description}
              showTime
              time={formatReading(startDateTime, 'h:mm A')}
              withAction={withAction && draft.actionTrigger === 'MIRUN_BUTTON'}
              dismissText={withAction ? 'OK' : undefined}
            />
          </View>
        )}
        <AppForm
          initialValues={{ title, description, repeatEndDateTime: '', ...texts }}
          validationSchema={rulesFor(draft, end)}
          onSubmit={() => review.submit(whole)}
        >
          {(form: FormState) => (
            <>
              <HeadlineFields
                draft={draft}
                onChange={patch}
                infos={{ title: () => showInfo(infos.title), description: () => showInfo(infos.description) }}
              />
              {withAction
                ? row('automatedAction', 'Automated Action', steps.content, {
                    required: true,
                    ...info(infos.automatedAction),
                  })
                : null}
              <DateTimeField
                name="startDateTime"
                label="Start Date and Time"
                required
                shown={startDateTime}
                onPick={(reading) => patch({ startDateTime: reading })}
                onInfoPress={() => showInfo(infos.start)}
              />
              {wellness ? null : (
                <>
                  {row('repeatStr', 'Repeat', steps.repeat)}
                  <View>
                    {endField({
                      errorText: form.touched.repeatEndDateTime ? undefined : form.errors.repeatEndDateTime,
                    })}
                    <MirunText style={textStyles.small}>
                      If this reminder is recurring, you can set a date and time for the reminder to stop.
                    </MirunText>
                  </View>
                </>
              )}
              {ofCommunity
                ? row('reminderSendToTemp', 'Send to', 'REMINDER_SEND_TO', {
                    required: true,
                    placeholder: awaited ? 'Loading…' : 'None',
                    errorText:
                      !draft.audienceKnown && review.audience.failed
                        ? 'The recipients can’t be loaded. Choose them here, or come back later.'
                        : undefined,
                    ...info(infos.sendTo),
                  })
                : null}
              {row('optionalBehavior', 'Optional Behaviors', steps.behaviors, info(infos.behaviors))}
              {ofCommunity
                ? row(
                    'allowReceipts',
                    'Allow Receipts',
                    'REMINDER_NOTFICN_REC',
                    info(receiptsInfo(wellness ? 'Wellness Check' : 'reminder')),
                  )
                : null}
              {wellness ? (
                <>
                  {row('sendInterimReportTo', 'Send interim Reports to', 'STATUS_REPORT_SCREEN', {
                    required: true,
                    placeholder: '0 individuals',
                    link: 'Select',
                    ...info(infos.interimReport),
                  })}
                  {row('interimReportFrequency', 'Interim Report Frequency', 'STATUS_REPORT_SCREEN')}
                  <View>
                    {row('sendFinalReportTo', 'Send Final Report to', 'STATUS_REPORT_SCREEN', {
                      placeholder: 'No One',
                      ...info(infos.finalReport),
                    })}
                    <MirunText style={textStyles.small}>
                      The final daily report is sent either when all checks are cleared or after 24 hours (when the next
                      Wellness Check triggers).
                    </MirunText>
                  </View>
                </>
              ) : (
                row('autoDismissTime', 'Auto Dismiss', steps.autoDismiss, info(infos.autoDismiss))
              )}
              {edits ? <History draft={draft} /> : null}
              {wellness ? (
                <MirunText style={textStyles.body}>
                  This notification is set to Wellness Check. Residents who receive this notification and do not dismiss
                  it will be marked RED on the Home Dashboard to indicate they require an in-person Wellness Check.
                </MirunText>
              ) : null}
              <MirunButton
                title={edits ? 'Save Changes' : `Create ${kindOf(type)}`}
                loading={review.busy || awaited}
                onPress={form.handleSubmit}
              />
              {edits ? (
                <MirunButton
                  title={`Delete ${kindOf(type)}`}
                  kind="danger"
                  iconName="trash-can"
                  disabled={review.busy}
                  onPress={() => void review.remove()}
                />
              ) : null}
            </>
          )}
        </AppForm>
        <NotifyMeDialog
          visible={review.asksWhom}
          onClose={review.dontAsk}
          onFinish={(notify) => void review.finish(whole, notify)}
        />
      </PageColumn>
    </Screen>
  );
});

const History = ({ draft }: Pick<StepProps, 'draft'>) => (
  <View style={styles.history}>
    {[
      ['Created by:', draft.createdBy, draft.createdAt],
      ['Edited by:', draft.updatedBy, draft.updatedAt],
    ].map(([label, name, at]) => (
      <MirunText key={label} style={textStyles.small}>
        {`${label} ${name} on ${formatReading(clockReading(at), 'MMM D, YYYY')}`}
      </MirunText>
    ))}
    <AnalyticsReport reminderId={draft.id} />
  </View>
);

const styles = StyleSheet.create({ preview: { gap: 8 }, history: { gap: 8 } });
