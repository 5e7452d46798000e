namespace yxMobile;

/// <summary>On a square picture behind a screen: keeps it as large as the longer side, with its lower edge at the screen's.</summary>
public sealed class StatAllocationAutoBgPosition : Behaviour
{
    /// <summary>Units beyond the edge, so that no seam shows.</summary>
    private const int Seam = 2;

    private Vector2 _fitted;

    protected override void Frame()
    {
        Vector2 screen = UiRoot.ScreenSize;
        if (_fitted == screen)
        {
            return;
        }
        _fitted = screen;
        (int width, int height) = ((int)screen.X, (int)screen.Y);
        bool isWide = width > height;
        int side = Math.Max(width, height);
        Node.Get<Widget>()!.SetSize(side + Seam, isWide ? side : side + Seam);
        Node.LocalPosition = isWide ? new(0, width / 2 - height / 2, 0) : Vector3.Zero;
    }
}
