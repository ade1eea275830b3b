import { StyleSheet } from 'react-native';

import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { featureActions } from '@/core/store/feature';
import { MirunFooter } from '@/ui/frames/MirunFooter';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

/** A note about a request, or how it was resolved. */
export function ViewNoteScreen() {
  const { ctx = 'assist' } = useRouteParams('ASSIST_VIEW_NOTE');
  const note = useAppSelector(({ assist, navigation }) =>
    ctx === 'assist' ? assist.selectedNote : navigation.resident?.selectedNote,
  );
  if (!note) return null;
  const isNote = note.message_sub_type === 'note';
  const url = note.media?.url;
  const openPicture = (address: string) => {
    const key = `${ctx}-note`;
    dispatch(featureActions.setImgGallery({ [key]: { imgs: [address], initalIndex: 0 } }));
    navigateTo(ctx === 'assist' ? 'ASSIST_NOTES_GALLERY' : 'RESIDENT_ASSISTS_NOTES_GALLERY', { ctx: key });
  };
  return (
    <Screen dark headerTitle={isNote ? 'Note' : 'Request Resolved'}>
      <PageColumn width="form" style={styles.page}>
        <MirunText style={textStyles.label}>{isNote ? 'Written by' : 'Resolved by'}</MirunText>
        <MirunText style={textStyles.card}>{note.sender_name}</MirunText>
        <MirunText style={textStyles.message}>{note.message_body}</MirunText>
        {url ? (
          <MirunPressable role="button" accessibilityLabel="Open the picture" onPress={() => openPicture(url)}>
            <MirunImage source={{ uri: url }} style={styles.picture} />
          </MirunPressable>
        ) : null}
      </PageColumn>
      <MirunFooter />
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  picture: { width: 103, height: 103, borderRadius: 6 },
});
