import { navigateTo } from '@/core/routes/navigateTo';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

export const NoCodeYet = () => (
  <MirunText style={textStyles.body}>
    {'Don’t have a code? '}
    <MirunText role="link" style={textStyles.link} onPress={() => navigateTo('SETUP_PAGED_INSTRUCTION')}>
      See Instructions
    </MirunText>
  </MirunText>
);
