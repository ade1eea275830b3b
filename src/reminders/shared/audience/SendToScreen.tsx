import { useNavigation } from '@react-navigation/native';
import { shallowEqual } from 'react-redux';

import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { LabelLinkField } from '@/ui/forms/LabelLinkField';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { ChoiceCard } from '../ChoiceCard';
import { type Kind, ofKind } from './audience.logic';
import { contextOf } from './contexts';

const labels: Record<Kind, string> = {
  group: 'Groups',
  resident: 'Individuals',
  room: 'Apartments',
  care_setting: 'Care Settings',
};

/** Who receives it: everybody of a kind, or those chosen in one of the pickers. Each choice holds at once. */
export function SendToScreen() {
  const params = useRouteParams('BROADCAST_SEND_TO');
  const context = contextOf(params);
  const navigation = useNavigation();
  const { selectedSubscribers, reminderSendTo, careSettings } = useAppSelector(context.read, shallowEqual);
  const offered: { [kind in Kind]?: boolean } = {
    room: params.ctx === 'special-announcement',
    care_setting: careSettings.length > 0,
  };
  const pickers = (Object.keys(context.pickers) as Kind[]).filter((kind) => offered[kind] ?? true);

  return (
    <Screen dark headerTitle={context.title(params.mode)}>
      <PageColumn width="form">
        <MirunText style={textStyles.section} role="heading">
          Send To
        </MirunText>
        {context.everybody.length ? (
          <ChoiceCard
            one
            label="Send To"
            rows={context.everybody}
            marked={reminderSendTo}
            onPress={(row) => context.write({ reminderSendTo: [row], selectedSubscribers: [] })}
          />
        ) : null}
        {pickers.map((kind) => (
          <LabelLinkField
            key={kind}
            labelText={labels[kind]}
            linkText={`${ofKind(selectedSubscribers, kind).length} selected`}
            onPress={() => navigateTo(context.pickers[kind]!, { ...params })}
            testID={kind}
          />
        ))}
        <MirunButton title="Done" testID="sendToDoneBtn" onPress={navigation.goBack} />
      </PageColumn>
    </Screen>
  );
}
