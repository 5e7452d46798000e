/*
 * Drives the consent screen with injected keys, as a player without a pointer would, and checks
 * where the cursor goes, which links open and when the consent is stored. Press turns a key into
 * frames, Frame runs the input and the screen, and At tells which control has the cursor.
 * App.Browser is replaced by a function that notes the address, so no real browser opens.
 */
using Engine;
using Widgets;
using util;
using wrap;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class ConsentTests : IDisposable
{
    private readonly OwnDataFolder _data = new();
    private readonly GameBench _game = new();
    private readonly List<string> _opened = [];
    private readonly Kiyaku _screen;

    public ConsentTests()
    {
        RawInput.Reset();
        ORV_url.loadAccessUrl(ORV_url.getCurrentAccessType(), isReload: false);
        App.Browser = url =>
        {
            _opened.Add(url);
            return true;
        };
        UiRoot.Open();
        _screen = ZQUITools.OpenPrefab(null, Template.Find(Kiyaku.Template))!.Get<Kiyaku>()!;
        // The 3 is the version of the text; it must come back as the accepted version once the
        // player agrees.
        _screen.SetMessage(3, "Title", "Text");
        Frame();
    }

    public void Dispose()
    {
        // The screen goes first, while the game and the data folder it uses still exist.
        Scene.Clear();
        App.Browser = null;
        _game.Dispose();
        _data.Dispose();
    }

    [Fact]
    public void Keys_reach_everything_but_yes_only_after_the_check_box()
    {
        Assert.Equal(("Title", "Text"), (_screen.m_title.Text, _screen.m_message.Text));
        BootOption.setAppliLanguage("zh-tw", "zh-tw");
        // The cursor starts on the first link, so Return opens it, and Down then Return opens the
        // second. Both ask for lang=en although the game's language is zh-tw.
        Press(KeyCode.Return);
        Press(KeyCode.Down, KeyCode.Return);
        Assert.Equal(2, _opened.Count(static url => url.Contains("lang=en", StringComparison.Ordinal)));
        // Right does not leave the check box while it is empty. After Return has ticked it, the
        // same key reaches BtnYes.
        Press(KeyCode.Down, KeyCode.Right);
        Assert.Equal("Agree", At());
        Press(KeyCode.Return, KeyCode.Right);
        Assert.Equal("BtnYes", At());
        Press(KeyCode.Return);
        Assert.Equal((true, 3, true), (_game.Game.isUserPolicyAgree(), RecordStore.loadUserPolicyAcceptedVersion(), _screen.m_loading.Active));
        // The language is static, so it is set back for the tests that follow.
        BootOption.setAppliLanguage("ja", "ja");
    }

    [Fact]
    public void No_says_that_the_consent_is_needed_and_leads_back()
    {
        Press(KeyCode.Down, KeyCode.Down, KeyCode.Left, KeyCode.Return);
        Assert.Equal((false, true), (_screen.m_mainWindow.Active, _screen.m_subWindow.Active));
        Press(KeyCode.Return);
        Assert.Equal((true, false, "BtnNo"), (_screen.m_mainWindow.Active, _screen.m_subWindow.Active, At()));
        Assert.False(_game.Game.isUserPolicyAgree());
        // Tapping the button directly goes round the cursor, so this shows that the button itself
        // refuses while the box is empty.
        _screen.TapYesButton();
        Assert.False(_game.Game.isUserPolicyAgree());
    }

    [Fact]
    public void Without_a_browser_the_notice_has_the_keys()
    {
        App.Browser = static _ => false;
        Press(KeyCode.Return);
        Assert.True(OpenWebUtil.IsAsking);
        // Down goes to the notice and not to the screen behind it, so the cursor is still on
        // TermsLink when Escape closes the notice.
        Press(KeyCode.Down, KeyCode.Escape);
        Assert.Equal((false, true, "TermsLink"), (OpenWebUtil.IsAsking, _screen.m_mainWindow.Active, At()));
        Press(KeyCode.Down);
        Assert.Equal("PolicyLink", At());
    }

    /// <summary>
    /// There is one cursor mark per control and exactly one may be active; the name of its parent
    /// is the control's.
    /// </summary>
    private string At() => Assert.Single(_screen.m_cursor, static c => c.Active).Parent!.Name;

    private void Press(params KeyCode[] keys)
    {
        // Press and release get a frame each, or the same key twice in a row could not count as
        // two presses.
        foreach (KeyCode key in keys)
        {
            RawInput.InjectKey(key, true);
            Frame();
            RawInput.InjectKey(key, false);
            Frame();
        }
    }

    private static void Frame()
    {
        new MultiKeyInput().postProceed();
        // The poller is hooked up for this one run only, so it never stands twice in the event
        // stage.
        FrameLoop.On(FrameStage.Events, InputPoller.UpdateEvent);
        FrameLoop.Run(0.033);
        FrameLoop.Remove(FrameStage.Events, InputPoller.UpdateEvent);
    }
}
