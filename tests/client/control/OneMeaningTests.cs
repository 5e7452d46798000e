using Engine;
using Widgets;
using Scenes.Play;
using Server;
using Xunit;
using yxMobile;

namespace ClientTests;

/// <summary>Mouse, keys and pad mean the same thing in a fight as before it, and beside the controls of the field.</summary>
public sealed class OneMeaningTests : IDisposable
{
    private readonly Playthrough _play = new();

    public void Dispose() => _play.Dispose();

    [Fact]
    public void ARunAtAMonsterEndsWhenThePlayerClicksElsewhere()
    {
        _play.Face("boar", distance: 380);
        _play.Press(KeyCode.Return);
        _play.Run(0.6); // a click right after the key would belong to the button
        Assert.Equal(GameDataSet.MOVEMODE_APPROACH, _play.Game.getMoveMode());
        Vector3 goal = _play.Position + new Vector3(-80, 0, 30);
        _play.Click(Playthrough.OnScreen(goal));
        _play.Until(static () => !Walker.autoRunState(), seconds: 10);
        Assert.True(Vector3.Distance(_play.Position, goal) < 40, $"{_play.Position} {goal}");
        Assert.Equal((false, GameDataSet.MOVEMODE_NORMAL), (_play.Game.isBattleMode(), _play.Game.getMoveMode()));
    }

    [Fact]
    public void AnAttackEndsAWalkToAClickedPlaceAndClicksLeadNowhereInAFight()
    {
        Monster boar = _play.Face("boar");
        _play.OnServer(_ => boar.Hp = boar.MostHp = 50000);
        Vector2 elsewhere = Playthrough.OnScreen(_play.Position + new Vector3(-90, 0, -60));
        _play.Click(elsewhere);
        Assert.True(Walker.autoRunState());
        _play.Press(KeyCode.Return);
        _play.Until(() => _play.Game.isBattleMode());
        _play.Run(2);
        Vector3 place = _play.Position;
        _play.Click(elsewhere);
        _play.Run(1);
        Assert.Equal((false, place), (Walker.autoRunState(), _play.Position));
    }

    [Fact]
    public void AClickWithinOneFrameOpensTheMenuAndLogsOut()
    {
        _play.ClickQuickly(_play.Game.m_gameMenu.mainMenuButton!.Node);
        Assert.Equal(GameDataSet.CTRLMODE_MENU, _play.Game.m_controlMode);
        _play.Run(1);
        _play.ClickQuickly(Scene.Find("MENU_0x00050100_Log out")!);
        Assert.True(_play.Game.m_LogoutWindow.isOpenLayer());
    }

    [Fact]
    public void TheWheelTurnsTheChatLogOrZoomsAndNotBoth()
    {
        float Distance() => Walker.controlData.FollowCamera.m_distance;
        float before = Distance();
        for (int line = 0; line < 12; line++)
        {
            _play.Game.addSystemMessage($"Sheep number {line}");
        }
        _play.Run(0.5);
        Point(Playthrough.At(200, 130)); // the log
        _play.Wheel(-3);
        Assert.True(before == Distance(), $"it zoomed over {EventCamera.Hovered?.Name}");
        Point(Playthrough.At(640, 400));
        _play.Wheel(-3);
        Assert.True(Distance() > before);
    }

    private static void Point(Vector2 at) => RawInput.InjectMouse(at.X, at.Y);
}
