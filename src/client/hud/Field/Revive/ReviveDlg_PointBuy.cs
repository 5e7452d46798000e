/*
 * Registers at module load, and opens by path, a dialog with two answers; the reward answer is
 * passed first, so it is answer 0 and stands at the right.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Offers to buy points: 0 buys, 1 goes back.</summary>
public sealed class ReviveDlg_PointBuy : ReviveDlg_Base
{
    public const string Path = "PlayerDead/ReviveDlg_PointBuy";

    public static ReviveDlg_PointBuy? CreateWindow() => Open<ReviveDlg_PointBuy>(Path);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
        root.Add(new ReviveDlg_PointBuy { Common = ReviveDlg_Common.Build(root, "glyph_cart", ButtonKind.Reward, ButtonKind.Reward, ButtonKind.Plain) }));
}
