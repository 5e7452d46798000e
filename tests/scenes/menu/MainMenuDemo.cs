using drawLib;
using Scenes.Play;
using Scenes.Widgets;

namespace Scenes.Menu;

/// <summary>The main menu in the running game, and the small windows that it leads to.</summary>
public sealed class MainMenuDemo : PlayDemo
{
    protected override void Steps()
    {
        Act("top", () => Play.OpenMenu());
        Act("money", () =>
        {
            Play.Click(Play.Menu()!.Window.Header.Node.Child("Korb")!);
            Play.Run(0.4);
        });
        Act("locked", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Game.m_myStatus.SetMenuLevel(3);
            Hand.Point(Hand.On(Play.Menu()!.FindIcon(MenuIds.Book)!.Node));
            Play.Run(0.2);
        });
        Act("character, by keys", () =>
        {
            Play.ClickEntry(MenuIds.Character);
            Play.Press(KeyCode.Right);
            Play.Run(0.3);
        });
        Act("escape", () => Play.ClickEntry(MenuIds.Escape));
        Act("level 30", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.4);
            Play.Game.openDialogLV30();
            Play.Run(0.4);
        });
        Act("logout", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.4);
            Play.OpenMenu();
            Play.ClickEntry(MenuPlay.Logout);
            Play.Run(0.45);
        });
    }
}
