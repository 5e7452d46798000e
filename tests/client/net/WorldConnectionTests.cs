/*
 * Runs the client against a whole local world instead of a scripted server. Each test gets a world
 * of its own and a session that the constructor signs in. Enter connects and waits for an expected
 * state, LogIn exchanges one game message to prove that the way there and back works, and
 * World.Faults brings in refusals, silence, damage or dropped sockets. The derived classes choose
 * the carrier and call the shared failure courses with the limits and states that suit it.
 */
using Server;
using Wire;
using Xunit;
using static RMQ.IRMQState;
using static Wire.ProtocolIds;

namespace ClientTests;

/// <summary>The client's connections against the local world, on good days and on bad ones.</summary>
public abstract class WorldConnectionTests : ConnectionBench
{
    private readonly string _session;

    /// <summary>
    /// World is ready here, since property initializers run before constructor bodies. If the
    /// account could not sign in, the test would end with an exception.
    /// </summary>
    protected WorldConnectionTests(Carrier carrier) : base(carrier) =>
        _session = World.Accounts.SignIn(World.Accounts.MakeToken("tobin"))!.Value.Session;

    /// <summary>
    /// Blocks, because an initializer cannot await.
    /// </summary>
    protected LocalWorld World { get; } = LocalWorld.Start(standsStill: true).GetAwaiter().GetResult();

    private string Url => Carrier == Carrier.Tcp ? $"tcp://127.0.0.1:{World.TcpPort}" : $"ws://{World.Address}/game/gs1/a";

    public override void Dispose()
    {
        base.Dispose();
        World.DisposeAsync().AsTask().Wait();
    }

    /// <summary>
    /// 0 and null stand for no refusal, so each row refuses at one step, the login or the game
    /// server. Both steps lead to the same client state.
    /// </summary>
    [Theory]
    [InlineData(FrontServerCodes.FS_LOGIN_REASON_SESSION_MAX, null, IRMQ_STATE_CONGESTION)]
    [InlineData(FrontServerCodes.FS_LOGIN_REASON_MAINTENANCE, null, IRMQ_STATE_MEAINTENANCE)]
    [InlineData(0, FrontServerCodes.REASON_SESSION_MAX, IRMQ_STATE_CONGESTION)]
    [InlineData(0, FrontServerCodes.REASON_MAINTENANCE, IRMQ_STATE_MEAINTENANCE)]
    public void Full_and_closed_servers_say_so(int login, int? gameServer, int state)
    {
        (World.Faults.LoginRefusal, World.Faults.GameServerRefusal) = (login, gameServer);
        Enter(state);
    }

    [Fact]
    public void A_portal_session_that_nobody_knows_gets_nowhere()
    {
        Connect(Url, new string('0', 32));
        Until(IRMQ_STATE_CONNECTFAIL);
    }

    protected void Enter(int state)
    {
        Assert.True(Connect(Url, _session, "tobin"));
        Until(state);
    }

    protected void LogIn()
    {
        Clock.Pass(1.1); // over web requests messages go out once a second
        Ask();
        Until(Client.readBegin);
        // 12 is the length of what follows: three numbers of 4 bytes. The reads must keep the
        // order of the fields.
        Assert.Equal((12, SV_LOGIN_REQUEST_RESULT_OK, 1001, 0), (Client.readInt32(), Client.readInt32(), Client.readInt32(), Client.readInt32()));
        Client.readEnd();
    }

    /// <summary>
    /// The chain stops at the first write that is refused, and the assertion then fails before
    /// writeEnd could send half a request.
    /// </summary>
    protected void Ask() => Assert.True(Client.writeBegin() && Client.writeInt32(CL_LOGIN_REQUEST) && Client.writeInt32(0x20004)
        && Client.writeString32(_session) && Client.writeString32("") && Client.writeInt32(1) && Client.writeEnd());

    /// <summary>Until the client notices by what it sends itself.</summary>
    protected void BreakLine(int state)
    {
        World.Faults.DropSockets();
        Until(() =>
        {
            // The result does not matter: sending is what brings the break to light.
            Say(CL_HEARTBEAT_NOTIFY, 0);
            return Client.getState() != IRMQ_STATE_UP;
        });
        Until(state);
    }

    /// <summary>A lasting connection is interrupted, and its session goes on.</summary>
    protected void GoOnAfterSilence(double seconds)
    {
        Enter(IRMQ_STATE_UP);
        LogIn();
        // Set before the clock moves and taken back before Resume, so that the old connection
        // hears nothing and the new one gets its answers.
        World.Faults.Silent = true;
        Clock.Pass(seconds);
        Until(IRMQ_STATE_INTERRUPTEDIO);
        World.Faults.Silent = false;
        Assert.True(Resume());
        Until(IRMQ_STATE_UP);
        LogIn();
    }

    protected void EndByDamage()
    {
        Enter(IRMQ_STATE_UP);
        LogIn();
        World.Faults.DamageNext(Damage.Checksum);
        Ask();
        Until(IRMQ_STATE_CONNECTFAIL);
        Restart();
        // The same session text gets in again, so the damage has cost the connection but not the
        // sign-in.
        Enter(IRMQ_STATE_UP);
        LogIn();
    }
}
