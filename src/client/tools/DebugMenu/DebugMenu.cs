namespace debugTools;

/// <summary>A window of the debug overlay, with a title, a close button and content that scrolls.</summary>
public abstract class DebugMenu
{
    protected const int CloseButtonSize = 36, TitleBarHeight = 20, ScrollBarSize = 20;
    protected const string CloseButtonString = "-";

    /// <summary>Left of the content.</summary>
    private const int Edge = 4;

    public RectF windowRect;

    /// <summary>The size of the whole content, which the menu finds while it draws.</summary>
    public RectF viewRect = new(0, 0, 100, 100);

    public Vector2 scrollPosition, contentOffset;

    private bool shown;

    public DebugMenuSystem menuSystem { get; private set; } = null!;

    /// <summary>Of the sizes inside the window.</summary>
    public float childScale { get; set; } = 1;

    public string title { get; set; } = "";

    public int windowID { get; internal set; }

    public bool visible { get; set; }

    public bool hideCloseButton { get; set; }

    /// <summary>It shows also while the overlay is closed.</summary>
    public bool backgroundDraw { get; set; }

    /// <summary>Its own from the first time on that it shows.</summary>
    public GuiSkin? skin { get; private set; }

    public Action<DebugMenu>? onRegistFunc { private get; set; }

    public Action<DebugMenu>? onClosingFunc { private get; set; }

    public int x
    {
        get => (int)windowRect.X;
        set => windowRect = windowRect with { X = value };
    }

    public int y
    {
        get => (int)windowRect.Y;
        set => windowRect = windowRect with { Y = value };
    }

    public int width
    {
        get => (int)windowRect.Width;
        set => windowRect = windowRect with { Width = value };
    }

    public int height
    {
        get => (int)windowRect.Height;
        set => windowRect = windowRect with { Height = value };
    }

    protected GuiSkin Skin => skin ?? menuSystem.skin!;

    public virtual void Construct(DebugMenuSystem dms)
    {
        menuSystem = dms;
        contentOffset = new Vector2(Edge, TitleBarHeight) * childScale;
    }

    public virtual void draw()
    {
        if (!shown)
        {
            _onShown();
            onShown();
            shown = true;
        }
        float button = CloseButtonSize * childScale, bar = ScrollBarSize * childScale;
        if (!hideCloseButton && Gui.Button(new(x + width / 2, y - button, button, button), CloseButtonString, Skin.button))
        {
            onClosing(this);
            visible = false;
        }
        scrollPosition = Gui.ScrollView(windowRect with { Width = windowRect.Width + bar, Height = windowRect.Height + bar }, scrollPosition,
            viewRect with { Width = viewRect.Width + bar, Height = viewRect.Height + bar });
        windowRect = Gui.Window(windowID, windowRect, drawContentWindow, title, Skin.window);
    }

    public void drawContentWindow(int win_id)
    {
        onPreDraw();
        drawContent(win_id);
    }

    public virtual void drawContent(int win_id)
    {
    }

    public virtual void onRegist(int win_id, DebugMenu menu) => onRegistFunc?.Invoke(menu);

    public virtual void onClosing(DebugMenu menu) => onClosingFunc?.Invoke(menu);

    public virtual void onShown()
    {
    }

    /// <summary>The scroll bars stay shared: the menu that was shown last decides their size.</summary>
    public virtual void _onShown()
    {
        skin = DebugUtilGUI.copySkin(menuSystem.skin!, "window");
        skin.window.padding = new(0, 0, skin.window.padding.Top, 0);
        skin.window.margin = default;
    }

    public virtual void onPreDraw()
    {
    }
}
