/*
 * Drives a whole client against a local world, from the boot scene over the terms and the choice
 * of account to the first mode after sign-in. Every test gets a Road with nothing stored, so it
 * has to agree to the terms before the account choice appears. Road.Until runs frames until a
 * state is reached; the checks then read the static account data or search the scene. Restart
 * keeps what is stored, while NewWorld makes the servers forget.
 */
using System.Collections.Concurrent;
using Engine;
using util;
using Widgets;
using Xunit;
using yxMobile;
using static yxMobile.GameDataSet;

namespace ClientTests;

/// <summary>What players meet between the start of the program and the first mode behind the sign-in.</summary>
public sealed class StartTests : IDisposable
{
    private readonly Road _road = new();

    /// <summary>
    /// Null while the boot screen isn't in the scene; the waits use Boot?. so that they simply go
    /// on then.
    /// </summary>
    private static StartDownload? Boot => Road.Find<StartDownload>();

    public void Dispose() => _road.Dispose();

    [Fact]
    public void A_new_player_agrees_and_plays_as_a_guest_and_later_starts_ask_nothing()
    {
        PlayAsGuest();
        string player = connectId, session = connectSessionId;
        Assert.StartsWith("guest", player);
        FrameLoop.Run(0.033);
        Assert.Null(Road.Find<AccountAuthControlMirel>());

        _road.Restart();
        // Nothing is clicked after the restart, so reaching NEWS shows that neither terms nor
        // account choice held the player up.
        Road.Until(static () => Road.Mode == GAMEMODE.NEWS);
        Assert.Equal((player, session, true), (connectId, connectSessionId, isGuestOnlyAccount));
        Assert.True(Road.Game!.isUserPolicyAgree());

        _road.NewWorld(); // it knows no session any more
        _road.Restart();
        Road.Until(static () => Road.Mode == GAMEMODE.NEWS);
        Assert.Equal(player, connectId);
        // The same player with another session: the client signed in again with what it had
        // stored.
        Assert.NotEqual(session, connectSessionId);
    }

    [Fact]
    public void A_session_of_somebody_else_does_not_cost_a_guest_the_own_account()
    {
        PlayAsGuest();
        string player = connectId, key = mirelGuestId;
        (string session, Server.Account stranger) = _road.World.Accounts.SignInGuest(new string('a', 32), new string('b', 32));
        // Puts a stranger's valid session into the client. The next start follows it, but the
        // guest's own key must survive.
        setConnectSessionId(session, "test", true);
        _road.Restart();
        Road.Until(static () => Road.Mode == GAMEMODE.NEWS);
        Assert.Equal((stranger.ConnectId, key), (connectId, mirelGuestId));

        setConnectSessionId("", "test", true);
        _road.Restart();
        Road.Until(static () => Road.Mode == GAMEMODE.NEWS);
        // With the stranger's session replaced, the kept key leads back to the guest's own
        // account.
        Assert.Equal(player, connectId);
    }

    [Fact]
    public void A_login_in_the_browser_comes_back_only_with_the_text_that_it_took_along()
    {
        Road.Agree();
        Road.Until(static () => Road.Find<AccountAuthControlMirel>() is { m_choice.Active: true });
        Road.Click("Login");
        Road.Until(() => _road.Opened.Count > 0);
        // Road replaces the browser with a recorder, so the address is only noted and the test
        // plays the browser itself.
        string page = Assert.Single(_road.Opened);
        Assert.Contains("3", Ask(page)); // the page is there: three travellers
        Dictionary<string, string> sent = DeepLink.Read(page);
        string back = Uri.UnescapeDataString(sent["back"]);
        // The state is not the one that the client sent along, so the request is refused, and the
        // check below shows that no token was taken over.
        Assert.Throws<HttpRequestException>(() => Ask($"{back}?token={new string('a', 32)}&state={new string('0', 32)}"));
        FrameLoop.Run(0.033);
        Assert.Equal("", tokenId);
        Ask($"{page}&player=Tobin");
        Road.Until(static () => Road.Mode == GAMEMODE.NEWS);
        // The player signed in as Tobin, but the id comes back in lower case.
        Assert.Equal(("tobin", false), (connectId, isGuestOnlyAccount));
    }

