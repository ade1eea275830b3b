import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { useRouteParams } from '@/core/routes/useRouteParams';
import { BorderScreen } from '@/ui/frames/BorderScreen';
import { ChoiceChip } from '@/ui/widgets/ChoiceChip';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';

import { ResidentPicture } from '../shared/ResidentPicture';
import { useFinish } from './useFinish';
import { useRelation } from './useRelation';
import { useSubject } from './useSubject';

/** Asks a family member who the resident is to them. */
export function SetRelationScreen() {
  const { ctx } = useRouteParams('SET_RELATION_SCREEN');
  const subject = useSubject(ctx);
  const { finish, completion } = useFinish(ctx);
  const { relations, selected, setSelected, loading, save } = useRelation(ctx, subject, finish);

  // Without a linked resident there is nobody to ask about; the resident's home asks later.
  const nobody = !subject && !loading;
  useEffect(() => {
    if (nobody) finish();
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [nobody]);

  return (
    <BorderScreen loading={loading} style={styles.page}>
      {subject ? (
        <>
          <ResidentPicture resident={subject.resident} size={167} />
          <MirunHeading
            style={styles.heading}
          >{`What is ${subject.resident.name}’s relationship to you?`}</MirunHeading>
          <View style={styles.chips} role="radiogroup">
            {relations.map(({ id, name }) => (
              <ChoiceChip key={id} text={name} role="radio" chosen={id === selected} onPress={() => setSelected(id)} />
            ))}
          </View>
          <MirunButton title="Continue" onPress={save} />
        </>
      ) : null}
      {completion}
    </BorderScreen>
  );
}

const styles = StyleSheet.create({
  page: { gap: 24 },
  heading: { textAlign: 'center' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12 },
});
