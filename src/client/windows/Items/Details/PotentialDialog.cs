/*
 * Shows the name, description and effects of an item's potential. Register puts a builder into
 * Template under Path, SetParam fills the dialog that it makes, and Dispose destroys the node. A
 * press on the close button does no more than run the callback.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Tells the skill that a piece of equipment releases at its highest reinforcement.</summary>
public sealed class PotentialDialog : WindowView
{
    public const string Path = "_Common/PotentialDialog";

    private readonly Label _name, _text;
    private readonly Flow _effects;
    private readonly Button _close;

    private PotentialDialog(Node root) : base(root.Dialog("glyph_star-four-points", ButtonKind.Reward))
    {
        Window.Header.Text("Title", Texts.MES_INDEX_SP_00754, TextStyle.Button, Tone.Title);
        _name = Window.Body.Paragraph("Name", style: TextStyle.Strong);
        _text = Window.Body.Paragraph("Text");
        _effects = Window.Body.Column("Effects", Sizes.Hair);
        _close = Window.Footer.Button("Dismiss", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels();
    }

    /// <param name="closeCallback">It disposes of the dialog.</param>
    public void SetParam(ItemDataSet item, Action closeCallback)
    {
        _name.Text = item.getPotentialInfo();
        _text.Text = FormatTextCodeToUICode.ConvertToUICode(item.stPotentialExposition);
        // Without this, a second SetParam would list its effects below those of the first item.
        _effects.Clear();
        // The sign is written for gains too: 5 gives +5, -3 gives -3 and 0 gives +0.
        item.m_dispPotentialParam.ForEach(effect => _effects.Value("Effect", effect.m_effName, $"{effect.m_value:+0;-0}"));
        _close.OnClick.Set(closeCallback);
    }

    public void Dispose() => Scene.Destroy(Node);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PotentialDialog(root)));
}
