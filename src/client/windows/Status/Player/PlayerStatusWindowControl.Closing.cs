/*
 * Sends both ways out of the window, close and back, through one check for an edited comment.
 * Leave keeps the chosen action in _leave; without an edit it runs at once, otherwise it waits
 * until the player declines to save, or until recvUpdatePlayerCommentResult gets a good result.
 */
namespace yxMobile;

/// <summary>Leaving the window. An edited comment is saved or dropped first.</summary>
public sealed partial class PlayerStatusWindowControl
{
    /// <summary>Closes the window in the way that the player has chosen.</summary>
    private Action _leave = static () => { };

    public void OnClickClose() => Leave(() => Node.Child("Window")!.Get<WindowMotion>()!.Close(_layer.closeLayer));

    public void OnClickBack() => Leave(_layer.Leave);

    public void recvUpdatePlayerCommentResult(BinaryAdapter body)
    {
        // The body begins with the result: 0 lets the window leave, while another value is shown
        // with the message, and the window and the edit stay.
        int result = body.readInt32();
        if (result != 0)
        {
            Dialog.resetLoadingWait($"{Texts.MES_INDEX_PT_RECRUIT_REGISTER_NG_BADMOJI_COMMENT}({result})");
            return;
        }
        Dialog.close();
        LeaveWithStoredComment();
    }

    private void Leave(Action leave)
    {
        _leave = leave;
        if (_layer.checkUpdateComment())
        {
            Dialog.open(OnSaveAnswer, Texts.STATUS_SAVE_QUESTION, Texts.MES_INDEX_DRAWLIB_03003, Texts.MES_INDEX_DRAWLIB_03002,
                defaultLeftButton: true, isLoading: false);
        }
        else
        {
            leave();
        }
    }

    private void OnSaveAnswer(DialogWindow.Status status)
    {
        if (status != DialogWindow.Status.ClickButtonLeft)
        {
            LeaveWithStoredComment();
            return;
        }
        Requests.sendUpdatePlayerCommentRequest(_layer.m_inputPlayerComment);
        Dialog.open(OnSavingEnded, Texts.STATUS_SAVING, Texts.MES_INDEX_COMMON_CLOSE_STR, isLoading: true);
    }

    /// <summary>
    /// Only a timeout is told here. Leaving waits for recvUpdatePlayerCommentResult, so the window
    /// stays open.
    /// </summary>
    private void OnSavingEnded(DialogWindow.Status status)
    {
        if (status == DialogWindow.Status.Timeout)
        {
            Tell(Texts.ROADMAP_NO_ANSWER);
        }
    }

    /// <summary>
    /// Puts the stored comment back in the editor and checks again: once both texts agree, no
    /// question comes and the kept action runs.
    /// </summary>
    private void LeaveWithStoredComment()
    {
        _layer.setPlayerComment(Game.m_myStatus.GetPlayerComment());
        Leave(_leave);
    }
}
