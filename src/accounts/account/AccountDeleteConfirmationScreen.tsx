/*
 * Lays out the wording for a deletion and keeps its button disabled until the typed text matches
 * the confirmation word. The route's params go into useDeletion, which gives back the texts, the
 * loading flag and the action that the button runs. The typed text is the only state held here.
 * While there are no texts, the heading and numbered rows are left out, but the text box and
 * button are still drawn.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useRouteParams } from '@/core/routes/useRouteParams';
import { outside } from '@/platform/outside';
import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { useDeletion } from './useDeletion';

/**
 * Compared exactly, so "delete" or "DELETE " with a space keeps the button disabled. The prompt
 * and the box's accessibility label spell the word out themselves and must change together with
 * this.
 */
const CONFIRMATION = 'DELETE';

/** Says what a deletion takes along, and deletes once the user has typed the word. */
export function AccountDeleteConfirmationScreen() {
  const params = useRouteParams('ACCOUNT_DELETE_CONFIRMATION_SCREEN');
  // The fallback stands after the spread, so it also replaces a ctx that is present but undefined;
  // the other params pass through unchanged.
  const { deletion, texts, loading, deleteRelative } = useDeletion({ ...params, ctx: params.ctx ?? 'delete_account' });
  // Follows the box through onChangeText only: no value is handed back to it.
  const [typed, setTyped] = useState('');
  return (
    <Screen dark loading={loading} headerTitle={deletion.header}>
      <PageColumn width="form">
        {texts ? (
          <>
            <MirunText style={textStyles.dialogHeading} role="heading">
              {texts.title}
            </MirunText>
            <MirunTextV2 style={textStyles.body} toBold={texts.bold}>
              {texts.paragraph}
            </MirunTextV2>
            <MirunText style={textStyles.body}>{texts.subHeading}</MirunText>
            {texts.rows.map(({ text, ...row }, index) => (
              <MirunText key={text} style={textStyles.body}>
                {`${index + 1}. ${text}`}
                {'linkText' in row && row.linkText ? (
                  <MirunText
                    role="link"
                    style={textStyles.link}
                    onPress={() => void outside.openUrl(row.link ?? '')}
                  >{` ${row.linkText}`}</MirunText>
                ) : null}
              </MirunText>
            ))}
          </>
        ) : null}
        <MirunTextV2
          style={textStyles.body}
          toBold={[CONFIRMATION]}
        >{`To continue type DELETE below and press “${deletion.called}”.`}</MirunTextV2>
        <MirunTextbox
          accessibilityLabel="Type DELETE to continue"
          onChangeText={setTyped}
          autoCorrect={false}
          autoCapitalize="characters"
          onFocusUnderPadding
          containerStyle={styles.field}
        />
        <MirunButton title={deletion.button} kind="danger" disabled={typed !== CONFIRMATION} onPress={deleteRelative} />
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({ field: { marginHorizontal: 0, marginVertical: 0 } });
