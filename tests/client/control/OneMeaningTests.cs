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
    public void ARunAtAMonsterEndsWhenThePlayerGoesElsewhere()
    {
        foreach (bool byClick in (bool[])[true, false])
        {
            Monster boar = _play.Face("boar", distance: 380);
            _play.Press(KeyCode.Return);
            _play.Run(0.6); // a click right after the key would belong to the button
            Assert.Equal(GameDataSet.MOVEMODE_APPROACH, _play.Game.getMoveMode());
            if (byClick)
            {
                Vector3 goal = _play.Position + new Vector3(-80, 0, 30);
                _play.Click(Playthrough.OnScreen(goal));
                _play.Until(static () => !Walker.autoRunState(), seconds: 10);
                Assert.True(Vector3.Distance(_play.Position, goal) < 40, $"{_play.Position} {goal}");
            }
            else
            {
                _play.Press(KeyCode.S);
                Vector3 from = _play.Position;
                _play.Hold(1, KeyCode.D);
                Assert.True(_play.Position.X < from.X - 60 && Math.Abs(_play.Position.Z - from.Z) < 4, $"from {from} to {_play.Position} around {boar.Position}, mode {_play.Game.getMoveMode()}");
            }
            Assert.False(_play.Game.isBattleMode());
            Assert.Equal(GameDataSet.MOVEMODE_NORMAL, _play.Game.getMoveMode());
        }
    }

    [Fact]
    public void InAFightAClickOnTheGroundLeadsThereAndOneOnTheOpponentDoesNot()
    {
        _play.OnServer(static me => me.SetLevel(20));
        Monster boar = _play.Face("boar");
        _play.Press(KeyCode.Return);
        _play.Until(() => _play.Game.isBattleMode());
        _play.Run(2);
        Vector3 from = _play.Position;
        _play.Click(_play.Objects.getObject(boar.Group, boar.Id)!);
        Assert.False(Walker.autoRunState());

        Vector3 goal = from + new Vector3(-90, 0, -60);
        _play.Click(Playthrough.OnScreen(goal));
        _play.Run(3);
        Assert.True(Vector3.Distance(_play.Position, goal) < 30, $"from {from} to {goal}: {_play.Position}");
        Assert.True(_play.Game.isBattleMode() || boar.IsDead);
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
    public void ReturnGreetsWhomTheQuestAsksForAlsoBehindThePlayersBackButNotRightAfterAFightOrATalk()
    {
        _play.Until(() => _play.Game.m_myStatus.IsTrackingQuest());
        int wanted = _play.Game.m_myStatus.GetTrackingTargetCharacterId();
        Villager person = _play.OnServer(me => me.Zone.All.OfType<Villager>().First(one => one.Id == wanted));
        _play.OnServer(me => Array.ForEach([.. me.Zone.All.Where(one => one is Monster)], me.Zone.Remove));
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(person.Angle));
        _play.JumpTo(person.Position + new Vector3(sin, 0, cos) * 100, person.Angle);
        _play.Run(1);
        _play.Game.setBattleMode(true);
        _play.Game.setBattleMode(false);
        _play.Press(KeyCode.Return); // was meant for the fight
        _play.Run(0.9);
        Assert.Null(Playthrough.Find<Dialog_NPCTalk>());
        _play.Run(0.3);
        _play.Press(KeyCode.Return);
        _play.Until(static () => Playthrough.Find<Dialog_NPCTalk>() is not null, seconds: 10);

        // After the talk a few more presses begin nothing, but who goes on pressing means it.
        _play.Until(() =>
        {
            _play.Press(KeyCode.Escape);
            _play.Run(0.4);
            return _play.Game.m_controlMode == GameDataSet.CTRLMODE_NORMAL;
        });
        int presses = 0;
        for (; presses < 30 && Playthrough.Find<Dialog_NPCTalk>() is null; presses++)
        {
            _play.Press(KeyCode.Return);
            _play.Run(0.3);
        }
        Assert.InRange(presses, 6, 20);
    }

    [Fact]
    public void AnAttackThatCancelsALogoutFindsThePlayerFightingOn()
    {
        _play.OnServer(static me => me.SetLevel(4));
        _play.Face("boar");
        _play.Press(KeyCode.Return);
        _play.Until(() => _play.Game.isBattleMode());
        _play.Game.openLogoutWindow();
        _play.Run();
        Assert.False(_play.Game.isBattleMode());
        _play.Until(() => !_play.Game.m_LogoutWindow.isOpenLayer());
        _play.Run(1);
        Assert.True(_play.Game.isBattleMode());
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
