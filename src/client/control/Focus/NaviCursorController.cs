using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The arrow with which a guide points at an entry of the menu. Its node lies on the place that it points at.</summary>
public sealed class NaviCursorController : Behaviour
{
    private const string Path = "MainMenu/NaviCursor";
    private const int PanelDepth = 200;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, Build);

    /// <returns>Null while there is no interface.</returns>
    public static NaviCursorController? Create() => ZQUITools.OpenPrefab(ZQUITools.FindUIRoot(false), Template.Find(Path))?.Get<NaviCursorController>();

    private static void Build(Node root)
    {
        root.Panel(PanelDepth);
        Sprite arrow = root.Add("Arrow").Sprite("glyph_arrow-down-bold", 1).At(0, Sizes.TouchLeast / 2, Sizes.TouchLeast, Sizes.TouchLeast);
        arrow.Colour = Tones.Focus;
        MoveTween bob = MoveTween.Begin(arrow.Node, 0.5f, arrow.Node.LocalPosition.Raised(Sizes.Base));
        (bob.Loop, bob.Curve) = (Loop.ThereAndBack, Times.Sine);
        root.Add<NaviCursorController>();
    }
}
