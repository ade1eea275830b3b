import { useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { ListItem } from '@/ui/lists/ListItem';
import { RowList } from '@/ui/lists/RowList';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import { MAX_LENGTH, OTHER, useClearWellness } from './useClearWellness';

/** Asks why somebody answers a check for the resident, and clears it. */
export function ClearWellnessScreen() {
  const { texts, reasons, chosen, choose, comment, setComment, ready, busy, clear } = useClearWellness();
  const commentBox = useRef<TextInput>(null);
  const other = chosen?.id === OTHER;
  return (
    <Screen dark headerTitle={texts.heading} loading={busy}>
      <PageColumn width="form">
        <MirunImage source={appImages.warning} style={styles.picture} />
        <MirunText role="heading" style={textStyles.section}>
          {texts.title}
        </MirunText>
        <MirunText style={textStyles.body}>{texts.description}</MirunText>
        <Card rows role="radiogroup">
          <RowList
            rows={reasons}
            keyOf={({ id }) => String(id)}
            renderRow={(reason) => (
              <ListItem
                id={reason.id}
                title={reason.name}
                titleStyle={textStyles.body}
                radioButton
                selected={reason === chosen}
                onPress={() => {
                  choose(reason);
                  // The box can be written in only when it has been drawn anew.
                  if (reason.id === OTHER) setTimeout(() => commentBox.current?.focus(), 100);
                }}
              />
            )}
          />
        </Card>
        <View style={other ? null : styles.off}>
          <MirunTextbox
            textInputRef={commentBox}
            value={comment}
            onChangeText={setComment}
            accessibilityLabel="Your reason"
            maxLength={MAX_LENGTH}
            multiline
            numberOfLines={2}
            disabled={!other}
            maxWidth="100%"
            containerStyle={styles.comment}
          />
          <MirunText style={[textStyles.small, styles.counter]}>
            {`${MAX_LENGTH - comment.length} Characters remaining`}
          </MirunText>
        </View>
        <MirunButton title={texts.heading} kind="danger" disabled={!ready} onPress={clear} />
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  picture: { width: 64, height: 64, alignSelf: 'center' },
  off: { opacity: 0.5 },
  comment: { marginHorizontal: 0, marginVertical: 0, maxWidth: undefined },
  counter: { alignSelf: 'flex-end', marginTop: 4 },
});
