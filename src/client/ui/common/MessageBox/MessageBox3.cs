using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A notice with one button.</summary>
public sealed class MessageBox3 : Behaviour
{
    public const string Path = "prefabs/orvLUMO/MessageBox3";

    public required Label m_label;

    /// <summary>The button was pressed.</summary>
    public Action? m_callback;

    public void Init() => m_callback = null;

    public void Show(string textMessage) => m_label.Text = textMessage;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, Build);

    private static void Build(Node root)
    {
        Node window = root.Dialog("glyph_information", ButtonKind.Plain, 460, 250);
        MessageBox3 box = root.Add(new MessageBox3 { m_label = window.Paragraph("Message", "", TextStyle.Button, Tones.OnPaper.Main, 0, 72, 400) });
        root.Add<FinderMessageBox>();
        window.Answer("BtnOK", Util.getGameMessageFromLabel("MES_INDEX_COMMON_CONFIRM_STR", "OK"), ButtonKind.Yes, 0, 1, () => box.m_callback?.Invoke());
    }
}
