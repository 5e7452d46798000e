using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Tells of the next class, and asks before the warp to its teacher.</summary>
public sealed class Dialog_NotifyLV30 : Dialog_Base
{
    public const string Path = "prefabs/orvLUMO/Dialog/DialogNotifyLV30";

    public static Dialog_NotifyLV30 CreateWindow(bool once) => Open<Dialog_NotifyLV30>(Path, once: once);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
        root.Add(new Dialog_NotifyLV30 { Window = root.Question("glyph_crown", ButtonKind.Plain, ButtonKind.Yes, ButtonKind.Plain) }));
}
