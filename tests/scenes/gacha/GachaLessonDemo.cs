/*
 * Goes through the guided first play twice: once with the free play already used up, which ends in
 * an error and ends the lesson, and once to the prize. Return answers the messages, while Invite
 * has the server send the start and Open opens the window by a direct call. SetPlays changes the
 * server's count between the runs, so the second can succeed only after the first has put it back.
 */
using drawLib;
using Scenes.Menu;
using Scenes.Play;
using Scenes.Shops;
using yxMobile;
using static Wire.ProtocolIds;

namespace Scenes.Gacha;

/// <summary>A newcomer's guided first play, by keys alone from the invitation to the last message.</summary>
public sealed class GachaLessonDemo : ShopPlay
{
    protected override void Steps()
    {
        Act("a play that fails", () =>
        {
            Invite();
            Open();
            Press(KeyCode.Return);
            Play.Run(1.5);
            Press(KeyCode.Return);
            // Changed between the two Returns: the client has already offered the free play, and
            // the server now counts it as used, so the confirmed play is refused.
            SetPlays(1); // the free one is gone
            Press(KeyCode.Return);
            Play.Until(static () => Playthrough.Find<DressUpGachaControl>()?.m_mode == DressUpGachaControl.Mode.ERROR, 20);
            Play.Run(1);
        });
        Act("leads out of the window", () =>
        {
            Press(KeyCode.Return);
            Play.Run(1);
            // Gives the free play back for the second run.
            SetPlays(0);
        });
        Check("and ends the lesson", () => IsInField && Play.Game.getGachaTutorialState() == GachaTutorialStatus.State.NONE);
        Act("the invitation", Invite);
        Act("what it is about", Open);
        Act("this button", () =>
        {
            Press(KeyCode.Return);
            Play.Run(1.5);
        });
        Act("back from the page about it", () =>
        {
            // Called directly in place of a return from the web page, so the lesson goes on
            // without a browser.
            Play.Game.m_dressUpGachaWindow.resumeOpenWeb();
            Play.Run(1);
        });
        Act("sure?", () => Press(KeyCode.Return));
        Act("the prize", () =>
        {
            Press(KeyCode.Return);
            Play.Until(static () => Playthrough.Find<DressUpGachaResultControl>() is { IsOn: true }, 20);
            Play.Run(2);
        });
        Act("on your own", () =>
        {
            Press(KeyCode.Return);
            Play.Run(1.5);
        });
        // Looks at both sides: the focus has come to a play button, and the server has recorded
        // the lesson as learned.
        Check("the next play is the player's choice", () => EventCamera.Hovered?.Get<GachaPlayButton>() is not null
            && Play.OnServer(static me => me.Roster.State<Server.GachaAccount>().HasLearned));
    }

    private void Invite()
    {
        // Sent by hand, so the lesson can be started again in the same session, whatever the
        // account has done before.
        Play.OnServer(static me => me.Player!.Send(SV_GACHA_TUTORIAL_STATUS_NOTIFY, static to => to.Number("state", (int)GachaTutorialStatus.State.START)));
        Play.UntilGuidance(MenuNavi.Mode.GachaNavi);
    }

    private void Open()
    {
        Play.Press(KeyCode.Return);
        // The window may be opened only once the accepted invitation has brought the state to
        // WAIT.
        Play.Until(() => Play.Game.getGachaTutorialState() == GachaTutorialStatus.State.WAIT, 10);
        Play.Run(0.5);
        Play.Game.openDressUpGachaWindow(0);
        Play.Until(static () => Playthrough.Find<ZQDialogResult>() is not null, 20);
        Play.Run(1);
    }

    /// <summary>
    /// Touches only the tutorial kind of the dress-up gacha; the counts of other kinds stay as they
    /// are.
    /// </summary>
    private void SetPlays(int plays) => Play.OnServer(me =>
        me.Roster.State<Server.GachaAccount>().Of(Server.GachaKind.Find(Server.GachaType.DressUp, Server.GachaKind.Tutorial)!).Plays = plays);
}
