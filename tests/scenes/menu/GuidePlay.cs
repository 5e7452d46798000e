using drawLib;
using Scenes.Play;
using yxMobile;

namespace Scenes.Menu;

/// <summary>Waiting for guidance and reading it, for scenes and tests.</summary>
public static class GuidePlay
{
    /// <summary>Seconds after which every guidance takes presses.</summary>
    private const double Guard = 1.2, KeyGuard = 1;

    private const int Patience = 20;

    public static MenuNavi Navi(this Playthrough play) => play.Game.m_gameMenu.m_menuNavi;

    public static void UntilLesson(this Playthrough play, EasyMoveNaviControl.Type type)
    {
        play.Until(() => Playthrough.Find<EasyMoveNaviControl>()?.m_type == type, Patience);
        play.Run(Guard);
    }

    public static void UntilGuidance(this Playthrough play, params MenuNavi.Mode[] modes)
    {
        play.Until(() => modes.Contains(play.Navi().m_mode), Patience);
        play.Run(Guard);
    }

    /// <summary>Follows the guide to the first points for attributes, whose lesson is taken as done, and comes back.</summary>
    public static void FollowToPoints(this Playthrough play)
    {
        play.OnServer(static me => Server.Tutorials.End(me, Server.Tutorial.AttributePoints));
        play.Run(0.5);
        play.OpenMenu();
        play.ClickEntry(MenuIds.Character);
        play.ClickEntry(MenuIds.StatAllocation);
        play.Run(1);
        play.BackToField();
    }

    /// <summary>Presses the select key until the running guidance is over.</summary>
    public static void ReadOn(this Playthrough play)
    {
        int queued = play.Navi().getActionQueueCount();
        for (int presses = 0; presses < 4 && play.Navi().getActionQueueCount() >= queued; presses++)
        {
            play.Run(KeyGuard);
            if (play.Navi().enable)
            {
                play.Press(KeyCode.Return); // in the field it would begin a fight
            }
            play.Run(0.3);
        }
    }
}
