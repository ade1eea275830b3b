import { useNeededTexts } from '@/core/session/serverTexts';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { textStyles } from '@/ui/theme/textStyles';

interface CommunityInstructionTexts {
  description: string;
  boldText?: string[];
}

export const useCommunityTexts = () => useNeededTexts<CommunityInstructionTexts>('community_instructions');

/** How a community connects its families. */
export const CommunityTexts = ({ texts }: { texts: CommunityInstructionTexts | undefined }) => (
  <MirunTextV2 style={textStyles.body} toBold={texts?.boldText}>
    {texts?.description ?? ''}
  </MirunTextV2>
);
