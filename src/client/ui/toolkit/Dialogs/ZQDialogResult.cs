using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>What the player answered to a dialog.</summary>
public sealed partial class ZQDialogResult : Behaviour
{
    public const int RESULT_YES = 1;
    public const string Path = "Dialog/DialogResult";

    public required Label m_messageLabel;
    public required Button[] m_buttons;

    public bool m_isOpen = true;
    public int m_result;

    /// <summary>After an answer.</summary>
    public Action? onFinishedCallback;

    public void SetMessage(string text) => m_messageLabel.Text = text;

    public void SetButtonLabel(int index, string text, bool defaultSelect)
    {
        m_buttons[index].Node.GetBelow<Label>(true)!.Text = text;
        if (defaultSelect)
        {
            EventCamera.NavTarget = m_buttons[index].Node;
        }
    }

    public void CloseDialog()
    {
        m_isOpen = false;
        onFinishedCallback?.Invoke();
        Scene.Destroy(Node);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        Node window = root.Dialog("glyph_information", ButtonKind.Plain, 520, 290);
        ZQDialogResult? view = null;
        Label message = window.Paragraph("Message", "", TextStyle.Button, Tones.OnPaper.Main, 0, 96, 460);
        Button close = window.Answer("Btn0", Util.getGameMessageFromLabel("MES_INDEX_COMMON_CLOSE_STR"), ButtonKind.Yes, 0, 1, () => view!.CloseDialog());
        view = root.Add(new ZQDialogResult { m_messageLabel = message, m_buttons = [close] });
    });
}
