namespace debugTools;

/// <summary>A debug menu whose whole content its owner draws.</summary>
[Spare]
public class DebugWindow : DebugMenu
{
    /// <param name="size">Of what was drawn.</param>
    public delegate void DrawContent(RectF rect, GuiSkin skin, out Vector2 size);

    public DrawContent? drawContentFunc { private get; set; }

    public override void drawContent(int win_id)
    {
        drawContent(new(contentOffset.X, contentOffset.Y, width, height - TitleBarHeight * childScale), Skin, out Vector2 size);
        viewRect = viewRect with { Width = size.X, Height = size.Y };
    }

    public virtual void drawContent(RectF rect, GuiSkin skin, out Vector2 size)
    {
        size = default;
        drawContentFunc?.Invoke(rect, skin, out size);
    }

    /// <summary>What the window changes on its labels stays here.</summary>
    public override void onShown() => skin!.Set(skin.label.Copy());
}
