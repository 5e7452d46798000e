using Wire;
using Server;
using Xunit;
using static RMQ.IRMQState;
using static Wire.ProtocolIds;

namespace ClientTests;

/// <summary>The client's connection against the local world, on good days and on bad ones.</summary>
public sealed class WorldConnectionTests : ConnectionBench
{
    private readonly LocalWorld _world = LocalWorld.Start(standsStill: true).GetAwaiter().GetResult();
    private readonly string _session;

    public WorldConnectionTests() => _session = _world.Accounts.SignIn(_world.Accounts.MakeToken("tobin"))!.Value.Session;

    public override void Dispose()
    {
        base.Dispose();
        _world.DisposeAsync().AsTask().Wait();
    }

    [Fact]
    public void The_client_logs_in_and_goes_on_after_silence()
    {
        Enter(IRMQ_STATE_UP);
        LogIn();
        _world.Faults.Silent = true;
        Clock.Pass(180.001);
        Until(IRMQ_STATE_INTERRUPTEDIO);
        _world.Faults.Silent = false;
        Assert.True(Client.resumeReqWebSocket());
        Until(IRMQ_STATE_UP);
        LogIn();
    }

    [Fact]
    public void A_broken_line_ends_the_connection_and_a_new_one_gets_in()
    {
        Enter(IRMQ_STATE_UP);
        LogIn();
        _world.Faults.DropSockets();
        Until(() =>
        {
            Say(CL_HEARTBEAT_NOTIFY, 0);
            return Client.getState() == IRMQ_STATE_CONNECTFAIL;
        });
        Assert.Equal(ERROR_REASON.SOCKET_CLOSED_ERR_COUNT, Client.getErrorReason());
        Client.cleanup();
        Frame();
        Enter(IRMQ_STATE_UP);
        LogIn();
    }

    [Theory]
    [InlineData(Damage.Signature, IRMQ_STATE_UP)]
    [InlineData(Damage.Checksum, IRMQ_STATE_CONNECTFAIL)]
    public void A_message_of_another_key_is_dropped_and_a_damaged_one_ends_the_connection(Damage damage, int state)
    {
        Enter(IRMQ_STATE_UP);
        LogIn();
        _world.Faults.DamageNext(damage);
        Ask();
        Until(() => _world.Faults.Damages == 0);
        if (state == IRMQ_STATE_UP)
        {
            LogIn();
        }
        else
        {
            Until(state);
        }
    }

    [Theory]
    [InlineData(FrontServerCodes.FS_LOGIN_REASON_SESSION_MAX, null, IRMQ_STATE_CONGESTION)]
    [InlineData(FrontServerCodes.FS_LOGIN_REASON_MAINTENANCE, null, IRMQ_STATE_MEAINTENANCE)]
    [InlineData(0, FrontServerCodes.REASON_SESSION_MAX, IRMQ_STATE_CONGESTION)]
    [InlineData(0, FrontServerCodes.REASON_MAINTENANCE, IRMQ_STATE_MEAINTENANCE)]
    public void Full_and_closed_servers_say_so(int login, int? gameServer, int state)
    {
        (_world.Faults.LoginRefusal, _world.Faults.GameServerRefusal) = (login, gameServer);
        Enter(state);
    }

    [Fact]
    public void A_portal_session_that_nobody_knows_gets_nowhere()
    {
        Connect($"ws://{_world.Address}/game/gs1/a", new string('0', 32));
        Until(IRMQ_STATE_CONNECTFAIL);
    }

    private void Enter(int state)
    {
        Assert.True(Connect($"ws://{_world.Address}/game/gs1/a", _session, "tobin"));
        Until(state);
    }

    private void LogIn()
    {
        Ask();
        Until(Client.readBegin);
        Assert.Equal((12, SV_LOGIN_REQUEST_RESULT_OK, 1001, 0), (Client.readInt32(), Client.readInt32(), Client.readInt32(), Client.readInt32()));
        Client.readEnd();
    }

    private void Ask() => Assert.True(Client.writeBegin() && Client.writeInt32(CL_LOGIN_REQUEST) && Client.writeInt32(0x20004)
        && Client.writeString32(_session) && Client.writeString32("") && Client.writeInt32(1) && Client.writeEnd());
}
