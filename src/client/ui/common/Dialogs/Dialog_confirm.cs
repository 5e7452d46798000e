using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>A question with one or two buttons: 0 yes, 1 no. Only those that get a text are shown.</summary>
public sealed class Dialog_confirm : Dialog_Base
{
    public const string Path = "prefabs/orvLUMO/Dialog/DialogConfirm";

    /// <returns>Null while there is no interface.</returns>
    public static Dialog_confirm? CreateWindow() =>
        ZQUITools.OpenPrefab(null, Template.Find(Path), addDepth: Sizes.WindowDepth)?.Get<Dialog_confirm>();

    /// <summary>A message with one button says that something has been done.</summary>
    public bool TellsSuccess { get; set; }

    /// <summary>With one button it asks nothing.</summary>
    public override void onStart()
    {
        if (!m_buttons[1].Node.Active)
        {
            Window!.Node.SetSign(TellsSuccess ? "glyph_check" : "glyph_information", TellsSuccess ? ButtonKind.Yes : ButtonKind.Plain);
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
        root.Add(new Dialog_confirm { Window = root.Question("glyph_help-circle", ButtonKind.Plain, ButtonKind.Yes, ButtonKind.Plain) }));
}
