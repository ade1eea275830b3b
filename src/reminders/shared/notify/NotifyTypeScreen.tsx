import { useNavigation } from '@react-navigation/native';

import { useRouteParams } from '@/core/routes/useRouteParams';
import { ErrorText } from '@/ui/fields/ErrorText';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { ListItem } from '@/ui/lists/ListItem';
import { RowList } from '@/ui/lists/RowList';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { contexts, nobody } from './contexts';
import { useNotifyTypes } from './useNotifyTypes';

/** What the TV does besides showing the notice. Each choice holds at once. */
export function NotifyTypeScreen() {
  const { ctx } = useRouteParams('BROADCAST_NOTIFY_TYPE');
  const context = (ctx && contexts[ctx]) ?? nobody;
  const navigation = useNavigation();
  const { options, isChosen, toggle, chime, number, type, check, error } = useNotifyTypes(context);

  return (
    <Screen dark headerTitle={context.title}>
      <PageColumn width="form">
        <MirunText style={textStyles.section} role="heading">
          Optional Behaviors
        </MirunText>
        {options.length ? (
          <Card rows>
            <RowList
              rows={options}
              keyOf={({ id }) => id}
              label="Optional Behaviors"
              renderRow={({ id, name, desc, preview, enableTextBox }) => (
                <ListItem
                  id={id}
                  title={name}
                  titleStyle={textStyles.body}
                  subTitle={desc}
                  subTitleStyle={textStyles.small}
                  selected={isChosen(id)}
                  onPress={() => toggle(id)}
                  preview={preview}
                  playing={chime.playing}
                  onPreviewPress={chime.toggle}
                  enableTextBox={enableTextBox && !preview}
                  texbBoxText={number}
                  ChangeTexbBoxText={type}
                  otherProps={{ accessibilityLabel: 'Mobile Number', placeholder: 'Mobile Number' }}
                  numberOnly
                />
              )}
            />
          </Card>
        ) : (
          <MirunText style={textStyles.message}>No Optional Behaviour&apos;s Available</MirunText>
        )}
        {error ? <ErrorText text={error} /> : null}
        <MirunButton title="Done" onPress={() => check() && navigation.goBack()} />
      </PageColumn>
    </Screen>
  );
}
