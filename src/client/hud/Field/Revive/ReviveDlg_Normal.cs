using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Offers both ways to get up: 0 in a safe place, 1 on the spot for points.</summary>
public sealed class ReviveDlg_Normal : ReviveDlg_Base
{
    public const string Path = "PlayerDead/ReviveDlg_Normal";

    public static ReviveDlg_Normal? CreateWindow() => Open<ReviveDlg_Normal>(Path);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        ReviveDlg_Normal dialog = root.Add(new ReviveDlg_Normal { Common = ReviveDlg_Common.Build(root, "glyph_heart", ButtonKind.Yes, ButtonKind.Yes, ButtonKind.Reward) });
        dialog.Common.Result!.Window!.TakesKeys = false; // neither answer is a way back
        dialog.Common.m_ScreenMask.Node.Add<ClosingKeys>();
    });
}
