/*
 * Builds the debug menus once in Started and draws them in every frame. The first menu has a
 * switch for the icons of the main menu and a row that leads to the list of guidance modes; a
 * separate window shows timings. Clicks come back through the onItemButtonClick handlers while
 * Frame draws, so Choose and Guide run in the middle of a drawing pass.
 */
namespace debugTools;

/// <summary>The debug menus of the running game. They are there when DEBUG_MENU is ON in the configuration.</summary>
public sealed class DebugOverlay : Behaviour
{
    private const int Left = 330, ButtonPlace = 8, ButtonSize = 40, Top = 100;

    private readonly DebugMenuSystem _system = new(new(Left, ButtonPlace, ButtonSize, ButtonSize), scale: 1) { position = new(Left, Top) };
    private readonly DebugListMenuItemButton _icons = new("All menu icons", max_value: 1);
    private DebugListMenu _menu = null!, _guides = null!;

    protected override void Started()
    {
        _menu = _system.regist<DebugListMenu>(240, 190, "Debug");
        _menu.add(_icons, new DebugListMenuItemButton("Guidance"));
        _menu.onItemButtonClick = Choose;
        _guides = _system.regist<DebugListMenu>(240, 190, "Guidance");
        // The first name is left out, so row 0 stands for the value 1 and the handler casts index
        // + 1. This fits only while the values of the enum run 0, 1, 2 and on without gaps.
        _guides.add([.. Enum.GetNames<MainMenuController.DebugTutorialMode>().Skip(1).Select(static name => new DebugListMenuItemButton(name))]);
        _guides.onItemButtonClick = static (index, _) => Guide((MainMenuController.DebugTutorialMode)(index + 1));
        DebugListGUI times = _system.regist<DebugListGUI>(new(Left + 260, Top, 300, 190), "Milliseconds");
        times.drawItemFunc = static (index, place, skin) => Gui.Label(place, Line(index), skin.label);
        // Line has its own texts for 0 and 1 and gives the draw calls for any other index, so a
        // higher count would only repeat them.
        times.lineCount = 3;
        _system.openMenu(_menu.windowID, times.windowID);
    }

    protected override void Frame() => _system.draw();

    private static string Line(int index) => index switch
    {
        0 => $"{Timer.Global.DeltaTime * 1000:0.0} the game's work",
        1 => $"{FrameTime.Delta * 1000:0.0} the whole frame",
        _ => $"{DrawStats.Calls} draw calls",
    };

    /// <summary>While the main menu is open.</summary>
    private static void Guide(MainMenuController.DebugTutorialMode mode)
    {
        if (Game.m_gameMenu.m_mainMenuController is { } menu)
        {
            menu.m_debugTutorialMode = mode;
            menu.DebugRegisterMenuNavi();
        }
    }

    private void Choose(int index, DebugListMenuItem item)
    {
        // The switch is known by its object, but the guidance row by its place: a row added
        // between them would take over index 1.
        if (item == _icons)
        {
            Game.mainMenuDebugMode = !Game.mainMenuDebugMode;
            _icons.value = Game.mainMenuDebugMode ? 1 : 0; // it stays off without the right
        }
        else if (index == 1)
        {
            _system.openSubMenu(_menu.windowID, _guides.windowID);
        }
    }
}
