/*
 * Asks for a last confirmation and hands the answer to the callback given to open. The button that
 * disbands follows the tick box, while No is always there and gets the first focus. Either button
 * destroys the dialog, so each question needs a new one.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks the master whether the guild shall end. A box must be ticked first.</summary>
public sealed class GuildDisbandDialog : WindowView
{
    public const string Path = "Guild2/GuildDisbandDialog";

    private readonly Label m_infoLabel;
    private readonly Toggle m_toggle;
    private readonly Button m_button;
    private Action<bool>? m_clickCallback;

    private GuildDisbandDialog(Node root) : base(root.Dialog("glyph_alert", ButtonKind.Danger))
    {
        m_infoLabel = Window.Body.Paragraph("Info", style: TextStyle.Button).Aligned(Pivot.Centre);
        m_infoLabel.UseCodes = false;
        Flow agreement = Window.Body.Row("Agreement").Holding(Pivot.Centre);
        m_toggle = agreement.Switch("Agree");
        agreement.Text("Label", Texts.GUILD_DISBAND_SURE);
        Button no = Window.Footer.Button("No", Texts.DIALOG_NO).Cancels();
        no.OnClick.Add(() => Answer(isDecided: false));
        m_button = Window.Footer.Button("Decide", Texts.GUILD_DISBAND, ButtonKind.Danger);
        m_button.OnClick.Add(() => Answer(isDecided: true));
        m_toggle.OnChange.Add(() => m_button.IsEnabled = m_toggle.Value);
        Window.Focus.First = no.Node;
    }

    public void open(string guildName, Action<bool> callback)
    {
        // The button is locked explicitly, so it does not depend on the box reporting a change
        // when it is already unticked.
        m_toggle.Value = m_button.IsEnabled = false;
        m_infoLabel.Text = FormatTextCodeToUICode.ConvertToUICode(Texts.MES_INDEX_GUILD_TOP_DIALOG_DISSOLUTION.Naming(guildName));
        m_clickCallback = callback;
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new GuildDisbandDialog(root)));

    private void Answer(bool isDecided)
    {
        // The dialog goes first, because the callback may open the next one. No reaches the
        // callback too, as false.
        ZQUITools.DestroyGameObject(this);
        m_clickCallback?.Invoke(isDecided);
    }
}
