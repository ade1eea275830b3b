import { canAutoConnectSelector } from '@/core/access/callRights';
import { useAppSelector } from '@/core/store/appStore';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

import { limitTexts, type Piece, type SessionLimit } from './sessionLimit.logic';

type Props = Omit<SessionLimit, 'canAutoConnect'> & {
  isVisible: boolean;
  /** Takes the TV over. */
  acceptHandler: () => void;
  handleClose: () => void;
};

/** Says that another session holds the TV, or has ended the user's own, and who is behind it. */
export function SessionLimitDialog({ isVisible, acceptHandler, handleClose, ...limit }: Props) {
  const canAutoConnect = useAppSelector(canAutoConnectSelector);
  const { heading, statement, note, question, takeOver } = limitTexts({ ...limit, canAutoConnect });
  return (
    <NoticeDialog
      isVisible={isVisible}
      heading={heading}
      onClose={handleClose}
      buttons={
        takeOver
          ? [
              { title: takeOver, kind: 'danger', onPress: acceptHandler },
              { title: 'Cancel', color: 'light_ochre_6', txtColor: 'gray_1', onPress: handleClose },
            ]
          : [{ title: 'OK', onPress: handleClose }]
      }
    >
      {statement ? <Sentence pieces={statement} /> : null}
      {note ? <Sentence pieces={note} /> : null}
      {question ? <MirunText style={[textStyles.card, { color: colors.gray_1 }]}>{question}</MirunText> : null}
    </NoticeDialog>
  );
}

/** The pieces with blanks between them; a name that nobody knows is left out. */
const Sentence = ({ pieces }: { pieces: Piece[] }) => (
  <MirunText style={textStyles.message}>
    {pieces
      .filter((piece) => (typeof piece === 'string' ? piece : piece.bold))
      .map((piece, index) => [
        index ? ' ' : '',
        typeof piece === 'string' ? (
          piece
        ) : (
          <MirunText key={index} type="semibold">
            {piece.bold}
          </MirunText>
        ),
      ])}
  </MirunText>
);
