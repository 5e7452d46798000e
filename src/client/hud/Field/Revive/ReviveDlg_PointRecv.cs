/*
 * Registers at module load a dialog that hands no answers to the shared builder, so its buttons
 * come from an empty list; CreateWindow opens it by the same path.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks for patience while the points are on their way.</summary>
public sealed class ReviveDlg_PointRecv : ReviveDlg_Base
{
    public const string Path = "PlayerDead/ReviveDlg_PointRecv";

    public static ReviveDlg_PointRecv? CreateWindow() => Open<ReviveDlg_PointRecv>(Path);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
        root.Add(new ReviveDlg_PointRecv { Common = ReviveDlg_Common.Build(root, "glyph_clock-outline", ButtonKind.Plain) }));
}
