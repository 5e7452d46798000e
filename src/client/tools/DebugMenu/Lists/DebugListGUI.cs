/*
 * Divides the room below the title bar into lineCount lines of equal height and passes each to
 * drawItem. preDraw runs first, so what it changes in lineCount or lineHeight already counts for
 * the same pass.
 */
namespace debugTools;

/// <summary>A debug menu whose lines its owner draws. They do not scroll.</summary>
public class DebugListGUI : DebugMenu
{
    public int lineCount { get; set; }

    /// <summary>Before scaling.</summary>
    public int lineHeight { get; set; } = 33;

    public Action<int, RectF, GuiSkin>? drawItemFunc { private get; set; }

    public Action<DebugMenu>? preDrawFunc { private get; set; }

    public override void drawContent(int win_id)
    {
        preDraw(this);
        for (int i = 0; i < lineCount; i++)
        {
            int index = i;
            var line = new RectF(contentOffset.X, childScale * TitleBarHeight + childScale * (lineHeight * index), width, childScale * lineHeight);
            DebugMenuSystem.Attempt(() => drawItem(index, line, Skin));
        }
    }

    public virtual void drawItem(int index, RectF rect, GuiSkin skin) => drawItemFunc?.Invoke(index, rect, skin);

    public virtual void preDraw(DebugMenu menu) => preDrawFunc?.Invoke(menu);
}
