/*
 * Keeps a black sheet on a panel far below the windows and switches it on and off through
 * SetVisible. The sheet is built when first shown, and again if it has been destroyed since.
 * Instance holds the component created last.
 */
namespace yxMobile;

/// <summary>Hides the world behind the interface until it can be shown.</summary>
public sealed class UILowerBlackMask : Behaviour
{
    private const int BelowWindows = -100;

    private Box? _cover;

    public static UILowerBlackMask? Instance { get; private set; }

    public bool IsVisible => _cover.Live() && _cover.Node.Active;

    public void SetVisible(bool visible)
    {
        if (visible && !_cover.Live())
        {
            Node cover = Node.Add("LowerBlackMask");
            cover.Panel(BelowWindows);
            _cover = cover.Add("Cover").Add(new Box { Colour = Tones.Curtain }).Fill();
        }
        ZQUITools.SetObjActive(_cover, visible);
    }

    protected override void Created() => Instance = this;

    protected override void Destroyed()
    {
        // A newer component may have taken Instance already; the old one must not clear it when it
        // goes.
        if (Instance == this)
        {
            Instance = null;
        }
    }
}
