/*
 * Covers what the client keeps about an account: the game's uid, the session, the guest id, the
 * portal login and the prices of slots. Much of it lives in static fields and stored settings, so
 * each test gets a data folder of its own, and Forget clears cached fields to stand for a restart.
 * The log is recorded from the start, which lets a test search it for secrets. Dispose empties the
 * static values before the bench and the folder go.
 */
using System.Reflection;
using Engine;
using util;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class AccountTests : IDisposable
{
    private const string Session = "0123456789abcdef0123456789abcdef";

    /// <summary>
    /// Fields are initialized in this order, so the folder is there before the bench, and Dispose
    /// takes them down in reverse.
    /// </summary>
    private readonly OwnDataFolder _folder = new();
    private readonly GameBench _bench = new();
    private readonly List<string> _log = [];

    public AccountTests()
    {
        Forget();
        Log.Written += Note;
    }

    private GameDataSet Game => _bench.Game;

    public void Dispose()
    {
        Log.Written -= Note;
        GameDataSet.setConnectSessionId("", "test", false);
        (GameDataSet.tokenId, GameDataSet.connectId, ORV_url.localIpAddress) = ("", "", "");
        Forget();
        _bench.Dispose();
        _folder.Dispose();
        Scene.Clear();
    }

    [Fact]
    public void The_first_uid_stays_the_last_one_until_another_is_to_be_kept()
    {
        List<string> heard = [];
        // The event is static and outlives the test, so the handler is removed below; two
        // delegates made from heard.Add are equal, which makes that work.
        GameDataSet.SetGameUidNotify += heard.Add;
        Game.setGameUid("a", false);
        Game.setGameUid("b", false);
        Assert.Equal(("b", "a"), (Game.getGameUid(), Game.getLastGameUid()));
        Game.setGameUid(null, true);
        Assert.Equal(("", ""), (Game.getGameUid(), Game.getLastGameUid()));
        GameDataSet.SetGameUidNotify -= heard.Add;
        Assert.Equal(["a", "b", ""], heard);
    }

    [Fact]
    public void A_session_outlives_the_game_and_stands_in_no_log_and_no_file()
    {
        GameDataSet.setConnectSessionId(Session, "test", true);
        GameDataSet.setMirelGuestId("guest-4711");
        StoredSettings.Save();
        FrameLoop.Run(0.02); // writes the file
        Forget();
        _ = new GameDataSet();
        Assert.Equal((Session, "guest-4711"), (GameDataSet.connectSessionId, GameDataSet.mirelGuestId));
        // The file counts as finished when it is there and no .new file is left beside it.
        while (Directory.GetFiles(App.DataFolder, "settings.json").Length == 0 || Directory.GetFiles(App.DataFolder, "*.new").Length > 0)
        {
            Thread.Sleep(1); // another thread writes it
        }
        StoredSettings.Flush(); // waits until it lets go of the folder
        string files = string.Concat(Directory.GetFiles(App.DataFolder, "*", SearchOption.AllDirectories).Select(File.ReadAllText));
        // Finding the key proves that the settings were written; without it the search for secrets
        // would also pass on an empty folder.
        Assert.Contains(GameDataSet.ConnectSessionIdKey, files);
        foreach (string secret in new[] { Session, "guest-4711" })
        {
            Assert.DoesNotContain(secret, files);
            Assert.DoesNotContain(_log, line => line.Contains(secret, StringComparison.Ordinal));
        }
    }

    [Fact]
    public void A_guest_whose_record_was_changed_is_unknown()
    {
        GameDataSet.setMirelGuestId("guest");
        string key = (string)typeof(GameDataSet).GetField("ms_guestIdKey", BindingFlags.NonPublic | BindingFlags.Static)!.GetValue(null)!;
        byte[] record = Convert.FromBase64String(StoredSettings.GetText(key));
        // One flipped bit leaves the length and the Base64 form valid, so only the content can
        // give the change away.
        record[^1] ^= 1;
        StoredSettings.SetText(key, Convert.ToBase64String(record));
        Forget();
        Assert.Equal("", GameDataSet.mirelGuestId);
    }

    /// <summary>
    /// The limit lies five seconds before the five minutes: 294.999 is still good, 295 is over. An
    /// empty id is over at once.
    /// </summary>
    [Theory]
    [InlineData("id", 294.999, false)]
    [InlineData("id", 295, true)]
    [InlineData("", 0, true)]
    public void The_portal_forgets_a_login_after_five_minutes(string id, double seconds, bool over)
    {
        Game.setQuillMarchSessionId(id, wrap.JavaSystem.currentTimeMillisStatic());
        _bench.Clock.Pass(seconds);
        Assert.Equal(over, Game.isQlmrLoginSessionTimeout());
    }

    [Theory]
    [InlineData("""{"result":true}""", true)]
    [InlineData("""{"result":false}""", false)]
    [InlineData("maintenance", false)]
    public void Signing_out_forgets_the_player_only_when_the_portal_agrees(string answer, bool done)
    {
        using LoopServer portal = new(_ => (200, answer));
        using OwnBuiltIn files = new(("AccessUrl/access_csv_list.csv", "*,CONNECT_DEV,dev.csv\n"),
            ("AccessUrl/dev.csv", $"*,CONNECT_SESSION_DELETE,{portal.Url}delete\n"));
        // Reads the two lists given above, which lead the sign-out to the local portal.
        ORV_url.loadAccessUrl(ORV_url.ACCESS_TYPE.CONNECT_DEV, true);
        ORV_url.setCurrentAccessType(ORV_url.ACCESS_TYPE.CONNECT_DEV);
        GameDataSet.setConnectSessionId(Session, "test", false);
        GameDataSet.setMirelGuestId("guest");
        List<bool> told = [];
        Game.logoutAccount(told.Add);
        Game.logoutAccount(told.Add); // the first still runs
        Road.Until(() => told.Count == 2);
        // The second call is refused while the first runs, so its false comes first, and the
        // portal sees a single request.
        Assert.Equal([false, done], told);
        Assert.Equal("session_id=" + Session, Assert.Single(portal.All).Body);
        Assert.Equal(done ? ("", "") : (Session, "guest"), (GameDataSet.connectSessionId, GameDataSet.mirelGuestId));
    }

    [Fact]
    public void The_server_names_the_price_of_each_slot()
    {
        Assert.Equal(-1, Game.getCharacterSlotCost(2));
        byte[] grown = [0, 0, 0, 2, 0, 0, 0, 13, 0, 0, 0, 2, 0, 0, 0, 0, 0, 0, 1, 0, 99, 0, 0, 0, 12, 0, 0, 0, 6, 0, 0, 0, 0, 0, 0, 0, 5];
        Game.recvCharacterSlotCost3(new BinaryAdapter(grown, 0, grown.Length));
        Assert.Equal((256, -1, -1), (Game.getCharacterSlotCost(2), Game.getCharacterSlotCost(3), Game.getCharacterSlotCost(6)));
    }

    /// <summary>As a new start of the program.</summary>
    private static void Forget()
    {
        // The fields are private and found by name, so renaming one makes this fail with a null
        // reference.
        foreach (string field in new[] { "s_guestId", "s_uuidEncoded" })
        {
            typeof(GameDataSet).GetField(field, BindingFlags.NonPublic | BindingFlags.Static)!.SetValue(null, null);
        }
    }

    private void Note(LogLevel level, string line)
    {
        // Lines may be written on other threads, so the list is guarded.
        lock (_log)
        {
            _log.Add(line);
        }
    }
}
