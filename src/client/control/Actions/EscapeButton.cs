using System.Runtime.CompilerServices;

namespace gameMainParts;

/// <summary>The view of the button that ends a battle.</summary>
internal sealed class EscapeButton : Behaviour
{
    private const string Path = "EscapeButton";
    private const float PopSeconds = 0.3f, PopScale = 1.5f;

    public required Widget Area { get; init; }

    public required Button Button { get; init; }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, Build);

    /// <returns>The hidden button; null while there is no interface.</returns>
    public static EscapeButton? Open(Action click)
    {
        if (Scene.Find("UI Root/SafeArea") is not { } screen || ZQUITools.OpenPrefab(screen, Template.Find(Path))?.Get<EscapeButton>() is not { } view)
        {
            return null;
        }
        view.Button.OnClick.Set(click);
        view.Node.Active = false;
        return view;
    }

    /// <param name="anchor">The main screen's place for it, if there is one.</param>
    /// <param name="cameraButton">Else it stands beside this, or below the upper edge of the screen.</param>
    public void Place(Node? anchor, Node? cameraButton)
    {
        if (anchor.Live())
        {
            Area.AnchorTo(anchor);
            return;
        }
        Node corner = cameraButton ?? Node.Parent!;
        (int left, int right, int bottom, int top) = cameraButton is not null ? (32, 82, -30, -26)
            : ResolutionSetting.RotateScreenNormal() ? (-191, -141, -106, -58)
            : (-428, -378, -51, -5);
        Area.Left = new(corner, 1, left);
        Area.Right = new(corner, 1, right);
        Area.Bottom = new(corner, 1, bottom);
        Area.Top = new(corner, 1, top);
    }

    public void PopIn()
    {
        Button.Node.LocalScale = Vector3.Zero;
        ScaleTween.Begin(Button.Node, PopSeconds, new(PopScale))
            .OnFinished.Set(() => ScaleTween.Begin(Button.Node, PopSeconds, Vector3.One).OnFinished.Clear());
    }

    // The button lies over the field: it has no part in the key navigation, where the cancel key does its work.
    private static void Build(Node root)
    {
        Button button = root.IconButton("Escape", "glyph_run-fast", ButtonKind.Danger, 0, 0, static () => { });
        button.Node.Get<ZQUIKeyNavigation>()!.Enabled = false;
        button.Named(Texts.MES_INDEX_SP_31203);
        root.Add(new EscapeButton { Area = root.Add<Widget>().At(0, 0, Sizes.TouchLeast, Sizes.TouchLeast), Button = button });
    }
}