    [Fact]
    public void The_resting_sign_in_screen_allocates_nothing_with_all_that_it_draws()
    {
        // Opens a hidden window, so that Host.Frame draws as well; Road's cleaning closes it. The
        // measured lambda is static and captures nothing, which keeps the test's own garbage out.
        Host.Open("Tests", 640, 360, hidden: true);
        Road.Agree();
        Road.Until(static () => Road.Find<AccountAuthControlMirel>() is { m_choice.Active: true });
        Assert.Equal(0, Garbage.Of(120, static () => Host.Frame(0.033)));
    }

    [Fact]
    public void Without_a_server_the_boot_says_so_and_tries_again_on_a_click()
    {
        Device.FixedReachability = Reachability.None;
        Road.Until(static () => Boot?.m_state == StartDownload.State.Error);
        Assert.Contains("can't be reached", Boot!.m_errorMessage.Text);
        Assert.Equal("Try again", Scene.Find("BtnRetry")!.GetBelow<Label>()!.Text);
        Device.FixedReachability = Reachability.LocalNetwork;
        _road.EndWorld(); // the network is there, the server is not
        Road.Click("BtnRetry");
        // Lets the click take effect first; otherwise the wait below could be satisfied by the
        // error that is still showing.
        FrameLoop.Run(0.033);
        Road.Until(static () => Boot?.m_state == StartDownload.State.Error);
        Assert.Contains("can't be reached", Boot!.m_errorMessage.Text);
        // This ends the world a second time before it starts one on the same port, so LocalWorld
        // must bear being disposed twice.
        _road.NewWorld();
        Road.Click("BtnRetry");
        Road.Until(static () => Road.Mode == GAMEMODE.CONNECT_ACCOUNT);
    }

    [Fact]
    public void A_server_that_breaks_down_behind_the_boot_can_be_tried_again()
    {
        Road.Until(static () => Scene.ActiveName == StartDownload.SceneName); // the game of the test before may still be there
        Road.Until(static () => Scene.ActiveName == GameLoop.SceneName);
        // The boot is over by now, so the failure has to show up as a dialog of the game and not
        // in the boot's error window.
        _road.EndWorld();
        Road.Until(static () => Road.Find<ResizableConfirmDialog>() is not null);
        Assert.Null(Road.Find<Kiyaku>());
    }

    [Fact]
    public void A_wrong_address_ends_in_the_error_window()
    {
        // Neither the spaces in the host nor a port above 65535 can be part of a valid address.
        ORV_url.LocalServer = "no such host:99999";
        Road.Until(static () => Boot?.m_state == StartDownload.State.Error);
        Assert.NotEqual("", Boot!.m_errorMessage.Text);
    }

    [Fact]
    public void Another_language_starts_the_game_anew()
    {
        Road.Agree();
        Road.Until(static () => Road.Find<AccountAuthControlMirel>() is { m_choice.Active: true });
        Assert.Equal("Play as guest", Util.getGameMessageFromLabel("SIGN_IN_GUEST"));
        Road.Click("Language");
        // The list of languages needs a frame before its entry can be found and clicked.
        FrameLoop.Run(0.033);
        Road.Click("ja");
        Road.Until(static () => Scene.ActiveName == StartDownload.SceneName);
        Road.Until(static () => Road.Find<AccountAuthControlMirel>() is { m_choice.Active: true });
        Assert.Equal(("ja", "はじめる"), (BootOption.m_appliLanguage, Util.getGameMessageFromLabel("SIGN_IN_GUEST")));
        Road.Until(static () => Road.Find<BuildVersionInfoControl>()!.isShowMode); // it follows the new game, not the one before
    }

    [Fact]
    public void The_window_may_be_closed_at_any_moment()
    {
        // Log lines may come from other threads, hence a concurrent queue.
        var errors = new ConcurrentQueue<string>();
        Log.Written += Note;
        // Ten rounds, closing after 0, 4, 8 and so on up to 36 frames, to hit different stages of
        // the start.
        for (int frames = 0; frames < 40; frames += 4)
        {
            for (int i = 0; i < frames; i++)
            {
                FrameLoop.Run(0.033);
            }
            App.TellPause(true);
            App.TellPause(false);
            GameLoop.releaseAllResources(); // what the end of the program does
            _road.Restart();
        }
        // The event would otherwise keep this handler beyond the test.
        Log.Written -= Note;
        Assert.Empty(errors);

        void Note(LogLevel level, string line)
        {
            if (level == LogLevel.Error)
            {
                errors.Enqueue(line);
            }
        }
    }

