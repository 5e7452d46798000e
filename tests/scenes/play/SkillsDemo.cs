/*
 * Plays one fight as a chain of acts, in which each act starts from what the one before it left: a
 * finger still down, a target still chosen, a world already entered. State is set on the server
 * through Play.OnServer, and Play.Until then waits until the client shows the change, because the
 * two do not move in step. Checks between the acts read the client at that moment, so moving an
 * act also changes what the next check sees.
 */
using Server;
using yxMobile;

namespace Scenes.Play;

/// <summary>A fight with the shortcuts and the action button, and a heal for somebody else.</summary>
public sealed class SkillsDemo : PlayDemo
{
    protected override string Language => Sample.Language;

    private static void Finger(TouchPhase phase)
    {
        // Began and Ended go out under the same touch id 0, so a Began without a later Ended would
        // leave the finger down for the acts that follow.
        Vector2 at = Widgets.Hand.On(Playthrough.Shortcut(1));
        RawInput.InjectTouch(0, at.X, at.Y, phase);
    }

    protected override void Steps()
    {
        Act("a boar is chosen", () =>
        {
            Play.OnServer(static me => me.SetLevel(3));
            Play.Game.m_gameMenu.updateTrackingQuestInfo(["Trouble on the road", "Defeat boars 2 / 5"], "");
            Play.Until(() => Play.Game.m_myStatus.GetLevel() == 3);
            Play.Run(3);
            Monster boar = Play.Face("boar");
            // Health and maximum are raised together, so the boar stands at 4000 of 4000 and can
            // take the skills of the next acts, until "whom to heal" deals it all the health it
            // has left.
            Play.OnServer(_ => boar.Hp = boar.MostHp = 4000);
        });
        Act("a slot is held", () =>
        {
            // The finger stays down beyond the end of this act; the next act lifts it.
            Finger(TouchPhase.Began);
            Play.Run(1.2);
        });
        Act("a skill cools down", () =>
        {
            Finger(TouchPhase.Ended);
            Play.Until(() => Play.Game.isBattleMode());
            Play.Press(KeyCode.Digit4);
            Play.Until(() => Play.Game.m_myStatus.m_buff_detail is not null);
            Play.Run(1);
        });
        Act("a cast runs", () =>
        {
            Play.Press(KeyCode.Digit2);
            Play.Run(0.4);
        });
        Act("the button offers a burst", () =>
        {
            Play.OnServer(static me =>
            {
                me.State<Charge>().Add(me, Charge.Most);
            });
            // The condition acts as well as asks: on each poll where the action skill is not an
            // elemental charge it resets the choice, and then asks whether there is an action
            // skill.
            Play.Until(() =>
            {
                if (!Play.Game.m_autoSkill.getActionSkill().m_elementalCharge)
                {
                    Play.Game.m_autoSkill.reset(all: true);
                }
                return Play.Game.m_autoSkill.isActionSkill();
            });
            Play.Run(0.1);
        });
        Check("a line tells what the burst does", () =>
            MainScreen.Instance!.ShortcutPlace.Node.FindBelow("Hint")!.GetBelow<Label>()?.Text == Play.Game.m_autoSkill.getActionSkill().m_infoStr);
        Act("whom to heal", () =>
        {
            // The blow equals all the health the target has left, which ends the fight; the wait
            // below needs battle mode to be over.
            Play.OnServer(static me => me.Target!.Hurt(me, me.Target.Hp));
            Play.StandAt("player_1", 0, -3);
            Play.OnServer(static me => new HurtCommand().Run(me, ""));
            Play.Until(() => !Play.Game.isBattleMode() && Play.Game.getMyHp() < Play.Game.getMyMaxHp() / 2);
            Play.Press(KeyCode.Digit3);
            Play.Press(KeyCode.Right);
            Play.Run(0.3);
        });
        Act("the pad has the bar", () =>
        {
            Play.Press(KeyCode.Return);
            Play.Sticks(0.5, default);
            Play.WithShortcutTrigger(static () => { }, letsGo: false);
        });
        Act("the boss draws breath", () =>
        {
            Play.WithShortcutTrigger(static () => { });
            Play.OnServer(static me => me.SetLevel(15));
            Play.TravelTo("hollow");
            Monster drake = Play.Face("drake", distance: 260);
            Play.Press(KeyCode.Digit2);
            // While the client does not know the drake yet, the left side is null, and null > 0 is
            // false, so the wait simply goes on.
            Play.Until(() => Play.Objects.getObject(drake.Group, drake.Id)?.m_castAnimTimer > 0);
            Play.Run(1);
        });
        Check("its cast bar shows", () => Attacks
            .getCharacterNameBB(Play.Game.m_nowTargetGroup, Play.Game.m_nowTargetId)?.Node.GetBelow<SkillCastBar>()?.IsOn == true);
        Check("the server speaks the client's language", () => Play.Game.m_nowTargetName == MonsterKind.All.First(static kind => kind.Key == "drake").Name.In(Language));
    }
}
