using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The points could not be used. The game mode gives it no texts, so it has its own.</summary>
public sealed class ReviveDlg_PointErr : ReviveDlg_Base
{
    public const string Path = "PlayerDead/ReviveDlg_PointErr";

    public static ReviveDlg_PointErr? CreateWindow() => Open<ReviveDlg_PointErr>(Path);

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        ReviveDlg_PointErr dialog = root.Add(new ReviveDlg_PointErr { Common = ReviveDlg_Common.Build(root, "glyph_alert", ButtonKind.Danger, ButtonKind.Plain) });
        dialog.SetMeasseage(Texts.HUD_REVIVE_FAILED);
        dialog.SetBtnText(0, Texts.HUD_CLOSE, defaultSelect: false);
    });
}
