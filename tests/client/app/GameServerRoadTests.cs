using mainMode;
using RMQ;
using Xunit;
using yxMobile;
using static yxMobile.GameDataSet;

namespace ClientTests;

/// <summary>The real client against the local world: what one of them writes, the other must read.</summary>
public sealed class GameServerRoadTests : IDisposable
{
    private readonly Road _road = new();
    private readonly List<string> _notes = [];

    public GameServerRoadTests() => _road.World.Noted += _notes.Add;

    private static GameDataSet Game => Road.Game!;

    public void Dispose() => _road.Dispose();

    [Fact]
    public void A_new_player_makes_a_character_comes_into_the_world_walks_and_leaves()
    {
        World.Character me = EnterWorld();
        SendMessage send = Find<SendMessage>(INSTANCEID.SENDMESSAGE);
        send.logoutSeqStartRequest(300);
        Road.Until(static () => Game.logoutKey.Length > 0);
        send.logoutRequest(Game.logoutKey, "AutoLogout");
        Road.Until(static () => Road.Select == ModeCharaSel2.CHRSEL_MODE.SELECT);
        Assert.Null(me.Player);
        Assert.Empty(_notes);
    }

    [Fact]
    public void After_silence_the_game_goes_on_and_a_closed_line_is_told()
    {
        World.Character me = EnterWorld();
        using var clock = new ClockAt(DateTimeOffset.UtcNow);
        _road.World.Faults.Silent = true;
        Until(60, static () => Line.getState() != IRMQState.IRMQ_STATE_UP);
        _road.World.Faults.Silent = false;
        Game.m_myPos.set(6100, 70, 5900);
        Until(0.033, () => me.Position is { X: 6100, Z: 5900 });
        Assert.Equal((GAMEMODE.MAIN, IRMQState.IRMQ_STATE_UP), (Road.Mode, Line.getState()));

        _road.World.Faults.DropSockets();
        Until(0.033, static () => Road.Mode == GAMEMODE.ERRMESSAGE);
        Assert.Equal(IRMQState.IRMQ_STATE_CONNECTFAIL, Game.m_errLogNetLastState);
        Until(0.033, static () => Road.Find<Dialog_confirm>() is not null);
        Road.Find<Dialog_confirm>()!.m_buttons[0].OnClick.Run(); // try again
        Until(0.033, static () => Road.Select == ModeCharaSel2.CHRSEL_MODE.SELECT);
        Assert.Empty(_notes);

        void Until(double seconds, Func<bool> holds) => Road.Until(() =>
        {
            clock.Pass(seconds);
            return holds();
        });
    }

    /// <summary>Without the zone's files: from the zone's loading bar on only what goes over the line.</summary>
    private World.Character EnterWorld()
    {
        Road.PlayAsGuest();
        Road.Until(static () => Road.Select is ModeCharaSel2.CHRSEL_MODE.SELECT);
        Road.Click("Start");
        Road.Frames(2);
        Road.Click("Woman");
        Road.Frames(2);
        Road.Click("Next");
        Road.Until(() => Roster.All.Count == 1);
        World.Character me = Roster.All[0];
        Road.Until(static () => Road.Mode == GAMEMODE.ZONEINITIALIZE);
        Assert.Equal((me.Id, 1, "Fernhollow Meadow"), (Game.m_myCharacterId, me.Look.Sex, Game.m_zoneChangeName));

        Assert.True(Find<ModeZoneInitialize>(INSTANCEID.GAMEMODE_ZONEINITIALIZE).sendOnMap());
        RecvMessage receive = Find<RecvMessage>(INSTANCEID.RECV_MESSAGE);
        Road.Until(() => receive.getOnMapYourCharacterNotifyData() is not null);
        byte[] answer = receive.getOnMapYourCharacterNotifyData()!;
        receive.doOnMapYourCharacterNotify(new(answer, 0, answer.Length), "test");
        Road.Until(static () => Road.Mode == GAMEMODE.MAIN);
        Game.m_myPos.set(6300, 70, 5800);
        Road.Until(() => me.Position is { X: 6300, Z: 5800 });
        return me;
    }

    private static IRMQ Line => Find<IRMQ>(INSTANCEID.RMQ);

    private World.Roster Roster => _road.World.RosterOf(_road.World.Accounts.Find(Game.getQuillMarchSessionId()!)!);

    private static T Find<T>(string key) where T : class => InstanceManager.getInstance().getInstance<T>(key)!;
}
