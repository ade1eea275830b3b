import { StyleSheet, View } from 'react-native';

import { useBus } from '@/core/bus/useBus';
import { navigateTo } from '@/core/routes/navigateTo';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { Header } from '@/ui/headers/Header';
import { DetailListView } from '@/ui/lists/DetailListView';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { DetailListEventItem } from './DetailListEventItem';
import { addEvent } from './editor/openEvent';
import { useEvents } from './useEvents';

const CTX = 'events';

export function EventsHomeScreen() {
  const { events, order, load } = useEvents();
  const phone = useSizeClass() === 'xs';
  useBus({
    DETAIL_LIST_ADD_PRESS(_, { ctx }) {
      if (ctx === CTX) addEvent();
    },
  });
  return (
    <Screen dark hideHeader renderFixedComponent={() => <Header />}>
      <View style={[styles.sort, phone ? styles.onPhone : null]}>
        <MirunText style={textStyles.body}>Filter by</MirunText>
        <MirunPressable
          style={styles.order}
          accessibilityLabel={`Filter by ${order}`}
          onPress={() => navigateTo('EVENT_FILTER_SCREEN')}
        >
          <MirunText style={textStyles.strong}>{order}</MirunText>
          <MirunIcon name="chevron-down" size={48} width={24} height={24} iconColor={colors.winter_green_5} />
        </MirunPressable>
      </View>
      <DetailListView type="events" title="Events" ctx={CTX} data={events} Row={DetailListEventItem} />
      {events ? null : (
        <PageColumn>
          <LoadState load={load} failed="The events can’t be loaded." />
        </PageColumn>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  // In line with the list below.
  sort: { flexDirection: 'row', alignItems: 'center', gap: 8, width: '63.75%', alignSelf: 'center', paddingTop: 12 },
  onPhone: { width: '85%', paddingLeft: 15 },
  order: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
});
