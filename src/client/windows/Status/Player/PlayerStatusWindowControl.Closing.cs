namespace yxMobile;

/// <summary>Leaving the window. An edited comment is saved or dropped first.</summary>
public sealed partial class PlayerStatusWindowControl
{
    private const int SaveQuestion = 2750, Saving = 961, NoAnswer = 3205;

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
            Dialog.open(OnSaveAnswer, Util.getGameMessage(SaveQuestion), Texts.MES_INDEX_DRAWLIB_03003, Texts.MES_INDEX_DRAWLIB_03002,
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
        Services.Get<SendMessage>(INSTANCEID.SENDMESSAGE).sendUpdatePlayerCommentRequest(_layer.m_inputPlayerComment);
        Dialog.open(OnSavingEnded, Util.getGameMessage(Saving), Texts.MES_INDEX_COMMON_CLOSE_STR, isLoading: true);
    }

    private void OnSavingEnded(DialogWindow.Status status)
    {
        if (status == DialogWindow.Status.Timeout)
        {
            Tell(Util.getGameMessage(NoAnswer));
        }
    }

    private void LeaveWithStoredComment()
    {
        _layer.setPlayerComment(Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET).m_myStatus.GetPlayerComment());
        Leave(_layer.m_returnBtnClicked);
    }
}
