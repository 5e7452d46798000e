/*
 * Advances the zone-change screen by one frame according to m_task. TASK_INIT picks the background
 * and the clip through Begin, or goes straight to deletion. A normal change then waits for a
 * greeting before it walks on, while sky and raid keep their own clip running. The result of Step
 * is what proceed hands to its caller, and the out value tells proceed whether to refresh the
 * place name.
 */
using System.Globalization;

namespace yxMobile;

/// <summary>What the screen does in a frame.</summary>
public sealed partial class CAutoGreeting
{
    private const int LongestComment = 20;

    /// <summary>Shortens what a player wrote to a line of its beginning.</summary>
    public static string trimComment(string? src)
    {
        // Both the two characters backslash and n, and a full-width backslash with n, become real
        // line breaks.
        string text = (src ?? "").Replace("\\n", "\n").Replace("\uFF3Cn", "\n");
        // Only the first 20 characters are searched for a line break.
        int length = Math.Min(text.Length, LongestComment), line = text.AsSpan(0, length).IndexOf('\n');
        // The dots depend on the whole length, not on the cut: a 6-character text with a break
        // after 2 gives those 2 alone, while 25 characters with the same break give 2 and the
        // dots.
        return text[..(line < 0 ? length : line)] + (text.Length > LongestComment ? "..." : "");
    }

    private bool Step(out bool isLabelStale)
    {
        isLabelStale = true;
        switch (m_task)
        {
            case Task.TASK_INIT:
                if (Game.m_toZoneImageId == TUTORIAL_ZONE_ID || Game.m_createCharaChangeZone)
                {
                    // The deletion itself happens in the next frame's step; this frame already
                    // reports true.
                    changeTask(Task.TASK_DELETE);
                    return true;
                }
                Begin(Game);
                return false;
            case Task.TASK_WAIT_DL_AVATAR:
                return WaitForGreeting();
            case Task.TASK_DELETE:
                deleteObject();
                return true;
            case Task.TASK_WALK_BG_LOOP:
                KeepPlaying(Walk);
                return true;
            default:
                KeepPlaying(Sky);
                isLabelStale = false;
                // Sky and raid share the clip and have fixed labels, but only the raid reports
                // true here.
                return m_task == Task.TASK_RAIDBOSS;
        }
    }

    private void Begin(GameDataSet game)
    {
        GameMain.getInstance().setAppFooter(false);
        // Must come before the switch below, because it may turn m_type into TYPE_RAIDBOSS.
        settingBG();
        m_walkCount = 0;
        (Task task, string clip) = m_type switch
        {
            TYPE_RAIDBOSS => (Task.TASK_RAIDBOSS, Sky),
            TYPE_SKY => (Task.TASK_SKY_HIGH, Sky),
            _ => (game.isTutorialZone() ? Task.TASK_WALK_BG_LOOP : Task.TASK_WAIT_DL_AVATAR, Walk),
        };
        changeTask(task);
        Play(clip);
    }

    private bool WaitForGreeting()
    {
        // Counts the frames that find the clip stopped; KeepPlaying below starts it again, so this
        // is roughly the number of finished walks. With no animation each frame counts.
        m_walkCount += IsPlaying(Walk) ? 0 : 1;
        // The picture and the greeting's data are both needed; one alone keeps the wait going
        // unless the branch below ends it.
        if (m_imgAvatar is { } avatar && Game.m_greeting is { } greeting)
        {
            string name = greeting.Nickname;
            if (greeting.ClassName.Length > 0)
            {
                name += $" ({greeting.ClassName} Lv{greeting.Level.ToString(CultureInfo.InvariantCulture)})";
            }
            changeTask(Task.TASK_WALK_BG_LOOP);
            if (m_autoGreetingControl.Live())
            {
                m_autoGreetingControl.setAvater(avatar.texture, name, trimComment(greeting.Comment.Length > 0 ? greeting.Comment : Texts.GREETING_GLAD));
            }
        }
        else if (m_bGreetingLoaded || Game.m_nowGameMode != GameDataSet.GAMEMODE.ZONELOGIN && !Game.m_greetingPeople && m_walkCount >= WALK_COUNT_MIN)
        {
            // A set m_bGreetingLoaded ends the wait at once. Otherwise the mode must not be
            // ZONELOGIN, m_greetingPeople must be false, and the walk must have been counted three
            // times.
            changeTask(Task.TASK_WALK_BG_LOOP);
        }
        else
        {
            KeepPlaying(Walk);
        }
        return false;
    }
}
