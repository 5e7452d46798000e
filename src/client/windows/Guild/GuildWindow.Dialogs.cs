namespace yxMobile;

/// <summary>The dialogs that all pages share. They stand in one frame, so a new one takes the place of the last.</summary>
public sealed partial class GuildWindow
{
    private const int MessageDepth = 220, FlameRoom = 72, CommentHeight = 150;

    private readonly CommonHelpWindowControl m_commonDialogWindow;
    private readonly Node m_waitDialog, m_resultDialog, m_createDialog;
    private readonly DialogFrame m_waitMessage, m_resultMessage01;
    private readonly Label m_createGuildName, m_createGuildComment;
    private readonly ScrollColumn m_commentScrollView;
    private readonly AnswerWait _answer = new();
    private Action<bool>? m_createDialogCallback;

    /// <summary>The classic message window, for questions of the pages.</summary>
    public DialogWindow dialogWindow
    {
        get
        {
            if (field is null)
            {
                field = Popups.Open<DialogWindow>(Node, DialogWindow.Path, MessageDepth);
                field.Paper.ShowNames();
            }

            return field;
        }
    }

    public bool isOpenCommonDialog() => m_commonDialogWindow.IsOpen;

    /// <summary>
    /// The player cannot close it: it stays until another dialog opens, or until <see cref="CloseWaitDialog"/>. Without an answer the window
    /// closes, for nobody knows what became of the request; opened again, it asks anew.
    /// </summary>
    public void OpenWaitDialogMessage(string msg)
    {
        m_waitMessage.Say(FormatTextCodeToUICode.ConvertToUICode(msg));
        Open(m_waitDialog, onClosed: null);
        _answer.Begin(() => OpenResultDialogMessage01(Texts.MES_INDEX_STORAGE_ERR_TIMEOUT, Close));
    }

    /// <param name="onClosed">When the player has read it.</param>
    public void OpenResultDialogMessage01(string msg, Action? onClosed = null)
    {
        m_resultMessage01.Say(FormatTextCodeToUICode.ConvertToUICode(msg));
        Open(m_resultDialog, onClosed);
    }

    /// <summary>Shows what a new guild will be, and asks whether to found it.</summary>
    public void OpenCreateDialog(string guildName, string guildComment, Action<bool> callback)
    {
        m_createDialogCallback = callback;
        (m_createGuildName.Text, m_createGuildComment.Text) = (guildName, guildComment);
        Open(m_createDialog, onClosed: null);
        m_commentScrollView.ToTop();
    }

    /// <summary>Tells of a failure. The window stays open.</summary>
    public void OpenErrorDialog(string message, int errorCode, Action? onClosed = null) =>
        OpenResultDialogMessage01($"{message}\n({(int)openMode}{errorCode:D3})", onClosed);

    /// <inheritdoc cref="OpenErrorDialog(string, int, Action)"/>
    public void OpenErrorDialog(int errorCode, Action? onClosed = null) => OpenErrorDialog(getErrorMessage(errorCode), errorCode, onClosed);

    /// <summary>Tells of a failure after which the window closes.</summary>
    public void OpenFailedDialog(string message, int errorCode) => OpenResultDialogMessage01($"{message}\n({(int)openMode}:{errorCode})", Close);

    /// <inheritdoc cref="OpenFailedDialog(string, int)"/>
    public void OpenFailedDialog(int errorCode) => OpenFailedDialog(getErrorMessage(errorCode), errorCode);

    /// <summary>Closes whatever the frame shows.</summary>
    public void OnCloseResultDialog()
    {
        ShowOnly(null); // first: who hears of the end may open the next one
        m_commonDialogWindow.TapCloseButton();
    }

    /// <summary>The answer has come. What the player is reading stays.</summary>
    public void CloseWaitDialog()
    {
        if (m_waitDialog.Active)
        {
            OnCloseResultDialog();
        }
    }

    /// <summary>The one who asked shows what follows.</summary>
    public void OnClickCreateDecide()
    {
        if (m_createDialogCallback is { } answer)
        {
            answer(obj: true);
        }
        else
        {
            OnCloseResultDialog();
        }
    }

    public void OnClickCreateCancel()
    {
        OnCloseResultDialog();
        m_createDialogCallback?.Invoke(obj: false);
    }

