import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AccessControl } from '@/core/access/AccessControl';
import { navigateTo } from '@/core/routes/navigateTo';
import { DateLib } from '@/core/time/dates';
import { useMinutes } from '@/core/time/useMinutes';
import { MirunCalendarComponent } from '@/ui/dates/MirunCalendarComponent';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { appImages, type ImageName } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunResOfflineDialog } from '@/ui/tv/MirunResOfflineDialog';
import { Card } from '@/ui/widgets/Card';
import { ChoiceChip } from '@/ui/widgets/ChoiceChip';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';
import { MirunText } from '@/ui/widgets/MirunText';
import { ProfileImage } from '@/ui/widgets/ProfileImage';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { daysInTouch } from '../shared/inTouch';
import type { MediaType } from '../shared/media/media.logic';
import { SendMediaWrapper } from '../shared/media/SendMediaWrapper';
import { StayInTouchDetailsDialog } from '../shared/StayInTouchDetailsDialog';
import { WeekCalendar } from '../shared/WeekCalendar';
import { GoalCard } from './GoalCard';
import { some, weekTotals } from './history.logic';
import { type Tab, useHistory } from './useHistory';

const tabs: readonly [Tab, string][] = [
  ['your_history', 'My History'],
  ['all_history', 'All History'],
];

/** How much contact there was with a resident, and the ways to have more. */
export function StayinTouchDetailsScreen() {
  const history = useHistory();
  const { resident, residentId, name, tab, days, goals, videoGoal, messageGoal } = history;
  const phone = useSizeClass() === 'xs';
  const [day, setDay] = useState('');
  const [sending, setSending] = useState<MediaType>();

  const marked = days ? daysInTouch(days) : [];
  const today = useMinutes();
  const totals = days && weekTotals(days, today);
  const past = 'over the past 7 days.';
  const sent = (count: number | undefined, one: string) =>
    count === undefined ? [] : [`You sent ${name} ${some(count, one)} ${past}`];
  const back = () => navigateTo('RESIDENT_INDEX', { resident_id: residentId, stay_in_touch: true });
  return (
    <>
      <Screen headerTitle="Stay in Touch" onGoBack={back}>
        <PageColumn>
          <View style={styles.top}>
            <ProfileImage
              id={residentId}
              url={resident?.profile_picture?.url}
              name={name}
              hideName
              style={styles.face}
              imgStyle={styles.photo}
            />
            <MirunText style={[textStyles.message, styles.fill]}>
              {`See how well you and ${name} are staying in touch - time well spent!`}
            </MirunText>
          </View>
          <View role="radiogroup" style={styles.tabs}>
            {tabs.map(([id, title]) => (
              <ChoiceChip key={id} role="radio" text={title} chosen={id === tab} onPress={() => history.setTab(id)} />
            ))}
          </View>
          <Card style={styles.card}>
            <MirunText role="heading" style={textStyles.card}>
              Past 7 days
            </MirunText>
            <WeekCalendar markedDates={marked} onDayPress={(press) => press.marked && setDay(press.day)} />
            {days ? null : <LoadState part load={history.counts} failed="The history can’t be loaded." />}
            <MirunCalendarComponent
              dayComponent
              hideExtraDays={false}
              markedDates={Object.fromEntries(marked.map((date) => [date, true]))}
              dayPressHandler={({ date, marking }) => marking && setDay(date.dateString)}
              renderHeader={(month) => (
                <View>
                  <MirunText role="heading" aria-live="polite" style={[textStyles.strong, styles.month]}>
                    {DateLib(month).format('MMMM')}
                  </MirunText>
                  <MirunText style={[textStyles.small, styles.month]}>{DateLib(month).format('YYYY')}</MirunText>
                </View>
              )}
              onLeftArrowPress={history.earlier}
              onRightArrowPress={history.later}
            />
          </Card>
          {tab === 'all_history' ? (
            totals && <Totals name={name} totals={totals} />
          ) : goals.data ? (
            <View style={phone ? styles.stack : styles.row}>
              <View style={phone ? null : styles.fill}>
                <GoalCard
                  icons={['video_light_ochre_4']}
                  title={videoGoal.goal ? `Video call ${name}` : 'Video Calling'}
                  name={name}
                  {...videoGoal}
                  lines={totals ? [`${name} and you had ${some(totals.video_call_total, 'video call')} ${past}`] : []}
                >
                  <MirunButton title="Video Call" disabled={history.calling} onPress={() => history.call('normal')} />
                  {history.canAutoConnect ? (
                    <MirunButton
                      title="AutoConnect Video Call"
                      kind="second"
                      disabled={history.calling}
                      onPress={() => history.call('autoConnect')}
                    />
                  ) : null}
                </GoalCard>
              </View>
              <View style={phone ? null : styles.fill}>
                <GoalCard
                  icons={['chat_light_ochre_4', 'gallery_light_ochre_4', 'media_light_ochre_4']}
                  title={
                    messageGoal.goal ? `Send messages, photos, or videos to ${name}` : 'Messaging, Photos and Videos.'
                  }
                  name={name}
                  {...messageGoal}
                  lines={[
                    ...sent(totals?.text, 'message'),
                    ...sent(totals?.image, 'photo'),
                    ...sent(totals?.video_total, 'video'),
                  ]}
                >
                  <MirunButton
                    title="Message"
                    badgeCount={history.chatRoom?.unread_messages ?? 0}
                    onPress={history.openMessages}
                  />
                  <MirunButton title="Send Photos" kind="second" onPress={() => setSending('photos')} />
                  <MirunButton title="Send Videos" kind="second" onPress={() => setSending('videos')} />
                </GoalCard>
              </View>
            </View>
          ) : (
            <LoadState load={goals} failed="Your goals can’t be loaded." />
          )}
          <AccessControl
            permission={{ module: 'Family', role: 'resident_contacts', xtra: resident?.family_invites === true }}
          >
            <Card style={styles.card}>
              <MirunText style={textStyles.body}>
                {`Help ${name} stay in touch! Invite friends and family to connect with ${name} on VelmoraTV.`}
              </MirunText>
              <MirunButton
                title="Invite Contact"
                kind="link"
                imgName={appImages.add_user}
                onPress={() => navigateTo('CONTACT_INVITE_SCREEN', { id: residentId })}
              />
            </Card>
          </AccessControl>
        </PageColumn>
        <MirunResOfflineDialog
          isVisible={history.offline}
          roomId={resident?.room_id}
          resident_name={name}
          onClose={history.closeOffline}
        />
        <StayInTouchDetailsDialog
          isVisible={day !== ''}
          date={day}
          dateStats={days?.[day]}
          resident_name={name}
          stayInTouchType={tab}
          onCloseHandler={() => setDay('')}
        />
        <SendMediaWrapper
          isVisible={sending !== undefined}
          type={sending ?? 'photos'}
          residentId={residentId}
          chatRoomId={history.chatRoom?.id ?? ''}
          closeHandler={() => setSending(undefined)}
        />
      </Screen>
      {history.busy ? <MirunLoadingView /> : null}
    </>
  );
}

