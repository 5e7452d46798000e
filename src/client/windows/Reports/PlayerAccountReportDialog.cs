/*
 * Leads the player through a report as a chain of pages, of which one is open at a time. Each step
 * makes its page with Show, fills it from the fields, and gives Turn the ways back and on; the way
 * on stores what the page holds before the next step opens. The order is evidence, if a log was
 * given, then reason, message, confirmation and sending. An opener calls Create, sets
 * m_closeAction and calls one of the Open methods.
 */
using System.Runtime.CompilerServices;
using static yxMobile.PlayerAccountReportReasonSelection;

namespace yxMobile;

/// <summary>
/// Reports another player, page by page: lines of chat as evidence, a reason, a message, a last look, and how it ended. The observer waits for the
/// server's answer and passes it on.
/// </summary>
public sealed partial class PlayerAccountReportDialog : BaseFrameBehaviour
{
    public const string Path = "Dialog/PlayerAccountReportDialog";

    /// <summary>
    /// With a limit of 1 a new reason replaces the old one. With 10, an eleventh line stays
    /// unmarked until another is taken off.
    /// </summary>
    private const int REPORT_REASON_SELECTABLE_COUNT_MAX = 1, CHAT_LOG_SELECTABLE_COUNT_MAX = 10;

    private readonly Node m_loadingWidget;
    /// <summary>
    /// The page now open, kept so that Show can destroy it before it opens the next.
    /// </summary>
    private PlayerAccountReportDialogBase? _page;
    /// <summary>
    /// Set only when a log was given; decides where the way back from the reasons leads.
    /// </summary>
    private bool _hasEvidence;
    private int m_characterID;
    private string m_characterName = "", m_characterNameId = "", m_reportMessage = "";
    private IReportViolatorRecvMessageObserver? m_observer;

    // What the player has taken forward; it stays while they turn the pages.
    private Result[] m_selectedReason = [], m_selectedChatLog = [];

    private PlayerAccountReportDialog(Node root)
    {
        root.Panel();
        m_loadingWidget = root.Add("Loading");
        m_loadingWidget.Waiting(dims: true).Say(Texts.MES_INDEX_SP_00101);
        m_loadingWidget.Active = false;
    }

    /// <summary>The opener's: runs when the dialog ends, and destroys it.</summary>
    public Action? m_closeAction { get; set; }

    /// <param name="parent">The window over which it opens.</param>
    public static PlayerAccountReportDialog Create(Node parent) => Popups.Open<PlayerAccountReportDialog>(parent, Path, Sizes.WindowDepth);

    public void Open(IReportViolatorRecvMessageObserver? observer, PlayerDataSet dataSet) =>
        Open(observer, dataSet.GetCharacterID(), dataSet.GetName(), dataSet.GetNameId());

    /// <summary>
    /// Starts at the reasons: there is no evidence step, and m_selectedChatLog stays empty.
    /// </summary>
    public void Open(IReportViolatorRecvMessageObserver? observer, int characterId, string charaName, string charaNameId)
    {
        SetTarget(observer, characterId, charaName, charaNameId);
        OpenReasonSelection();
    }

    /// <inheritdoc cref="Open(IReportViolatorRecvMessageObserver?, int, string, string, List{LogData})"/>
    [Spare]
    public void Open(IReportViolatorRecvMessageObserver? observer, PlayerDataSet dataSet, List<LogData> logList) =>
        Open(observer, dataSet.GetCharacterID(), dataSet.GetName(), dataSet.GetNameId(), logList);

    /// <param name="logList">The chat as it stands; the player picks from what the other one has said.</param>
    public void Open(IReportViolatorRecvMessageObserver? observer, int characterID, string charaName, string charaNameId, List<LogData> logList)
    {
        SetTarget(observer, characterID, charaName, charaNameId);
        // Has to be set before the reason page opens, since that page's way back is chosen at that
        // moment.
        _hasEvidence = true;
        // Keeps the lines of the reported character in a list of its own, so lines added to the
        // caller's list later do not get in.
        m_logList = logList.FindAll(line => line.m_talksCharacterId == characterID);
        // The index of the line becomes the id of the choice, by which SendReportRequest finds the
        // line again.
        m_selectedChatLog = [.. m_logList.Select(static line => new Result(line.m_text, line.m_index))];
        OpenChatLogSelection();
    }

