namespace yxMobile;

/// <summary>Dims a screen and takes its touches while a window lies over it.</summary>
internal sealed class FrontMask
{
    private const int Depth = 3;

    /// <summary>Light, because the windows bring a shade of their own.</summary>
    private const float Alpha = 0.2f, Seconds = 0.3f;

    private readonly Widget _shade;

    public FrontMask(Node root)
    {
        _shade = root.Add("Mask").Panel(Depth).Fill().Node.Add("Shade").Add(new Box { Colour = Tones.InkEdge }).Touch();
        _shade.Node.Active = false;
    }

    public bool IsShown => _shade.Node.Active;

    public void Show(bool shown)
    {
        _shade.Node.Active = shown;
        if (!shown)
        {
            return;
        }
        _shade.AnchorTo(ZQUITools.FindUIRoot(false), 0, 0, 1, 1);
        _shade.Alpha = 0;
        FadeTween.Begin(_shade.Node, Seconds, Alpha);
    }
}