const boxes: readonly [field: keyof ReturnType<typeof weekTotals>, icon: ImageName, title: string, one: string][] = [
  ['video_call_total', 'video_light_ochre_4', 'Video Calls', 'time'],
  ['text', 'chat_light_ochre_4', 'Messages', 'message'],
  ['image', 'gallery_light_ochre_4', 'Photos', 'photo'],
  ['video_total', 'media_light_ochre_4', 'Videos', 'video'],
];

const Totals = ({ name, totals }: { name: string; totals: ReturnType<typeof weekTotals> }) => (
  <View style={styles.boxes}>
    {boxes.map(([field, icon, title, one]) => (
      <Card key={field} style={styles.box}>
        <MirunImage source={appImages[icon]} tintColor={colors.ochre_3} style={styles.icon} />
        <MirunText style={textStyles.card}>{`Total ${title}`}</MirunText>
        <MirunText style={textStyles.person}>{totals[field]}</MirunText>
        <MirunText style={textStyles.small}>
          {`${name} ${one === 'time' ? 'participated in a video call' : 'received'} ${some(totals[field], one)} over the past 7 days.`}
        </MirunText>
      </Card>
    ))}
  </View>
);

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  face: { width: 96, height: 96, borderRadius: 12 },
  // The tile clips it; corners of its own would let the dark ground through.
  photo: { width: 96, height: 96, marginBottom: 0, borderRadius: 0 },
  fill: { flex: 1 },
  tabs: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  card: { gap: 12 },
  month: { textAlign: 'center' },
  stack: { gap: 16 },
  row: { flexDirection: 'row', gap: 16, alignItems: 'flex-start' },
  boxes: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  box: { flexGrow: 1, flexBasis: 150, gap: 4 },
  icon: { width: 28, height: 28 },
});
