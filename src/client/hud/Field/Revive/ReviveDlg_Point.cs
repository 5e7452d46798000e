using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Offers to get up on the spot for points: 0 pays, 1 goes back.</summary>
public sealed class ReviveDlg_Point : ReviveDlg_Base
{
    public const string Path = "PlayerDead/ReviveDlg_Point";

    public static ReviveDlg_Point? CreateWindow() => Open<ReviveDlg_Point>(Path);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
        root.Add(new ReviveDlg_Point { Common = ReviveDlg_Common.Build(root, "glyph_heart", ButtonKind.Reward, ButtonKind.Reward, ButtonKind.Plain) }));
}