    public string getErrorMessage(int errorCode) => errorCode switch
    {
        1 => "",
        -110 => Texts.GUILD_LEFT, // somebody has removed the player while the window was open
        -115 => Texts.MES_INDEX_GUILD_CREATE_ERROR_GUILD_COMMENT_LENGTH,
        -114 => Texts.MES_INDEX_GUILD_CREATE_ERROR_GUILD_NAME_LENGTH,
        -112 => Texts.MES_INDEX_GUILD_ERROR_GUILD_COMMENT_NGWORD,
        -111 => Texts.MES_INDEX_GUILD_ERROR_GUILD_NAME_NGWORD,
        -105 => Texts.MES_INDEX_GUILD_ERROR_PERMISSION,
        -104 => Texts.MES_INDEX_GUILD_ERROR_MAINTENANCE,
        -103 or -101 => Texts.MES_INDEX_ACHIEVEMENT_REWARD_REQUEST_ERR,
        -4 when openMode == OpenMode.FundItemList => Texts.MES_INDEX_GUILD_ERROR_NOT_ENOUGH_MONEY.Replace("mKX", "mKB"), // the fund holds the other money
        -4 => Texts.MES_INDEX_GUILD_ERROR_NOT_ENOUGH_MONEY,
        -3 => Texts.MES_INDEX_GUILD_ERROR_PAYMENT,
        -2 => Texts.MES_INDEX_GUILD_ERROR_GUILD_NAME_DUPLICATE,
        _ => Texts.MES_INDEX_GUILD_ERROR_ETC,
    };

    /// <summary>Tells of a message that the server only confirms: the outcome follows in another one.</summary>
    internal void TakeResult(int result, Action? onClosed = null)
    {
        if (result == 0)
        {
            OpenErrorDialog(Texts.MES_INDEX_GACHA2_DESC_ERROR_NETWORKERROR, result, onClosed);
        }
        else if (result != 1)
        {
            OpenErrorDialog(result, onClosed);
        }
    }

    private static (CommonHelpWindowControl Frame, Node Content) BuildDialogFrame(Node root)
    {
        Node holder = root.Add("Dialogs").Panel(Sizes.WindowDepth).Fill().Node, content = holder.Add("Content").Panel(Sizes.WindowDepth).Fill().Node;
        content.Active = false;
        return (holder.Add(new CommonHelpWindowControl { m_window = content, m_isSetAnchorSafeArea = false }), content);
    }

    private static (Node Group, DialogFrame Paper) BuildWait(Node content)
    {
        (Node group, DialogFrame paper) = BuildNotice(content, "Wait");
        paper.Middle.Waiting();
        paper.MiddleHeight = FlameRoom;
        return (group, paper);
    }

    private (Node Group, DialogFrame Paper) BuildResult(Node content)
    {
        (Node group, DialogFrame paper) = BuildNotice(content, "Result");
        paper.SetAnswer(0, Texts.MES_INDEX_COMMON_CLOSE_STR);
        paper.Answers[0].OnClick.Set(OnCloseResultDialog);
        return (group, paper);
    }

    private static (Node Group, DialogFrame Paper) BuildNotice(Node content, string name)
    {
        Node group = content.Add(name).Panel(Sizes.WindowDepth).Fill().Node;
        DialogFrame paper = group.Question("glyph_flag", ButtonKind.Plain, ButtonKind.Plain);
        paper.ShowNames();
        return (group, paper);
    }

    private (Node Group, Label Name, Label Comment, ScrollColumn Scroll) BuildQuestion(Node content)
    {
        Node group = content.Add("Found").Panel(Sizes.WindowDepth).Fill().Node;
        WindowFrame paper = group.Dialog("glyph_flag", ButtonKind.Reward);
        paper.Body.Paragraph("Question", Texts.GUILD_FOUND_QUESTION, TextStyle.Button).Aligned(Pivot.Centre);
        Label name = paper.Body.Text("GuildName", style: TextStyle.Title, tone: Tone.Title).Aligned(Pivot.Centre);
        ScrollColumn scroll = paper.Body.Column("Room").High(CommentHeight).ScrollColumn("Comment");
        Label comment = scroll.Content.Paragraph("Text");
        name.UseCodes = comment.UseCodes = false;
        paper.Footer.Button("Cancel", Texts.DIALOG_NO).Cancels().OnClick.Add(OnClickCreateCancel);
        paper.Footer.Button("Decide", Texts.GUILD_FOUND_YES, ButtonKind.Yes).OnClick.Add(OnClickCreateDecide);
        return (group, name, comment, scroll);
    }

    private void Open(Node group, Action? onClosed)
    {
        ShowOnly(group);
        m_commonDialogWindow.Open(null, null, null, CommonHelpWindowControl.Transition.None, isMask: false, onClosed);
    }

    private void ShowOnly(Node? group)
    {
        _answer.End();
        foreach (Node other in (ReadOnlySpan<Node>)[m_waitDialog, m_resultDialog, m_createDialog])
        {
            other.Active = other == group;
        }
    }
}
