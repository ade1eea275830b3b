import { memo } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';

import type { AssistRequest } from '@/core/records/assist';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { userActions } from '@/core/store/user';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { ButtonCard } from '@/ui/widgets/ButtonCard';
import { Card } from '@/ui/widgets/Card';
import { IconTile } from '@/ui/widgets/IconTile';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import type { IsMeant } from '@/ui/widgets/usePressGuard';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { buttonLabel, type CardCtx, factsOf, wordsOf } from './card.logic';
import { apartmentOf, hasNoResident, isAssigned, isOfApartment, isOfTels } from './lists.logic';

type Press = (request: AssistRequest) => void;

export interface CardProps {
  ctx: CardCtx;
  /** "resident": the screen says already whom the request is about. */
  category?: 'resident';
  onViewHistoryPress?: Press;
  onResolvedAssignPress?: Press;
  onChatPress?: Press;
  onVideoCallPress?: Press;
  onAssignPress?: Press;
}

/** A request for help, and what can be done about it. */
export const DetailListAssistRequestItem = memo(function DetailListAssistRequestItem({
  data,
  props,
  isMeant,
}: {
  data?: AssistRequest;
  props: CardProps;
  isMeant: IsMeant;
}) {
  const size = useSizeClass();
  const wide = size === 'lg' || size === 'xl';
  if (!data) return null;
  const { ctx, category } = props;
  const words = wordsOf(data);
  const tels = isOfTels(data);
  return (
    <Card style={[styles.card, wide ? styles.wide : null]}>
      <View style={[styles.about, wide ? styles.column : null]}>
        <Portrait request={data} />
        {category === 'resident' ? (
          <TileName request={data} />
        ) : (
          <View style={styles.fill}>
            <MirunText style={textStyles.label}>{apartmentOf(data).number}</MirunText>
            {isOfApartment(data) ? null : (
              <MirunText style={textStyles.card} numberOfLines={1}>
                {data.resident_name}
              </MirunText>
            )}
          </View>
        )}
        {tels && !wide ? <TelsMark /> : null}
      </View>
      <View style={wide ? styles.column : null}>
        {ctx === 'resolvedAssistRequests' && category !== 'resident' ? <TileName request={data} /> : null}
        {words ? (
          <MirunText style={ctx === 'assistRequests' ? textStyles.strong : textStyles.body}>{words}</MirunText>
        ) : null}
        {factsOf(data, ctx).map((fact) => (
          <MirunText key={fact} style={textStyles.small}>
            {fact}
          </MirunText>
        ))}
      </View>
      {tels ? (
        wide ? (
          <View style={[styles.column, styles.end]}>
            <TelsMark />
          </View>
        ) : null
      ) : (
        <View style={[styles.actions, wide ? styles.column : null]}>
          <Actions request={data} props={props} isMeant={isMeant} />
        </View>
      )}
    </Card>
  );
});

const TileName = ({ request }: { request: AssistRequest }) =>
  request.assist_tile_name ? (
    <MirunText style={[textStyles.card, styles.fill]} numberOfLines={1}>
      {request.assist_tile_name}
    </MirunText>
  ) : null;

function Portrait({ request }: { request: AssistRequest }) {
  const url = useAppSelector(({ assist }) => assist.residentIdToProfilePicMap?.[request.resident_id ?? '']?.url);
  if (isOfApartment(request)) return <IconTile source={appImages.apartment_fill} kind="care" size={40} />;
  return <MirunImage fills source={url ? { uri: url } : appImages.profile} style={styles.portrait} />;
}

const TelsMark = () => (
  <View style={styles.tels}>
    <MirunImage source={appImages.tels_logo} style={styles.logo} accessibilityLabel="TELS" />
    <InfoButton
      label="TELS"
      size={20}
      onPress={() =>
        dispatch(
          userActions.openPopupAlert({
            body: [
              'This Assist Request is being managed by TELS. Updates will be reflected here as this ticket moves through the TELS system.',
            ],
          }),
        )
      }
    />
  </View>
);

function Actions({ request, props, isMeant }: { request: AssistRequest; props: CardProps; isMeant: IsMeant }) {
  const labelOf = (...words: (string | number | undefined)[]) =>
    buttonLabel(request, props.category === 'resident', ...words);
  if (request.closed) {
    return (
      <MirunButton
        title="View History"
        accessibilityLabel={labelOf('View History')}
        kind="second"
        type="small"
        onPress={() => props.onViewHistoryPress?.(request)}
      />
    );
  }
  const { unread_messages = 0, unresolved_callback_requests = 0 } = request.chat_room ?? {};
  const unread = unread_messages + unresolved_callback_requests;
  const asks = (request.msgCnt ?? 0) > 0 ? '!' : undefined;
  const assigned = isAssigned(request);
  const title = assigned ? 'Mark as Resolved' : 'Assign to Self';
  // What the other buttons open says whom it is about.
  const surely = async (submitTxt: string, act?: Press) => {
    const body = [labelOf(), wordsOf(request) ?? ''].filter(Boolean);
    if (await isMeant({ heading: `${submitTxt}?`, body, submitTxt })) act?.(request);
  };
  return (
    <>
      <MirunButton
        title={title}
        accessibilityLabel={labelOf(title)}
        type="small"
        imgName={assigned ? undefined : appImages.add_user}
        onPress={() => void surely(title, props.onResolvedAssignPress)}
      />
      <View style={styles.icons}>
        <Action
          text="Message"
          accessibilityLabel={labelOf('Message', unread)}
          icon={appImages.chat_v2}
          badge={unread}
          onPress={() => props.onChatPress?.(request)}
        />
        {hasNoResident(request) ? null : (
          <Action
            text="Call"
            accessibilityLabel={labelOf('Call', asks)}
            icon={appImages.video_v2}
            badge={asks}
            onPress={() => void surely('Call', props.onVideoCallPress)}
          />
        )}
        <Action
          text="Assign"
          accessibilityLabel={labelOf('Assign', asks)}
          icon={appImages.profile_fill}
          badge={asks}
          onPress={() => props.onAssignPress?.(request)}
        />
      </View>
    </>
  );
}

interface ActionProps {
  text: string;
  accessibilityLabel: string;
  icon: ImageSourcePropType;
  badge?: string | number;
  onPress: () => void;
}

const Action = (props: ActionProps) => (
  <ButtonCard
    {...props}
    tintColor={colors.winter_green_3}
    style={styles.action}
    iconStyle={styles.icon}
    textStyle={styles.actionText}
    badgeStyle={styles.badge}
  />
);

const styles = StyleSheet.create({
  card: { gap: 12 },
  wide: { flexDirection: 'row', gap: 24 },
  column: { flex: 1 },
  fill: { flex: 1 },
  end: { alignItems: 'flex-end' },
  about: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  portrait: { width: 40, height: 40, borderRadius: 20 },
  tels: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  logo: { width: 60, height: 24 },
  actions: { gap: 12 },
  icons: { flexDirection: 'row', gap: 8 },
  action: {
    flex: 1,
    width: 'auto',
    height: 64,
    borderRadius: 6,
    borderWidth: 0,
    backgroundColor: colors.teal_8,
  },
  icon: { width: 24, height: 24 },
  actionText: { fontSize: 14, lineHeight: 20, color: colors.winter_green_3 },
  badge: { left: 'auto', right: -6, top: -10 },
});
