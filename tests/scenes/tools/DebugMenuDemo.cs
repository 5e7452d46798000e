/*
 * Opens debug menus by clicks at fixed places and checks which windows are visible. The first step
 * registers five windows with one DebugMenuSystem, sets their callbacks and leaves the drawing to
 * an Owner node. Later steps click through the static Click, which counts y from the top, so their
 * places depend on the rectangles given at registration.
 */
using debugTools;

namespace Scenes.Tools;

/// <summary>The overlay of debug menus: a list that leads on, lines and cells that their owner draws, and a free window.</summary>
public sealed class DebugMenuDemo : Demo
{
    /// <summary>
    /// Kept as a field because the click handler recognises the item by this instance and a check
    /// reads its text.
    /// </summary>
    private readonly DebugListMenuItemButton _switch = new("Switch", 1);
    private DebugMenuSystem _system = null!;
    private DebugListMenu _list = null!, _sub = null!;

    public override void Build()
    {
        Step("closed", () =>
        {
            Sample.Open("en");
            _system = new(new(20, 20, 40, 40), 1);
            _list = _system.regist<DebugListMenu>(new(60, 90, 260, 240), "List");
            _sub = _system.regist<DebugListMenu>(260, 160, "More");
            DebugGridGUI grid = _system.regist<DebugGridGUI>(new(360, 90, 240, 160), "Grid");
            DebugListGUI lines = _system.regist<DebugListGUI>(new(640, 90, 240, 160), "Lines");
            DebugWindow free = _system.regist<DebugWindow>(new(920, 90, 240, 160), "Window");
            _list.add(new DebugListMenuItem("A text"), _switch, new DebugListMenuItemButton("Value", 5, 2), new DebugListMenuItemButton("More"));
            _sub.add(new DebugListMenuItem("It comes in the other's place."));
            // The switch is found by reference, but "More" by its index 3, so an item put in
            // before it would need a new number here.
            _list.onItemButtonClick = (index, item) =>
            {
                if (item == _switch)
                {
                    _switch.value++;
                }
                else if (index == 3)
                {
                    _system.openSubMenu(_list.windowID, _sub.windowID);
                }
            };
            grid.initialize([50, 80, 60], 3, 30);
            grid.drawCellFunc = (row, column, place) => Gui.Label(place, $"{row}, {column}", grid.skin!.label);
            (lines.lineCount, lines.drawItemFunc) = (3, static (index, place, skin) => Gui.Label(place, $"Line {index}", skin.label));
            free.drawContentFunc = static (RectF place, GuiSkin skin, out Vector2 size) =>
            {
                // Reports the content as exactly as large as the place it was given.
                size = new(place.Width, place.Height);
                Gui.Label(place, "Anything", skin.label);
            };
            _system.openMenu(_list.windowID, grid.windowID, lines.windowID, free.windowID);
            // The Owner's Frame draws the system. It is added last, when the windows and their
            // callbacks are already set.
            new Node("owner").Add(new Owner(_system));
        });
        // The middle of the system's 40 by 40 rectangle at (20, 20).
        Step("open", () => Click(40, 40));
        Check("the menus show", () => _system.opened);
        // The list covers 60 to 320 across and 90 to 330 down. The second item is hit at 170 and
        // the fourth, two rows on, at 250.
        Step("switched", () => Click(150, 170));
        Check("the row answers", () => _switch.getValueText() == "[on]");
        Step("led on", () => Click(150, 250));
        Check("the other menu came", () => _sub.visible && !_list.visible && _sub.x == _list.x);
        // Aims 18 above the window's top and 18 right of its middle, read from _sub when the step
        // runs, since opening has moved it to the list's x.
        Step("closed again", () => Click(_sub.x + _sub.width / 2 + 18, _sub.y - 18));
        Check("the first is back", () => _list.visible && !_sub.visible);
    }

    /// <summary>The controls of a window lie on it, not below it.</summary>
    protected override bool IsMeant(string fault) => fault.Contains("DebugGui", StringComparison.Ordinal);

    /// <param name="x">Units of the interface from the upper left corner.</param>
    private static void Click(float x, float y) => Widgets.Hand.Click(new Vector2(x, UiRoot.ScreenSize.Y - y) * UiRoot.PixelsPerUnit);

    private sealed class Owner(DebugMenuSystem system) : Behaviour
    {
        protected override void Frame() => system.draw();
    }
}
