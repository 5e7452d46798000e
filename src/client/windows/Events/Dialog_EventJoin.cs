/*
 * Registers the dialog's builder under Path as soon as the module loads, so that CreateWindow can
 * open it by the same key without any setup call.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks whether to go to an event.</summary>
public sealed class Dialog_EventJoin : Dialog_Base
{
    public const string Path = "prefabs/orvLUMO/Dialog/DialogEventJoin";

    public static Dialog_EventJoin CreateWindow(bool once) => Open<Dialog_EventJoin>(Path, once: once);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
        root.Add(new Dialog_EventJoin { Window = root.Question("glyph_party-popper", ButtonKind.Plain, ButtonKind.Yes, ButtonKind.Plain) }));
}
