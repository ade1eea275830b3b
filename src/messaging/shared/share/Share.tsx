import { useState } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Id } from '@/core/records/common';
import { useAppSelector } from '@/core/store/appStore';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { getVideoDuration } from '../media/media.logic';
import { type Person, PersonRow } from './PersonRow';
import { checkTexts, isVideo, refusedVideo, type sharedItem } from './share.logic';
import { ShareTile } from './ShareTile';
import { type ShareProps, useShare } from './useShare';

/** Sends what another app shared: photos and videos into a resident's chat, links to their TV. */
export const Share = (props: ShareProps) => (props.accessToken ? <ShareRoot {...props} /> : <SignInFirst {...props} />);

const SignInFirst = ({ onSend }: ShareProps) => (
  <View style={[styles.page, styles.centred]}>
    <MirunText role="heading" style={[textStyles.dialogHeading, styles.middle]}>
      Login to send this in a Message
    </MirunText>
    <MirunButton title="Login" onPress={onSend} />
  </View>
);

function ShareRoot(props: ShareProps) {
  const share = useShare(props);
  const { recipient } = share;
  const [page, navigate] = useState<'ShareHome' | 'ShareFacilities' | 'ShareResidents'>('ShareHome');
  const goBack = () => navigate('ShareHome');
  const pick = (select: (id: Id) => void) => (id: Id) => {
    select(id);
    goBack();
  };
  if (page === 'ShareFacilities')
    return (
      <Choices
        title="Community"
        people={recipient.communities}
        onPick={pick(recipient.selectCommunity)}
        goBack={goBack}
      />
    );
  if (page === 'ShareResidents')
    return (
      <Choices title="Recipient" people={recipient.residents} onPick={pick(recipient.selectResident)} goBack={goBack} />
    );
  return <ShareHome share={share} navigate={navigate} />;
}

interface ChoicesProps {
  title: string;
  people: readonly Person[];
  onPick: (id: Id) => void;
  goBack: () => void;
}

function Choices({ title, people, onPick, goBack }: ChoicesProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <View style={styles.bar}>
        <MirunPressable accessibilityLabel="Back" onPress={goBack} style={styles.icon}>
          <MirunImage source={appImages.back_dark} style={styles.glyph} />
        </MirunPressable>
        <MirunText role="heading" style={[textStyles.card, styles.title]}>
          {title}
        </MirunText>
        <View style={styles.icon} />
      </View>
      <FlatList
        data={people}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <PersonRow person={item} onPress={() => onPick(item.id)} />}
        ItemSeparatorComponent={ListItemSeparator}
        style={styles.list}
      />
    </View>
  );
}

interface HomeProps {
  share: ReturnType<typeof useShare>;
  navigate: (page: 'ShareFacilities' | 'ShareResidents') => void;
}

function ShareHome({ share, navigate }: HomeProps) {
  const { recipient, items, problems, check, linkMode } = share;
  const { community, communities, resident, residents } = recipient;
  const { top, bottom } = useSafeAreaInsets();
  const notSupported = useAppSelector(
    ({ user }) => (user.appConfig?.share as { urlNotSupportedMsg?: string } | undefined)?.urlNotSupportedMsg,
  );
  const name = resident?.name ?? '';
  const text = check && checkTexts(name)[check];
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <View style={styles.bar}>
        <MirunPressable accessibilityLabel="Close" onPress={share.dismissShare} style={styles.icon}>
          <MirunImage source={appImages.close_line} style={styles.glyph} />
        </MirunPressable>
        <MirunText role="heading" style={[textStyles.card, styles.title]} numberOfLines={1}>
          Share to VelmoraTV
        </MirunText>
        <MirunButton
          title="Send"
          type="xsmall"
          disabled={!share.maySend}
          onPress={share.sendHandler}
          buttonTextStyle={styles.send}
          style={styles.sendButton}
        />
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        {communities.length > 1 && community ? (
          <View style={styles.part}>
            <MirunText style={textStyles.label}>Community</MirunText>
            <Card rows>
              <PersonRow person={community} arrow onPress={() => navigate('ShareFacilities')} />
            </Card>
          </View>
        ) : null}
        {resident ? (
          <View style={styles.part}>
            <MirunText style={textStyles.label}>Recipient</MirunText>
            <Card rows>
              <PersonRow
                person={resident}
                arrow={residents.length > 1}
                onPress={residents.length > 1 ? () => navigate('ShareResidents') : undefined}
              />
            </Card>
            {recipient.linkLoad.failed ? (
              <LoadState part load={recipient.linkLoad} failed={`${name} can’t be reached.`} />
            ) : null}
            <MirunText style={textStyles.body}>
              {linkMode
                ? `This show will be launched on ${name}'s VelmoraTV`
                : `These items will appear in your message thread with ${name}.`}
            </MirunText>
          </View>
        ) : (
          <LoadState load={recipient.load} failed="No residents found." empty="No residents found." />
        )}
        {resident ? <Grid share={share} items={items ?? []} /> : null}
        {[...(share.unplayable && notSupported ? [notSupported] : []), ...problems].map((problem) => (
          <MirunText key={problem} style={styles.problem}>
            {problem}
          </MirunText>
        ))}
        {share.converting ? (
          <MirunText role="status" style={textStyles.body}>
            Processing Videos...
          </MirunText>
        ) : null}
      </ScrollView>
      <NoticeDialog
        isVisible={text !== undefined}
        heading={text?.[0]}
        paragraphs={[text?.[1]]}
        buttons={[{ title: 'OK', onPress: share.closeCheck }]}
      />
    </View>
  );
}

const GAP = 12;

function Grid({ share, items }: { share: HomeProps['share']; items: readonly sharedItem[] }) {
  const [columns] = useState(useAppSelector(({ layout }) => layout.width) < 450 ? 3 : 5);
  const [width, setWidth] = useState(0);
  const size = Math.floor((width - GAP * (columns - 1)) / columns);
  return (
    <View style={styles.grid} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {items.map((item) => (
        <ShareTile
          key={item.data}
          uri={isVideo(item) ? share.posters[item.data] : item.thumbnailUri}
          name={item.fileName ?? ''}
          wide={share.linkMode}
          size={size}
          length={isVideo(item) ? getVideoDuration(share.lengths[item.data]) : undefined}
          refused={refusedVideo(item, share.lengths)}
          busy={share.inFlight.includes(item.data) || (share.converting?.includes(item.data) ?? false)}
          onRemove={share.mayRemove(item) ? () => share.cancelPhotoHandler(item) : undefined}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.bodyBackground },
  centred: { alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  middle: { textAlign: 'center' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 55,
    paddingHorizontal: 8,
    borderBottomWidth: 1,
    borderBottomColor: colors.light_ochre_7,
    backgroundColor: colors.light_ochre_10,
  },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  glyph: { width: 24, height: 24 },
  title: { flex: 1, textAlign: 'center' },
  send: { fontSize: 16 },
  sendButton: { width: 72, minWidth: 0 },
  content: { width: '100%', maxWidth: 848, alignSelf: 'center', padding: 16, gap: 16 },
  list: { width: '100%', maxWidth: 800, alignSelf: 'center', backgroundColor: colors.white },
  part: { gap: 8 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, paddingTop: 8 },
  problem: { ...textStyles.body, color: colors.remote_3 },
});
