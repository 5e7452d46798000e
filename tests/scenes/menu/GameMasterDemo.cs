using drawLib;
using Scenes.Play;
using yxMobile;

namespace Scenes.Menu;

/// <summary>A game master's menu, and the inspector that it opens: both by mouse, on the local server.</summary>
public sealed class GameMasterDemo : PlayDemo
{
    private const int Values = 0x20100, Displays = 0x20200, Tests = 0x20300;

    private Server.Monster _beast = null!;

    private static GMMenuWindow? Menu => Playthrough.Find<GMMenuWindow>();

    protected override void Steps()
    {
        Act("without the right", () =>
        {
            _ = GMMenuWindow.CreateWindow(new(), [], MenuIds.GameMaster, null, null);
            Play.Game.showGMTargetInfo = true;
        });
        Check("all stays shut", () => Menu is null && !Play.Game.showGMTargetInfo);
        Act("menu", () =>
        {
            Play.OnServer(static me => me.IsGameMaster = true);
            Play.LogOutAndIn();
            _beast = Play.Face("boar");
            OpenGmMenu();
        });
        Act("displays", () => Choose(Displays));
        Act("back and there again", () =>
        {
            Play.Press(KeyCode.Escape);
            Play.Run(0.3);
            Choose(Displays);
        });
        Act("inspector", () =>
        {
            Choose(Displays + 1);
            Play.Until(() => Text.Contains("HateNum"));
            Play.Run(0.2);
        });
        Check("it tells the server's view", () => Text.Contains($"({_beast.Group}:{_beast.Id}) Lv.{_beast.Level}\nHP:{_beast.Hp}/{_beast.MostHp} 100%"));
        Act("a value is asked for", () =>
        {
            OpenGmMenu();
            Choose(Values);
            Choose(Values + 2);
        });
        Act("level, money and an item", () =>
        {
            Enter("12");
            Ask(action: 2);
            Enter("12345");
            Ask(action: 1);
            Enter($"{Server.Catalogue.All[^1].Id}");
        });
        Check("the server has them", () => Play.OnServer(static me =>
            me.Level == 12 && me.Belongings.Korb == 12345 && me.Bag.All.Any(static item => item.Kind == Server.Catalogue.All[^1])));
        Act("tester of dialogs", () =>
        {
            OpenGmMenu();
            Choose(Tests);
            Choose(Tests + 5);
        });
        Act("a dialog from a text", () =>
        {
            GMInfoDialogTestWindow.StartDialog("action_param_string=2%3A0x1a%3AHello");
            Play.Run(0.5);
        });
        Check("it asks", () => Play.Game.m_InfoDlgMan.isOpenDialog() && Playthrough.Find<Dialog_confirm>() is not null);
    }

    private static string Text => Scene.Find("GMTargetInfo")?.Child("Text")?.Get<Label>()?.Text ?? "";

    private void OpenGmMenu()
    {
        Play.OpenMenu();
        List<MainMenuIcon> icons = [];
        Play.Menu()!.Node.CollectBelow(icons);
        Play.Click(icons.First(static icon => icon.MenuID == MenuIds.GameMaster).Node);
        Play.Run(0.4);
    }

    /// <summary>As the menu does, without its way.</summary>
    private void Ask(int action)
    {
        Requests.clientActionCommandNotify(Play.Game.m_myPos, Play.Game.getJumpCounter(), 0x20100500, action, 0, "");
        Play.Run(0.4);
    }

    private void Enter(string value)
    {
        Widgets.Hand.Type(value);
        Play.Press(KeyCode.Return);
        Play.Run(0.5);
    }

    private void Choose(int entry)
    {
        List<GMMenuListItem> rows = [];
        Menu!.Node.CollectBelow(rows);
        Play.Click(rows.First(row => row.Data?.id == entry).Node);
        Play.Run(0.4);
    }
}
