/*
 * Shows the instructions for writing a dining menu as a table, read from the app configuration in
 * the store, with a button that downloads a sample file. Without configured instructions the page
 * still opens, with the button alone.
 */
import { StyleSheet } from 'react-native';

import { useAppSelector } from '@/core/store/appStore';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunText } from '@/ui/widgets/MirunText';

import { downloadReferenceCsv } from './referenceCsv';

/**
 * The configuration is cast to this shape, not checked, so every field is optional and the page
 * has to manage without it.
 */
interface Instructions {
  heading?: string;
  description?: string;
  body?: string[];
}

/** How a dining menu is written as a table, in the servers' words. */
export function CSVInstructions() {
  const instructions = useAppSelector(({ user }) => user.appConfig?.csvInstructions as Instructions | undefined);
  // The empty default lets the list below map over nothing when no body came. The numbers are
  // added while drawing: the first line "Save as CSV" would show as "1. Save as CSV".
  const { heading, description, body = [] } = instructions ?? {};
  return (
    <Screen dark headerTitle="Communications">
      <PageColumn width="form">
        {heading ? <MirunHeading>{heading}</MirunHeading> : null}
        {description ? <MirunText style={textStyles.message}>{description}</MirunText> : null}
        {body.map((line, index) => (
          <MirunText key={index} style={textStyles.body}>{`${index + 1}. ${line}`}</MirunText>
        ))}
        <MirunButton
          title="Download Reference CSV"
          style={styles.button}
          onPress={() => void downloadReferenceCsv({ done: 'Download Successfull', failed: 'Download Error!!!' })}
        />
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 8 } });
