using drawLib;
using Scenes.Play;
using yxMobile;

namespace Scenes.Menu;

/// <summary>The main menu by mouse, for scenes and tests.</summary>
public static class MenuPlay
{
    public const int Options = 0x60100, Help = 0x61000, Logout = 0x50100;

    public static MainMenuController? Menu(this Playthrough play) => play.Game.m_gameMenu.m_mainMenuController;

    /// <summary>An icon of the level that shows, or a fixed one.</summary>
    public static MainMenuIcon? FindIcon(this MainMenuController menu, int menuId)
    {
        List<MainMenuIcon> icons = [];
        menu.Node.CollectBelow(icons, inactiveToo: true);
        return icons.Find(icon => icon.MenuID == menuId);
    }

    public static void OpenMenu(this Playthrough play)
    {
        play.Click(play.Game.m_gameMenu.mainMenuButton!.Node);
        play.Run(0.4);
    }

    /// <summary>Goes back, step by step, out of a window and the menu.</summary>
    public static void BackToField(this Playthrough play)
    {
        for (int steps = 0; steps < 4 && (play.Game.m_controlMode != GameDataSet.CTRLMODE_NORMAL || play.Game.isWindowBusy()); steps++)
        {
            play.Press(KeyCode.Escape);
            play.Run(0.3);
        }
    }

    public static void ClickEntry(this Playthrough play, int menuId)
    {
        play.Click(play.Menu()!.FindIcon(menuId)!.Node);
        play.Run(0.4);
    }
}