    /// <returns>False closes the window behind it: never.</returns>
    public bool KeyEventProceed(MultiKeyInput keys) => true;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PlayerAccountReportDialog(root)));

    private void SetTarget(IReportViolatorRecvMessageObserver? observer, int characterId, string name, string nameId)
    {
        (m_observer, m_characterID, m_characterName, m_characterNameId) = (observer, characterId, name, nameId);
        // Makes a fresh set of choices for each target, all switched off.
        m_selectedReason = [.. s_reasons.Select(static reason => new Result(reason.Text(), (int)reason.Id))];
    }

    /// <summary>
    /// The way on stays disabled until at least one line is marked.
    /// </summary>
    private void OpenChatLogSelection()
    {
        PlayerAccountReportReasonSelection page = Show<PlayerAccountReportReasonSelection>(PlayerAccountReportReasonSelection.ChatLogPath);
        page.Show(m_selectedChatLog, CHAT_LOG_SELECTABLE_COUNT_MAX);
        Turn(page, back: End, next: () =>
        {
            // The page works on copies of the choices, so its marks count only once they are taken
            // over here. Going back instead drops them.
            m_selectedChatLog = [.. page.Results];
            OpenReasonSelection();
        });
    }

    private void OpenReasonSelection()
    {
        PlayerAccountReportReasonSelection page = Show<PlayerAccountReportReasonSelection>(PlayerAccountReportReasonSelection.ReasonPath);
        page.Show(m_selectedReason, REPORT_REASON_SELECTABLE_COUNT_MAX);
        Turn(page, back: _hasEvidence ? OpenChatLogSelection : End, next: () =>
        {
            m_selectedReason = [.. page.Results];
            OpenInputMessage();
        });
    }

    private void OpenInputMessage()
    {
        PlayerAccountReportInputMessage page = Show<PlayerAccountReportInputMessage>(PlayerAccountReportInputMessage.Path);
        // Brings back the text taken forward earlier, when the player returns from the
        // confirmation or from the error page.
        page.Result = m_reportMessage;
        Turn(page, back: OpenReasonSelection, next: () =>
        {
            // Stored before the check, so that a text that is turned down is in the field again
            // when the error page leads back here. The way back to the reasons does not store it.
            m_reportMessage = page.Result;
            if (page.IsSubmitable)
            {
                OpenConfirm();
            }
            else
            {
                OpenResult(PlayerAccountReportResult.MessageType.Failed_Submit, Texts.MES_INDEX_PLAYER_ACCOUNT_REPORT_INPUT_MSG_ERROR, OpenInputMessage);
            }
        });
    }

    private void OpenConfirm()
    {
        PlayerAccountReportConfirm page = Show<PlayerAccountReportConfirm>(PlayerAccountReportConfirm.Path);
        page.SetResult(m_selectedReason, m_selectedChatLog, m_reportMessage);
        Turn(page, back: OpenInputMessage, next: SendReportRequest);
    }

    /// <summary>
    /// Replaces the open page by a new one from the template at the path. Steps keep nothing in the
    /// old page, so whatever has to last must be in the fields by now.
    /// </summary>
    private T Show<T>(string path) where T : PlayerAccountReportDialogBase
    {
        ZQUITools.DestroyGameObject(_page);
        T page = Popups.Open<T>(Node, path, Sizes.WindowDepth);
        // Done here for every page: it puts the name in the heading, and gives the message page
        // the character id that its check needs.
        page.Init(m_characterID, m_characterName);
        _page = page;
        return page;
    }

    /// <summary>The next page comes when this one has gone.</summary>
    private static void Turn(PlayerAccountReportDialogBase page, Action back, Action? next = null)
    {
        page.SetButtonAction(0, () => Leave(back));
        // The result page has no button 1, so it comes without a way on.
        if (next is not null)
        {
            page.SetButtonAction(1, () => Leave(next));
        }

        void Leave(Action then)
        {
            // Has to be set before Close, as the action runs once the page has finished.
            page.m_finishAction = then;
            page.Close();
        }
    }

    /// <summary>
    /// Does nothing when m_closeAction is not set, so the opener has to set it for the dialog to go
    /// away.
    /// </summary>
    private void End() => m_closeAction?.Invoke();
}
