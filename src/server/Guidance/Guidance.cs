using static Wire.ProtocolIds;

namespace Server;

/// <summary>
/// Leads a new character through its first minutes. The client shows its lessons when the menu level rises, so this mostly raises that:
/// first to the lessons, then to the first menus, and from there with the highest level that the character has reached in any class.
/// While something is after the character, all of this waits: nobody reads under attack.
/// </summary>
public sealed class Guidance : IFeature
{
    private const int FirstMenus = 3, BookMenu = 8, AllMenus = 9, LessonsSubLevel = 100;

    /// <summary>Seconds in the zone before the lessons begin, and until the first menus open.</summary>
    private const float LessonsAfter = 1, MenusAfter = 20;

    public static (int Level, int SubLevel) MenuLevelOf(Character me) =>
        me.Zone?.World.GuidesNewcomers != true ? (AllMenus, 0) : me.State<Newcomer>() switch
        {
            { Stage: NewcomerStage.Arrived } => (0, 0),
            { Stage: NewcomerStage.Learning } => (0, LessonsSubLevel),
            var newcomer => (Math.Clamp(newcomer.MenuLevel ??= me.State<Jobs>().HighestLevel(me), FirstMenus, AllMenus), 0),
        };

    /// <summary>Nobody is told of a book that is still closed to them.</summary>
    public static bool OpensBook(Character me) => MenuLevelOf(me).Level >= BookMenu;

    /// <summary>The client forgets its guidance with each zone, so what it has not acknowledged is sent again.</summary>
    public static void SeesZone(Character me)
    {
        Newcomer newcomer = me.State<Newcomer>();
        newcomer.SeesZone = true;
        newcomer.Sent.Clear();
    }

    public void Leaving(Character character) => character.State<Newcomer>().SeesZone = false;

    public void Resumed(Character character) => character.State<Newcomer>().SeesZone = true;

    public void Killed(Being by, Being victim)
    {
        if (by is Character me && victim is Monster && OpensBook(me))
        {
            TellOnce(me, FirstNotice.Loot);
        }
    }

    public void Step(LocalWorld world, float seconds)
    {
        foreach (Character me in world.GuidesNewcomers ? world.Characters : [])
        {
            Newcomer newcomer = me.State<Newcomer>();
            if (!newcomer.SeesZone)
            {
                continue;
            }
            newcomer.Seconds += newcomer.Stage == NewcomerStage.Adventuring ? 0 : seconds;
            if (me.State<HateList>().IsEmpty)
            {
                Advance(me, newcomer);
                newcomer.Unseen.Where(newcomer.Sent.Add).ToList().ForEach(notice => Send(me, notice));
            }
        }
    }

    private static void Advance(Character me, Newcomer newcomer)
    {
        int level = me.State<Jobs>().HighestLevel(me);
        NewcomerStage stage = level > 1 || newcomer.Seconds > MenusAfter ? NewcomerStage.Adventuring
            : newcomer.Seconds > LessonsAfter ? NewcomerStage.Learning
            : NewcomerStage.Arrived;
        bool rises = stage > newcomer.Stage;
        if (rises || level != (newcomer.MenuLevel ?? level))
        {
            newcomer.Stage = rises ? stage : newcomer.Stage;
            newcomer.MenuLevel = level;
            StatusImage.Send(me);
        }
        if (rises && newcomer.Seconds > MenusAfter)
        {
            TellOnce(me, FirstNotice.Fighting);
        }
    }

    private static void TellOnce(Character me, FirstNotice notice)
    {
        Newcomer newcomer = me.State<Newcomer>();
        if (me.Zone.World.GuidesNewcomers && !newcomer.Seen.Contains(notice.Acknowledgement) && !newcomer.Unseen.Contains(notice))
        {
            newcomer.Unseen.Add(notice);
        }
    }

    private static void Send(Character me, FirstNotice notice) => me.Player?.Send(SV_FIRST_NOTICE_EVENT_NOTIFY, to => to
        .Number("event", notice.Event)
        .Text16("values", notice.Text is { } text ? $"message={Uri.EscapeDataString(text.In(me.Player.Language))}" : ""));
}
