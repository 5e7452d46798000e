namespace Kit;

/// <summary>Distances and sizes in units of a screen that is 720 high.</summary>
public static class Sizes
{
    public const int Hair = 4, Small = 8, Base = 12, Wide = 16, Group = 24, WindowInside = 28, ScreenEdgeField = 20, ScreenEdgePage = 28, BetweenButtons = 16;
    public const int TouchLeast = 48, Button = 56, SmallButton = 40, Row = 68, ShortRow = 48, RowGap = 6, Slot = 64, SlotGap = 8, Tab = 40,
        TabGap = 4, Field = 48, ScrollBar = 12;

    /// <summary>The lip at the bottom of a button: its text stands that much above the middle, and moves down when held.</summary>
    public const int ButtonLip = 2, PressedShift = 3;

    /// <summary>Above and below the content of a panel, and the height of a window's title row.</summary>
    public const int PanelInside = 20, WindowHead = 68;

    public const float TextOutline = 2;

    /// <summary>Depths inside a window: the focus lies over everything else there.</summary>
    public const int FocusDepth = 80;

    /// <summary>Depth of a window above the field or above the window that opened it, and of what nothing may cover.</summary>
    public const int WindowDepth = 100, OverEverything = 10001;

    /// <summary>The sign of a currency beside an amount: in dense rows, in rows, beside a price, in a dialog.</summary>
    public const int TinyCoin = 20, SmallCoin = 24, Coin = 26, LargeCoin = 28;
}
