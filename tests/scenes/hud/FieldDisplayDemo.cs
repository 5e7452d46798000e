/*
 * Takes the field display of a running game through party gauges, buffs, notices, quest guidance
 * and the buff window, and then through several screen sizes. Only the level comes from the
 * server; the other states are written straight into the client with the helpers of FieldSamples.
 * The steps build on one another, so the resized screens still show what the earlier steps have
 * put there.
 */
using Scenes.Play;
using yxMobile;
using static Scenes.Hud.FieldSamples;

namespace Scenes.Hud;

/// <summary>The field display in the running game, on screens of each shape.</summary>
public sealed class FieldDisplayDemo : PlayDemo
{
    protected override void Steps()
    {
        Act("a party and a boar", () =>
        {
            Play.OnServer(static me => me.SetLevel(24));
            // The level is set on the server and arrives later, so the script waits for the
            // client's copy before it goes on.
            Play.Until(() => Play.Game.m_myStatus.GetLevel() == 24);
            Play.Run(0.5);
            Play.JoinParty();
            Play.Press(KeyCode.Right);
            Play.Press(KeyCode.Right);
            Play.Game.m_myStatus.SetBuffs(1, 5, 34, 18);
            Play.Run(0.5);
        });
        Act("a member's buffs, and news", () =>
        {
            // Joining again replaces the whole party. This first name holds colour marks, a line
            // mark and 10,000 letters, so the gauge has to show it as plain text and keep it
            // within its width.
            Play.JoinParty("[FF0000]System[-]\n@n" + new string('W', 10_000));
            Play.Game.m_myStatus.SetBuffs(1, 2, 3, 4, 5, 6, 7, 8, 9);
            BriefNotices.add("The connection is unsteady.", 255, 255, 255);
            AdventureNotifier_Base news = AdventureNotifier_Controler.CreateWindow()!.GetNotifier(CAdventureNotifier.EFFECT_TYPE.REGIST_MONSTER)!;
            news.SetMessage("Moss Boar");
            news.Node.Active = true;
            Widgets.Hand.Point(Widgets.Hand.On(Display.partyStatus[1].Node.GetBelow<BuffController>()!.Node));
            // The button is held down for 1.2 seconds over a member's buffs, and released only
            // after the range notice has been shown, so both are on the screen together.
            RawInput.InjectKey(KeyCode.Mouse0, true);
            Play.Run(1.2);
            gameMainParts.SimplePopInfo.TellOutOfRange();
            Play.Run(0.1);
            RawInput.InjectKey(KeyCode.Mouse0, false);
            // The notifier was made by hand in this step, so it is removed by hand too, through
            // the controller above it, or it would stay over all later steps.
            Scene.Destroy(news.Node.GetAbove<AdventureNotifier_Controler>()!.Node, 0.01f);
        });
        Act("the way to a quest's aim", () =>
        {
            // Brings back the default names, so the very long one does not reach the later
            // pictures.
            Play.JoinParty();
            // The tracked quest aims at the group and character that are the present target, and
            // one path point is enough to give the guidance a way to show.
            PlayerDataSet me = Play.Game.m_myStatus;
            (me.m_trackingQuestId, me.m_trackingTargetGroupId, me.m_trackingTargetCharacterId) = (1, Play.Game.m_nowTargetGroup, Play.Game.m_nowTargetId);
            (me.m_trackingTargetPosX, me.m_trackingTargetPosZ) = (1, 1);
            Play.Game.m_naviPathData = new() { m_posList = [new()] };
            Play.Run(0.7);
        });
        Act("the own buffs", () =>
        {
            Play.Game.openBuffDetailsWindow();
            Play.Run(0.5);
            CBuffDetailsWindow window = Play.Game.m_buffDetailsWindow;
            // The window is already open when its content is replaced: it is cleared for three
            // rows, rows 0 to 2 are filled, and updateBuffList comes last so that it works on the
            // complete set. The second text repeats 21 characters nine times, 189 in all, to test
            // a long description.
            window.clearBuffList(3);
            window.setBuffDetail_Normal(0, new(1, 1, 0, "Tailwind", 34, 0, "You run 20% faster.", 0, 18, null, -1));
            window.setBuffDetail_Normal(1,
                new(2, 2, 0, "Lantern's blessing", 1, 0, string.Concat(Enumerable.Repeat("Defence rises by 10. ", 9)), 125, 7,
                new(2027, 1, 5, 4, 0, 0), -1));
            window.setBuffDetail_Normal(2, new(3, 3, 0, "Poison", 10, 0, "You lose HP with each step.", -1, -1, null, 30));
            window.updateBuffList();
            Play.Run(0.3);
        });
        Act("by pad", () =>
        {
            Play.Press(KeyCode.Backspace);
            Play.Run(0.3);
            Play.Press(GamePadButton.Right);
            Play.Run(0.5);
        });
        Act("21 to 9", () => Resize(1260, 540));
        Act("4 to 3", () => Resize(960, 720));
        Act("small", () =>
        {
            Play.Game.m_gameMenu.ChangeMainScreenShowMode();
            Resize(1280, 720);
        });
        Act("on a large screen", () =>
        {
            // The mode is changed a second time here, before the resize, so the large screen does
            // not keep the mode chosen for the small one.
            Play.Game.m_gameMenu.ChangeMainScreenShowMode();
            Resize(1920, 1080);
        });
        Act("as before", () => Resize(1280, 720));
    }

    /// <summary>The marks in a player's name are shown as the letters that they are.</summary>
    protected override bool IsMeant(string fault) => fault.Contains("[FF0000]System", StringComparison.Ordinal);

    private void Resize(int width, int height)
    {
        // The layout needs some frames after the new size, so the game runs on before the step
        // ends.
        Host.Resize(width, height);
        Play.Run(0.4);
    }
}
