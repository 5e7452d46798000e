namespace yxMobile;

/// <summary>Leaving the window. An edited comment is saved or dropped first.</summary>
public sealed partial class PlayerStatusWindowControl
{
    public void OnClickClose() => Leave(byBack: false);

    public void OnClickBack() => Leave(byBack: true);

    public void recvUpdatePlayerCommentResult(BinaryAdapter body)
    {
        int result = body.readInt32();
        if (result != 0)
        {
            Dialog.resetLoadingWait($"{Texts.MES_INDEX_PT_RECRUIT_REGISTER_NG_BADMOJI_COMMENT}({result})");
            return;
        }
        Dialog.close();
        LeaveWithStoredComment();
    }

    private void Leave(bool byBack)
    {
        _layer.m_returnBtnClicked = byBack;
        if (_layer.checkUpdateComment())
        {
            Dialog.open(OnSaveAnswer, Texts.STATUS_SAVE_QUESTION, Texts.MES_INDEX_DRAWLIB_03003, Texts.MES_INDEX_DRAWLIB_03002,
                defaultLeftButton: true, isLoading: false);
        }
        else if (byBack)
        {
            _layer.closeLayer();
        }
        else
        {
            Node.Child("Window")!.Get<WindowMotion>()!.Close(_layer.closeLayer);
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

    private void OnSavingEnded(DialogWindow.Status status)
    {
        if (status == DialogWindow.Status.Timeout)
        {
            Tell(Texts.ROADMAP_NO_ANSWER);
        }
    }

    private void LeaveWithStoredComment()
    {
        _layer.setPlayerComment(Game.m_myStatus.GetPlayerComment());
        Leave(_layer.m_returnBtnClicked);
    }
}
