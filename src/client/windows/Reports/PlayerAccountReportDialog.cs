namespace yxMobile;

/// <summary>The dialogs of a report about another player: reason, chat lines as evidence, message.</summary>
public sealed partial class PlayerAccountReportDialog : BaseFrameBehaviour
{
    /// <summary>The opener's: runs when the dialog ends.</summary>
    public Action? m_closeAction { get; set; }

    public static PlayerAccountReportDialog? Create(Node parent) => NotBuilt.Yet<PlayerAccountReportDialog?>();

    public void Open(IReportViolatorRecvMessageObserver? observer, PlayerDataSet player) => NotBuilt.Yet();

    public void Open(IReportViolatorRecvMessageObserver? observer, int characterId, string charaName, string charaNameId,
        List<LogData> logList) => NotBuilt.Yet();

    public bool KeyEventProceed(MultiKeyInput keys) => NotBuilt.Yet<bool>();

    /// <param name="elapsedTime">Whole seconds.</param>
    public void OnTimeOut(int elapsedTime) => NotBuilt.Yet();

    /// <param name="result">1 for success.</param>
    public void OpenResult(int result) => NotBuilt.Yet();
}
