import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, type Ref, type RefObject, useCallback, useContext, useEffect, useRef } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';

import type { ListItem as Option } from '@/core/records/lists';
import { useServerTexts } from '@/core/session/serverTexts';
import { useAppSelector } from '@/core/store/appStore';
import { TimeInput } from '@/ui/dates/TimeInput';
import { PageColumn } from '@/ui/frames/PageColumn';
import { RevealContext } from '@/ui/frames/reveal';
import { Screen } from '@/ui/frames/Screen';
import { ListItem } from '@/ui/lists/ListItem';
import { RowList } from '@/ui/lists/RowList';
import { usePopup } from '@/ui/popups/usePopup';
import { BulletLine } from '@/ui/text/BulletLine';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunText } from '@/ui/widgets/MirunText';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { IntervalChoice, MoreInformation, PhotoChoice, WhoMaySee } from './choices';
import { nameOf } from './setUp.logic';
import { useReview } from './useReview';

/** All choices of a daily check-in on one page, before it is set up or to change it. */
export function DailyCheckinReviewScreen() {
  const review = useReview();
  const { editing, contacts } = review;
  const times = useRef<View>(null);
  const { openExitWithoutSavingPopup } = usePopup();
  const leave = editing ? undefined : () => openExitWithoutSavingPopup('RESIDENT_INDEX');
  useBackKey(leave);
  const { texts: intervals = [] } = useServerTexts<Option[]>('alert_interval_options');
  const admins = contacts?.filter(({ admin }) => admin) ?? [];

  return (
    <Screen
      dark
      headerTitle={editing ? 'Edit Daily Check-In' : 'Setup Daily Check-In'}
      onGoBack={leave}
      loading={review.saving}
    >
      <PageColumn width="form">
        {editing ? null : (
          <>
            <MirunHeading style={styles.title}>Review</MirunHeading>
            <ListItemSeparator />
          </>
        )}
        <Times ref={times} {...review.times} />
        <Section heading="Do you want to include a photo with your daily check-in?">
          <PhotoChoice options={review.photoOptions} include={review.photo} onChoose={review.setPhoto} />
        </Section>
        {contacts?.length !== 0 ? (
          <Section heading="Who can see and clear Daily Check-Ins?">
            <WhoMaySee
              contacts={contacts}
              load={review.contactsLoad}
              isChosen={review.isChosen}
              onToggle={review.toggleContact}
              lockAdmins
            />
          </Section>
        ) : null}
        <Section heading="Alert Update Interval">
          <IntervalChoice options={intervals} chosen={review.interval} onChoose={review.setInterval} />
        </Section>
        {admins.length > 1 ? (
          <Section heading="Daily Check-In Owner">
            <MirunText style={textStyles.body}>
              The daily check-in owner cannot turn off daily check-in notifications. Only contacts with admin privileges
              can be selected.
            </MirunText>
            <Card rows role="radiogroup">
              <RowList
                rows={admins}
                keyOf={({ uuid }) => uuid}
                renderRow={(contact) => (
                  <ListItem
                    id={contact.uuid}
                    title={nameOf({ ...contact, admin: false })}
                    titleStyle={textStyles.body}
                    radioButton
                    selected={contact.user.email === review.owner}
                    onPress={() => review.setOwner(contact.user.email ?? '')}
                  />
                )}
              />
            </Card>
          </Section>
        ) : null}
        <Disclaimer />
        <SaveButton title={editing ? 'Save Changes' : 'Create Daily Check-In'} save={review.save} times={times} />
      </PageColumn>
    </Screen>
  );
}

/** The phone's back key leaves as the header's chevron does. */
function useBackKey(leave: (() => void) | undefined) {
  const newest = useRef(leave);
  useEffect(() => {
    newest.current = leave;
  });
  useFocusEffect(
    useCallback(() => {
      const listener = BackHandler.addEventListener('hardwareBackPress', () => {
        newest.current?.();
        return newest.current !== undefined;
      });
      return () => listener.remove();
    }, []),
  );
}

const Section = ({ heading, first, children }: { heading: string; first?: boolean; children: ReactNode }) => (
  <>
    {first ? null : <ListItemSeparator />}
    <MirunText role="heading" style={textStyles.section}>
      {heading}
    </MirunText>
    {children}
  </>
);

const useKeyMark = () => useAppSelector(({ navigation }) => (navigation.resident?.isZorvek ? '“✓”' : '“+”'));

type Review = ReturnType<typeof useReview>;

function Times({ ref, start, alert }: Review['times'] & { ref: Ref<View> }) {
  const { texts: info } = useServerTexts<string[]>('start_alert_time_info');
  const { texts: more } = useServerTexts<string[]>('start_alert_time_more_info');
  const keyMark = useKeyMark();
  const phone = useSizeClass() === 'xs';
  return (
    <Section heading="Start and Alert Time" first>
      <View ref={ref} style={phone ? styles.below : styles.beside}>
        <TimeInput
          {...start}
          label="Start Time"
          info
          hint="We suggest setting this to the time that your loved one usually begins watching TV."
        />
        <TimeInput
          {...alert}
          label="Alert Time"
          info
          hint="Set this to the time that you would begin worrying if your loved one hasn't turned on the TV yet."
        />
      </View>
      {info?.map((text, index) => (
        <MirunText key={index} style={textStyles.body}>
          {text.replace('“+”', keyMark)}
        </MirunText>
      ))}
      <MoreInformation texts={more} />
    </Section>
  );
}

function Disclaimer() {
  const keyMark = useKeyMark();
  return (
    <Section heading="Important Disclaimer:">
      <View>
        <BulletLine
          text={`VelmoraTV is only able to confirm that the ${keyMark} button was pressed on the VelmoraTV remote while the Daily Check-In message was displayed on the TV.`}
        />
        <BulletLine text="This is not a guarantee that your loved one is OK." />
      </View>
    </Section>
  );
}

/** At the end of the page, it leads back to a wrong time. */
function SaveButton({ title, save, times }: { title: string; save: Review['save']; times: RefObject<View | null> }) {
  const reveal = useContext(RevealContext);
  return <MirunButton title={title} onPress={() => save(() => reveal([times.current!]))} />;
}

const styles = StyleSheet.create({
  title: { fontSize: 24, lineHeight: 32 },
  beside: { flexDirection: 'row', gap: 16 },
  below: { gap: 16 },
});
