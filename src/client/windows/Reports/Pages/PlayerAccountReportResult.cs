/*
 * Shows how a report ended, with a single button that leads on. Three templates are registered,
 * which differ in sign, button kind and heading. The dialog picks one through GetPrefabPath and
 * then calls the Init that takes the details.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>How a report ended.</summary>
public sealed class PlayerAccountReportResult : PlayerAccountReportDialogBase
{
    private const int Width = 560;

    private readonly Label m_errorLabel;

    private PlayerAccountReportResult(Node root, string sign, ButtonKind kind, string heading)
        : base(root.Dialog(sign, kind, Width), heading, Texts.MES_INDEX_SP_00404) =>
        m_errorLabel = Paper.Body.Paragraph("Details", tone: Tone.Second).Aligned(Pivot.Centre);

    public enum MessageType
    {
        Undefined, Success, Failed_Unknown, Failed_NetworkError,

        /// <summary>The text that the player wrote cannot be sent.</summary>
        Failed_Submit
    }

    /// <summary>
    /// Undefined, Failed_Unknown and Failed_NetworkError share the error page, so only the details
    /// can tell them apart.
    /// </summary>
    public static string GetPrefabPath(MessageType msgType) => msgType switch
    {
        MessageType.Success => "Dialog/PlayerAccountReport/Result_Success",
        MessageType.Failed_Submit => "Dialog/PlayerAccountReport/Result_SubmitFailed",
        _ => "Dialog/PlayerAccountReport/Result_Error",
    };

    /// <param name="details">Empty after a success.</param>
    public void Init(int characterId, string displayName, string details)
    {
        Init(characterId, displayName);
        m_errorLabel.Text = details.Replace("@n", "\n");
        m_errorLabel.SetShown(details.Length > 0);
    }

    [ModuleInitializer]
    internal static void Register()
    {
        Add(MessageType.Success, "glyph_check", ButtonKind.Yes, static () => Texts.REPORT_DONE);
        // Stands for Failed_NetworkError too, since both give the same path.
        Add(MessageType.Failed_Unknown, "glyph_alert", ButtonKind.Danger, static () => Texts.REPORT_FAILED);
        Add(MessageType.Failed_Submit, "glyph_pencil", ButtonKind.Danger, static () => Texts.REPORT_MESSAGE);

        // The heading comes as a function, so its text is looked up when a page is built and not
        // when the module loads.
        static void Add(MessageType type, string sign, ButtonKind kind, Func<string> heading) => Template.Add(GetPrefabPath(type),
            root => root.Add(new PlayerAccountReportResult(root, sign, kind, heading())));
    }
}
