/*
 * Lays the chosen reason, the chosen lines and the message out in one scrolling column, as the
 * last look before sending. The constructor builds the labels once, and SetResult fills them,
 * keeping only the choices that are switched on. The page sends nothing itself: the dialog that
 * opens it gives its two buttons their actions.
 */
using System.Runtime.CompilerServices;
using static yxMobile.PlayerAccountReportReasonSelection;

namespace yxMobile;

/// <summary>Shows the whole report before it is sent.</summary>
public sealed class PlayerAccountReportConfirm : PlayerAccountReportDialogBase
{
    public const string Path = "Dialog/PlayerAccountReport/Confirm";

    private const int Width = 640, Height = 300;

    private readonly ScrollColumn _all;
    private readonly Label m_reasonLabel, _evidence, m_inputMsgLabel;

    private PlayerAccountReportConfirm(Node root)
        : base(root.Dialog("glyph_alert", ButtonKind.Danger, Width), Texts.REPORT_CONFIRM, Texts.REPORT_BACK, Texts.REPORT_SEND, ButtonKind.Danger)
    {
        _all = Paper.Body.Column("Room").High(Height).ScrollColumn("Report");
        m_reasonLabel = _all.Content.Paragraph("Reason", tone: Tone.Bad);
        _evidence = _all.Content.Paragraph("Lines", tone: Tone.Second);
        m_inputMsgLabel = _all.Content.Paragraph("Message");
        // These two hold words typed by players, so text codes are turned off for them; the reason
        // comes from the game's own texts.
        _evidence.UseCodes = m_inputMsgLabel.UseCodes = false;
    }

    /// <param name="selectedChatLogs">None for a report without evidence.</param>
    public void SetResult(IEnumerable<Result> selectedReasons, IEnumerable<Result> selectedChatLogs, string message)
    {
        m_reasonLabel.Text = string.Join('\n', selectedReasons.Where(static one => one.m_isOn).Select(static one => $"【{one.m_text}】"));
        _evidence.Text = string.Join('\n', selectedChatLogs.Where(static one => one.m_isOn).Select(static one => $"・{one.m_text}"));
        // With no line switched on the joined text is empty, and the label is hidden.
        _evidence.SetShown(_evidence.Text.Length > 0);
        m_inputMsgLabel.Text = message;
        _all.ToTop();
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PlayerAccountReportConfirm(root)));
}
