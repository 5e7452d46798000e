/*
 * Ties the escape dialog to its template path: Register stores the builder when the module loads,
 * and CreateWindow opens that path, leaving texts and actions to the caller.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks before the character leaves for a safe place.</summary>
public sealed class Dialog_MapEscape : Dialog_Base
{
    public const string Path = "prefabs/orvLUMO/Dialog/DialogMapEscape";

    public static Dialog_MapEscape CreateWindow(bool once) => Open<Dialog_MapEscape>(Path, once: once);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
        root.Add(new Dialog_MapEscape { Window = root.Question("glyph_home", ButtonKind.Plain, ButtonKind.Yes, ButtonKind.Plain) }));
}
