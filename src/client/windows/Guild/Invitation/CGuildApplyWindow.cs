/*
 * Holds the state and the dialogs that both sides of an invitation share. openLayer only sets the
 * starting mode; proceed, called for each frame, then starts the matching side, and afterwards
 * button presses and server messages move the mode on. Ending is done in two steps: Leave or
 * systemMessage sets Mode.Exit, and the next proceed closes the layer. closeDialog clears dialogs
 * and timeout together, so it has to run before a new dialog or wait begins.
 */
namespace yxMobile;

/// <summary>An invitation to a guild, on both sides: the one who asks, and the one who is asked. Each answer of the server ends in a notice.</summary>
public sealed partial class CGuildApplyWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_GUILD_APPLY_WINDOW, "GuildApplyWindow")
{
    /// <summary>What <see cref="openLayer"/> begins with.</summary>
    public const int OPEN_PARAM_NONE = 0, OPEN_PARAM_APPLY = 1, OPEN_PARAM_APPLY_RECV = 2;

    /// <summary>
    /// Places of the two buttons in the question dialog, not answers for the server.
    /// </summary>
    private const int Yes = 0, No = 1;

    /// <summary>While the player can do nothing but wait.</summary>
    private readonly AnswerWait _answer = new();
    private bool m_isOpenLayer;
    private Mode m_mode;
    private CommandCharacter m_commandCharacter = new();
    private ResizableYesOrNoDialog? m_resizableYesOrNoDialog;
    private ResizableConfirmDialog? m_resizableConfirmDialog;
    private WaitDialog? m_waitDialog;

    /// <summary>
    /// The two Start modes last until the next proceed, which turns them into their Play modes or
    /// ends the matter. In Play and Wait, proceed does nothing, and the layer stays open for the
    /// player or the server. Exit closes it.
    /// </summary>
    public enum Mode
    {
        None, ApplyStart, ApplyPlay, ApplyRecvStart, ApplyRecvPlay, Wait, Exit
    }

    public override bool isOpenLayer() => m_isOpenLayer;

    public override bool openLayer(int param)
    {
        // Refuses a second opening, which would overwrite the mode of a running invitation, and
        // any parameter but the two sides.
        if (m_isOpenLayer || param is not (OPEN_PARAM_APPLY or OPEN_PARAM_APPLY_RECV))
        {
            return false;
        }

        m_mode = param == OPEN_PARAM_APPLY ? Mode.ApplyStart : Mode.ApplyRecvStart;
        m_isOpenLayer = true;
        return true;
    }

    /// <summary>
    /// Closes at once and sends nothing to the server. m_mode keeps its last value, so code that
    /// tests the mode from outside proceed has to test m_isOpenLayer as well.
    /// </summary>
    public override void closeLayer()
    {
        closeDialog();
        m_isOpenLayer = false;
    }

    public override bool keyEventProceed(MultiKeyInput mkeyInput) => true;

    public override bool proceed(float oneFrameSpeed)
    {
        switch (m_mode)
        {
            case Mode.ApplyStart:
                startApply();
                break;
            case Mode.ApplyRecvStart:
                startApplyRecv();
                break;
            case Mode.Exit:
                closeLayer();
                break;
        }

        // False already in the call in which Exit closed the layer.
        return m_isOpenLayer;
    }

    /// <summary>Writes a line into the chat log.</summary>
    /// <param name="isExit">The invitation is over.</param>
    public void systemMessage(string msg, bool isExit)
    {
        Game.addSystemMessage(msg);
        // With the layer closed the line is only written to the log, and the mode is left alone.
        if (isExit && m_isOpenLayer)
        {
            m_mode = Mode.Exit;
        }
    }

    /// <summary>A notice after which the invitation is over.</summary>
    public void openErrorDialog(string msg)
    {
        // First, because ShowNotice overwrites the field of the notice without closing the one
        // that is open.
        closeDialog();
        m_mode = Mode.Wait;
        ShowNotice(msg, Texts.MES_INDEX_SP_00404, Leave);
    }

    /// <summary>
    /// May be called at any time and repeatedly: what is not open is null and is passed over.
    /// </summary>
    public void closeDialog()
    {
        // Ends the timeout too, or it could replace a later dialog with its own notice.
        _answer.End();
        m_resizableYesOrNoDialog?.Close();
        m_resizableConfirmDialog?.Close();
        m_waitDialog?.Close();
        (m_resizableYesOrNoDialog, m_resizableConfirmDialog, m_waitDialog) = (null, null, null);
    }

    /// <summary>
    /// If no answer comes in time, the invitation ends with a timeout notice like any other
    /// failure.
    /// </summary>
    private void WaitForAnswer() => _answer.Begin(() => openErrorDialog(Texts.MES_INDEX_STORAGE_ERR_TIMEOUT));

    /// <summary>
    /// Only marks the end, so the layer is closed by proceed and not from within a button's action.
    /// </summary>
    private void Leave()
    {
        closeDialog();
        m_mode = Mode.Exit;
    }

    /// <summary>Keys begin at "no".</summary>
    private void Ask(string question, string yes, string no, Action onYes, Action onNo)
    {
        closeDialog();
        m_resizableYesOrNoDialog = ResizableYesOrNoDialog.CreateWindow();
        m_resizableYesOrNoDialog.freeSize = true;
        m_resizableYesOrNoDialog.Window!.ShowNames();
        m_resizableYesOrNoDialog.SetMessageText(question);
        m_resizableYesOrNoDialog.SetButtonText(Yes, yes);
        m_resizableYesOrNoDialog.SetButtonText(No, no);
        m_resizableYesOrNoDialog.SetButtonAction(Yes, onYes);
        m_resizableYesOrNoDialog.SetButtonAction(No, onNo);
        // A key pressed by chance when the question pops up thus lands on the refusing button.
        m_resizableYesOrNoDialog.SetFocus(No);
    }

    /// <summary>
    /// Does not close what is open; callers run closeDialog before it.
    /// </summary>
    private void ShowNotice(string message, string button, Action pressed)
    {
        m_resizableConfirmDialog = ResizableConfirmDialog.CreateWindow();
        m_resizableConfirmDialog.freeSize = true;
        m_resizableConfirmDialog.Window!.ShowNames();
        m_resizableConfirmDialog.SetMessageText(message);
        m_resizableConfirmDialog.SetButtonText(0, button);
        m_resizableConfirmDialog.SetButtonAction(0, pressed);
    }

    /// <summary>The other player. Kept, because they may walk out of sight.</summary>
    private sealed record CommandCharacter(int m_characterId = 0, string m_characterName = "", string m_platformViewId = "", string m_platformAccountId = "",
        string m_guildName = "")
    {
        /// <summary>
        /// Copies the values at this moment, so the texts and requests still work after the object
        /// is gone. The empty default, with id 0, stands for nobody.
        /// </summary>
        public static CommandCharacter Of(DrawObjectManagerObject player) =>
            new(player.m_characterId, player.m_name, player.m_platformViewId, player.m_platformAccountId, player.m_guildName);
    }
}
