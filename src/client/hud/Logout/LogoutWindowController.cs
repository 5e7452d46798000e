/*
 * Runs the logout as four coroutines which Run starts together: LogOut talks to the server,
 * ForceClose limits the whole wait, Grow and AnimateTent only draw. LogOut waits for the key, then
 * for the seconds to stay, sends the request and waits until setLogoutCmdReceived(true) is called
 * from outside. LogOut or ForceClose then leaves through OpenPlayDiary. Until the message is
 * hidden, keyEventProceed can stop all of it and destroy the window.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Says goodbye to the server: it gives a key, the player has some seconds to stay, then the request goes out.</summary>
public sealed class LogoutWindowController : Behaviour
{
    public const string Path = "prefabs/orvLUMO/Logout/LogoutWindow";

    private const string m_gameModeName = "CLogoutWindow";

    /// <summary>Seconds: for the player to stay, and until the game leaves a silent server without an answer.</summary>
    private const float m_autoLogoutTime = 3, m_forceCloseTime = 15;

    private const int LoggedOut = 2;

    /// <summary>Seconds: the screen grows from its middle, and the camp rests when it is complete.</summary>
    private const float m_clipAnimTime = 0.6f, m_tentAnimDelay = 1;

    private const float m_tentAnimFPS = 3;
    private const int Overhang = 20;

    private readonly Panel m_panel;
    private readonly Label m_msgLabel;

    /// <summary>They appear one after the other.</summary>
    private readonly Sprite[] m_tentAnimSprites;

    /// <summary>
    /// Which of the two instructions Tell wrote last; Frame compares it with the present input
    /// device.
    /// </summary>
    private bool _padText;

    /// <summary>Real time.</summary>
    private double _began;

    private LogoutWindowController(Node root)
    {
        m_panel = root.Panel();
        (m_panel.Clips, m_panel.BaseClip) = (true, new(0, 0, 1, 1));
        Box night = root.Add("Night").Add(new Box { Colour = Tones.InkDeep with { A = 0.94f } }).Touch();
        // The dark ground reaches 20 units past each side of the UI root, so no bright edge is
        // left around the window.
        night.AnchorTo(ZQUITools.FindUIRoot(false), -Overhang, -Overhang, Overhang, Overhang);
        root.Add<FocusScope>();
        Sprite Part(string picture, int x, int y, int size) => root.Add(picture).Sprite(picture, 2).At(x, y, size, size);
        Part("logout_moon", -150, 160, 56);
        Part("logout_tent", -20, 70, 150);
        Part("logout_fire", 100, 30, 64);
        m_tentAnimSprites = [Part("logout_sleep", 50, 130, 24), Part("logout_sleep", 84, 158, 34), Part("logout_sleep", 128, 192, 46)];
        // Hides the sleep signs until AnimateTent shows the first.
        ShowTentFrames(0);
        root.Text("Title", Texts.LOGOUT_TITLE, TextStyle.Number, Tones.OnInk.Title, 0, -60);
        m_msgLabel = root.Text("Message", "", TextStyle.Button, Tones.OnInk.Main, 0, -116);
    }

    public bool isLogoutWait { get; private set; }

    public bool isLogoutCmdReceived { get; private set; }

    /// <summary>The instruction shows as long as the request has not gone out.</summary>
    private bool CanStay => m_msgLabel.Node.Active;

    /// <summary>
    /// The constructor starts nothing, so this must follow it. The flags are reset before the
    /// coroutines start, because LogOut and ForceClose read isLogoutCmdReceived.
    /// </summary>
    public void Run()
    {
        (isLogoutWait, isLogoutCmdReceived, _began) = (false, false, FrameTime.RealNow);
        Tell();
        Run(LogOut(Game, Requests));
        Run(ForceClose());
        Run(Grow());
        Run(AnimateTent());
    }

    public void setLogoutCmdReceived(bool recv) => isLogoutCmdReceived = recv;

    /// <summary>A touch or the way back stays in the world.</summary>
    public bool keyEventProceed(MultiKeyInput keys)
    {
        bool isGrown = FrameTime.RealNow - _began > m_clipAnimTime; // before that a touch is the one which has opened it
        // The way back works at once, a touch only after 0.6 s. Once the request is out, neither
        // does anything.
        if (CanStay && ((isGrown && InputPoller.isSimpleTouchUp()) || keys.oneCheckBack()))
        {
            Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Cancel);
            // Stops LogOut before the node goes, so that no request follows the decision to stay.
            StopAll();
            Scene.Destroy(Node);
        }
        // The key counts as handled even when it changed nothing.
        return true;
    }

    public void startDamageMeEffect(int attackGroupId, int attackCharaId) => Game.addSystemMessage(Texts.LOGOUT_ATTACKED, 255, 0, 0, 255);

    public void OpenPlayDiary()
    {
        Scene.Destroy(Node);
        Guard.Run(this, m_gameModeName, static w => Game.setGameMode(GameDataSet.GAMEMODE.GO_PLAYDIARY, m_gameModeName));
    }

    protected override void Frame()
    {
        // Rewrites the text only when the player changes between pad and touch, and no longer once
        // it is hidden.
        if (CanStay && _padText != InputPoller.ShowsPad)
        {
            Tell();
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new LogoutWindowController(root)));

    private void Tell()
    {
        _padText = InputPoller.ShowsPad;
        m_msgLabel.Text = _padText ? GPadBtnBadge.ReplaceString(Texts.LOGOUT_STAY_PAD) : Texts.LOGOUT_STAY;
    }

    private IEnumerator Grow()
    {
        // Has no end: after 0.6 s the progress stays at 1, and the clip goes on following a
        // changed screen size. At 0.3 s the easing gets 0.5.
        for (float time = 0; ; time += FrameTime.RealDelta)
        {
            Vector2 whole = UiRoot.ScreenSize + new Vector2(2 * Overhang);
            Vector2 size = Vector2.Lerp(Vector2.One, whole, Times.EaseOut.At(Math.Min(time / m_clipAnimTime, 1)));
            m_panel.BaseClip = new(0, 0, size.X, size.Y);
            yield return null;
        }
    }

    private IEnumerator AnimateTent()
    {
        // One round takes about 2 s: one, two and three signs for 1/3 s each, then 1 s with none.
        Wait step = Wait.Seconds(1 / m_tentAnimFPS), rest = Wait.Seconds(m_tentAnimDelay);
        while (true)
        {
            for (int count = 1; count <= m_tentAnimSprites.Length; count++)
            {
                ShowTentFrames(count);
                yield return step;
            }
            ShowTentFrames(0);
            yield return rest;
        }
    }

    private void ShowTentFrames(int count)
    {
        for (int i = 0; i < m_tentAnimSprites.Length; i++)
        {
            m_tentAnimSprites[i].Enabled = i < count;
        }
    }

    private IEnumerator LogOut(GameDataSet game, SendMessage sender)
    {
        // The old key must go before the request, because the loop below takes a key of any length
        // above 0 as the answer.
        game.setLogoutKey("");
        // Sent in hundredths of a second: 3 becomes 300.
        sender.logoutSeqStartRequest((int)(m_autoLogoutTime * 100));
        sender.clientGameResultRequest();
        while (game.logoutKey.Length == 0)
        {
            yield return null;
        }
        // Counts from the arrival of the key, not from the opening of the window.
        yield return Wait.RealSeconds(m_autoLogoutTime);
        // Ends CanStay before the request goes out, so a sent request can no longer be cancelled
        // by touch or key.
        m_msgLabel.Node.Active = false;
        sender.logoutRequest(game.logoutKey, "AutoLogout");
        isLogoutWait = true;
        Options.setLastGameState(LoggedOut);
        Options.save(force: false);
        while (!isLogoutCmdReceived)
        {
            yield return null;
        }
        OpenPlayDiary();
    }

    private IEnumerator ForceClose()
    {
        // Counts from Run and so includes the wait for the key and the 3 s to stay. If the key
        // comes at once, about 12 s remain for the answer; if no key comes, the game leaves
        // without having sent the request.
        yield return Wait.RealSeconds(m_forceCloseTime);
        if (!isLogoutCmdReceived)
        {
            OpenPlayDiary();
        }
    }
}
