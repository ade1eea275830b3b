/*
 * Lists the residents so that one can be picked for a change of usage mode. They come from the
 * store and are drawn as cards, those with admin set first and the rest dimmed. A press on a card
 * either opens the mode choice for that resident or shows the NOT_ADMIN message. Until the
 * residents have an outcome a loading view is shown, and the card for an empty list waits for it
 * too.
 */
import { StyleSheet, View } from 'react-native';

import { USAGE_MODE } from '@/core/config/options';
import type { LinkedResident } from '@/core/records/residents';
import { openResident } from '@/core/residents/openResident';
import { navigateTo } from '@/core/routes/navigateTo';
import { useAppSelector } from '@/core/store/appStore';
import { residentsOutcome } from '@/core/store/outcomes';
import { compareNames } from '@/core/text/naturalOrder';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { FavCategorySelectCard } from '@/ui/widgets/FavCategorySelectCard';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';
import { ProfileImage } from '@/ui/widgets/ProfileImage';

import { NOT_ADMIN } from './mayChange';

/**
 * The difference is negative when only the first has admin: 0 - 1 = -1 puts it ahead. Equal flags
 * give 0, which is falsy, so the names decide. A missing admin counts as false.
 */
const order = (one: LinkedResident, other: LinkedResident) =>
  Number(Boolean(other.admin)) - Number(Boolean(one.admin)) || compareNames(one.name, other.name);

/**
 * Knows two labels only: ALL is Interactive, while PASSIVE and SIX_BUTTON_PASSIVE_MODE alike read
 * Passive Mode.
 */
const modeOf = ({ usage_mode }: LinkedResident) =>
  usage_mode === USAGE_MODE.ALL ? 'Interactive Mode' : 'Passive Mode';

/** Whose usage mode to change. */
export function UsageModeResidentScreen() {
  // This array belongs to the store and sort works in place, so it is copied before sorting.
  const residents = useAppSelector(({ resident }) => resident.residents);
  // An empty string counts as no outcome yet. Without this check the empty-list card would show
  // before the residents had arrived.
  const loaded = useAppSelector((state) => residentsOutcome(state) !== '');
  const { showInfo } = useShowInfo();
  // Dimmed cards stay pressable, so that a press can tell the user why the mode can't be changed.
  const onUserSelect = ({ id, admin, usage_mode }: LinkedResident) => {
    if (admin) navigateTo('USAGE_MODE_SELECT_SCREEN', { resident_id: id, usage_mode });
    else showInfo(NOT_ADMIN);
  };
  return (
    <Screen dark headerTitle="Usage Mode" onGoBack={() => openResident.backNavigation()}>
      <PageColumn>
        <MirunText role="heading" style={textStyles.section}>
          Select a TV user to adjust their usage mode
        </MirunText>
        {[...residents].sort(order).map((resident) => (
          <MirunPressable
            key={resident.id}
            accessibilityLabel={`${resident.name}, ${modeOf(resident)}`}
            onPress={() => onUserSelect(resident)}
            style={resident.admin ? null : styles.faded}
          >
            <Card style={styles.row}>
              <ProfileImage
                id={resident.id}
                url={resident.profile_picture?.url}
                name={resident.name}
                hideName
                style={styles.picture}
              />
              <View style={styles.words}>
                <MirunText numberOfLines={1} style={textStyles.card}>
                  {resident.name}
                </MirunText>
                <MirunText style={textStyles.small}>Currently set to:</MirunText>
                <MirunText style={textStyles.strong}>{modeOf(resident)}</MirunText>
              </View>
              <MirunIcon name="chevron-right" size={48} width={24} height={24} iconColor={colors.teal} />
            </Card>
          </MirunPressable>
        ))}
        {loaded && !residents.length ? (
          <FavCategorySelectCard image={appImages.favorite} desc="This user has no TV Users associated" />
        ) : null}
        {loaded ? null : <MirunLoadingView />}
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  picture: { width: 72, height: 72 },
  words: { flex: 1 },
  faded: { opacity: 0.5 },
});
