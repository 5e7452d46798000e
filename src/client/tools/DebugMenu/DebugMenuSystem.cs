namespace debugTools;

/// <summary>
/// An overlay of menus for developers, with a small button that opens and closes it. Its owner registers the menus and calls <see cref="draw"/>
/// in every frame. Menus are hidden, never removed. Main thread.
/// </summary>
public sealed class DebugMenuSystem
{
    public const int InvalidMenuID = 0;

    private const int FontSize = 16;

    /// <summary>Shared by all overlays.</summary>
    private static int m_countID;

    private readonly float m_scale;
    private readonly List<DebugMenu> m_win = [];
    private RectF topButtonRect;
    private bool m_shown;

    /// <param name="rect">Of the button, before scaling.</param>
    public DebugMenuSystem(RectF rect, float scale)
    {
        m_scale = scale;
        topButtonRect = Scaled(rect);
        loadFont();
    }

    /// <summary>Where menus stand that name only a size.</summary>
    public Vector2 position { get; set; } = new(60, 60);

    /// <summary>Made when it is drawn first, unless the owner sets one.</summary>
    public GuiSkin? skin { get; set; }

    public bool opened { get; set; }

    public Font? font { get; private set; }

    [Spare]
    public void setTopButtonRect(float x, float y, float w, float h) => topButtonRect = Scaled(new(x, y, w, h));

    public void loadFont() => font = GameLoop.GetDefaultFont();

    public T regist<T>(int width, int height, string title) where T : DebugMenu, new() => regist<T>(new(position.X, position.Y, width, height), title);

    /// <summary>The menu stays hidden until somebody shows it.</summary>
    public T regist<T>(RectF rect, string title) where T : DebugMenu, new()
    {
        var menu = new T { windowID = m_countID++, windowRect = Scaled(rect), childScale = m_scale, title = title };
        m_win.Add(menu);
        menu.Construct(this);
        menu.onRegist(menu.windowID, menu);
        return menu;
    }

    public DebugMenu? find(int win_id) => m_win.Find(menu => menu.windowID == win_id);

    [Spare]
    public void focus(int win_id)
    {
        Gui.UnfocusWindow();
        Gui.FocusWindow(win_id);
    }

    public void openMenu(params int[] sub_id_array)
    {
        foreach (int id in sub_id_array)
        {
            find(id)?.visible = true;
        }
    }

    /// <summary>Shows a menu in the place of another, which comes back when it is closed.</summary>
    public void openSubMenu(int current_id, int sub_id)
    {
        if (find(current_id) is not { } current || find(sub_id) is not { } sub)
        {
            return;
        }
        current.visible = false;
        sub.visible = true;
        (sub.x, sub.y) = (current.x, current.y);
        sub.onClosingFunc = closed => (current.visible, closed.visible) = (true, false);
    }

    public void draw()
    {
        if (!m_shown)
        {
            skin ??= DebugUtilGUI.copySkin(Gui.skin);
            setupDefaultSkin();
            m_shown = true;
        }
        if (Gui.Button(topButtonRect, opened ? "_" : "!", skin!.button))
        {
            opened = !opened;
        }
        if (opened)
        {
            InputPoller.DisableTouchOnce(); // or the game would get the clicks too
        }
        foreach (DebugMenu menu in m_win)
        {
            if (menu.visible && (opened || menu.backgroundDraw))
            {
                Attempt(menu.draw);
            }
        }
    }

    public void setupDefaultSkin()
    {
        foreach (GuiStyle style in (GuiStyle[])[skin!.label, skin.button])
        {
            style.fontSize = (int)(FontSize * m_scale);
            style.padding = default;
            style.font = font;
        }
        skin.label.wordWrap = false;
        skin.label.alignment = Pivot.TopLeft;
    }

    /// <summary>A fault of one menu, or of a row in it, must not take the others away. It would come again in every frame, so it is not logged.</summary>
    /// <returns>False when it failed.</returns>
    internal static bool Attempt(Action draw)
    {
        try
        {
            draw();
            return true;
        }
        catch (Exception)
        {
            return false;
        }
    }

    private RectF Scaled(RectF rect) => new(rect.X * m_scale, rect.Y * m_scale, rect.Width * m_scale, rect.Height * m_scale);
}
