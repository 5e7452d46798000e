/*
 * Asks a question with two buttons and carries the answer to the next step. OpenQuestion sets the
 * mode of the step that asks, and the window's callback merely stores the status. Step calls
 * FollowQuestion in the question modes; it closes the window and chooses by m_mode what follows.
 * One question is open at a time.
 */
namespace mainMode;

/// <summary>Questions before a start: about a new name, and about the challenge map. The step that asked reads the answer.</summary>
public sealed partial class ModeCharaSel2
{
    private const int QuestionDepth = 100;

    private DialogWindow? m_question;
    private DialogWindow.Status m_stateDialogWindowResult = DialogWindow.Status.None;

    private void OpenQuestion(CHRSEL_MODE step, string message, string yes, string no)
    {
        // This also clears an answer left over, which would otherwise count for the new question.
        CloseQuestion();
        ChangeMode(step);
        m_question = ZQUITools.OpenPrefab(null, Template.Find(DialogWindow.Path), addDepth: QuestionDepth)!.Get<DialogWindow>()!;
        m_question.open(status => m_stateDialogWindowResult = status, message, yes, no, defaultLeftButton: true, isLoading: false);
    }

    private void FollowQuestion()
    {
        if (m_stateDialogWindowResult == DialogWindow.Status.None)
        {
            return;
        }
        // Read before CloseQuestion, which sets the status back to None.
        bool agreed = m_stateDialogWindowResult == DialogWindow.Status.ClickButtonLeft;
        CloseQuestion();
        switch (m_mode)
        {
            // Accepting the warning and refusing the typed name both lead to the input.
            case CHRSEL_MODE.NAME_WARNING when agreed:
            case CHRSEL_MODE.NAME_CONFIRM when !agreed:
                OpenNameInput();
                break;
            case CHRSEL_MODE.NAME_CONFIRM:
                SendName();
                break;
            // Either answer starts the game; it decides just whether the challenge map is used.
            case CHRSEL_MODE.CHALLENGE_CONFIRM when Selected is { } character:
                Game.setChallengeMapMode(agreed);
                StartGame(character.m_characterId);
                break;
            default:
                ChangeMode(CHRSEL_MODE.SELECT);
                break;
        }
    }

    private void CloseQuestion()
    {
        Scene.Destroy(m_question.Live() ? m_question.Node : null);
        (m_question, m_stateDialogWindowResult) = (null, DialogWindow.Status.None);
    }
}