    [Fact]
    public void Who_does_nothing_for_half_an_hour_stays_at_the_sign_in()
    {
        Road.Agree();
        Road.Until(static () => Road.Find<AccountAuthControlMirel>() is { m_choice.Active: true });
        // The moved clock holds only inside this block; the sign-in below runs on normal time
        // again.
        using (var clock = new ClockAt(DateTimeOffset.UtcNow))
        {
            clock.Pass(31 * 60);
            // Several frames give a timeout the chance to strike, if there were one in this mode.
            for (int i = 0; i < 10; i++)
            {
                FrameLoop.Run(0.033);
            }
            Assert.Equal(GAMEMODE.CONNECT_ACCOUNT, Road.Mode);
        }
        Road.Click("Guest");
        Road.Until(static () => Road.Mode == GAMEMODE.NEWS);
    }

    [Fact]
    public void The_game_goes_on_when_its_scene_is_loaded_anew()
    {
        PlayAsGuest();
        GameDataSet game = Road.Game!;
        Node before = Scene.Find(GameLoop.ObjectName)!;
        game.setGameMode(GAMEMODE.GRAPHICTITLE, "test");
        // Waits for both: the old object must be gone and its successor started, or the checks
        // could still meet the old loop.
        Road.Until(() => before.IsDestroyed && Scene.Find(GameLoop.ObjectName)?.Get<GameLoop>() is { m_started: true });
        FrameLoop.Run(0.033);
        // The loop is new but the game data must be the same object, or the player's state would
        // be lost.
        Assert.Same(game, Road.Game);
        Assert.Equal((GAMEMODE.CHARASEL2, false), (Road.Mode, Util.isSceneChange()));
        App.TellDeepLink("game://open?connect_id=A&lang=zh-tw");
        Assert.Equal(("A", "zh-tw"), (connectId, BootOption.m_appliLanguage));
        // Here lang has no value, and the whole link is dropped: even its well-formed connect_id B
        // isn't taken.
        App.TellDeepLink("game://open?connect_id=B&lang");
        Assert.Equal("A", connectId);
    }

    [Fact]
    public void Escape_asks_before_it_ends_the_game()
    {
        Road.Agree();
        Road.Until(static () => Road.Find<AccountAuthControlMirel>() is { m_choice.Active: true });
        // Escape reaches the sign-in only while its focus scope is on top; on failure the message
        // names the node that is there instead.
        Assert.True(Road.Find<AccountAuthControlMirel>()!.Node.Get<Kit.FocusScope>()!.IsTop, Kit.FocusScope.Top?.Node.Name);
        Press(KeyCode.Escape);
        Assert.NotNull(Road.Find<ResizableYesOrNoDialog>());
        // The second Escape only closes the question; the third opens it again, so that the first
        // button can confirm the exit.
        Press(KeyCode.Escape);
        Road.Until(static () => Road.Find<ResizableYesOrNoDialog>() is null);
        Press(KeyCode.Escape);
        Road.Find<ResizableYesOrNoDialog>()!.m_buttons[0].OnClick.Run();
        FrameLoop.Run(0.033);
        Assert.Equal(GAMEMODE.APP_EXIT, Road.Mode);
    }

    private static void Press(KeyCode key)
    {
        RawInput.InjectPress(key);
        FrameLoop.Run(0.033);
        FrameLoop.Run(0.033);
    }

    private static void PlayAsGuest()
    {
        Road.PlayAsGuest();
        Road.Until(static () => Road.Mode == GAMEMODE.NEWS);
    }

    /// <summary>
    /// Waits for the answer on a pool thread, so the blocked caller can't hold up the continuation.
    /// GetResult throws the original HttpRequestException instead of an AggregateException, which
    /// the check of the refused login relies on.
    /// </summary>
    private static string Ask(string url)
    {
        using var browser = new HttpClient();
        return Task.Run(() => browser.GetStringAsync(url)).GetAwaiter().GetResult();
    }
}
