using static yxMobile.DrawNameColorUtility;

namespace gameMainParts;

/// <summary>One line that a character has said, for as long as it shows.</summary>
public sealed class BalloonData
{
    // The balloon pops in from below, rests, and then drifts up. Seconds, and units a second.
    private const float PopSeconds = 0.25f, PopSpeed = 50, RestSeconds = 5, DriftSpeed = 8, LongestDrift = 60;
    private const float BoardBalloonAlpha = 224 / 255f;

    public readonly long m_key;
    public readonly int m_characterGroupId, m_characterId;
    public readonly int m_logId, m_msgType;
    public readonly string m_name, m_groupName, m_platformViewId, m_msg;
    public readonly int m_groupNameColorIdx = INDEX_COLOR_BALLOON_GROUP_NAME;

    /// <summary>Of the line, as 0xAARRGGBB.</summary>
    public readonly int m_color;
    public readonly DateTime m_chatTime;

    /// <summary>The balloon over the speaker's head is in view in this frame.</summary>
    public bool m_show;

    /// <summary>It will not show at the edge of the screen any more.</summary>
    public bool m_drawEnd;
    public float m_elapsedSec;

    public BalloonData(ChatLine line, int characterGroupId)
    {
        m_key = SearchCharaList.makeKey(characterGroupId, line.TalksCharacterId);
        m_characterGroupId = characterGroupId;
        m_characterId = line.TalksCharacterId;
        m_logId = line.LogId;
        m_msgType = line.MsgType;
        m_name = line.Name;
        m_groupName = line.GroupName;
        m_platformViewId = line.TalksPlatformViewId;
        m_msg = line.Text;
        m_color = Graphics.getColorOfRGB(line.R, line.G, line.B);
        m_chatTime = line.ChatTime;
    }

    public required bool m_isMe { get; init; }
    public required int m_nameColorIdx { get; init; }

    /// <summary>Of the balloon, as 0xAARRGGBB. With 0 the balloon takes the line's colour, and the text is dark.</summary>
    public required int m_subColor { get; init; }
    public required float m_showSec { get; init; }

    /// <summary>Where it was said, and how far near chat carries; 0 for everywhere.</summary>
    public required Vector3D m_pos { get; init; }
    public required int m_range { get; init; }

    private CharacterNameBB? Board => Attacks.isEnable3DNameBillboard() ? Attacks.getCharacterNameBB(m_characterGroupId, m_characterId) : null;

    private Colour TextColour => m_subColor == 0 ? Tones.OnPaper.Main : Graphics.getFloatColorOfColor(m_color).WithAlpha(1);

    private Colour BalloonColour => Graphics.getFloatColorOfColor(m_subColor == 0 ? m_color : m_subColor).WithAlpha(1);

    /// <summary>A name in a balloon has the colour that it has as a target.</summary>
    public static int adjustNameColorIndex(int nameColorIdx) => nameColorIdx switch
    {
        0 or 1 or 2 => nameColorIdx + INDEX_COLOR_PC_TARGET_NORMAL,
        7 or 9 => 8,
        10 or 12 => 11,
        14 or 16 => 15,
        17 or 20 => 19,
        _ => nameColorIdx,
    };

    /// <param name="balloonShowExtendSec">The least time for the lines of others.</param>
    /// <returns>False when its time is up.</returns>
    public bool checkShowTime(int balloonShowExtendSec) => m_elapsedSec < m_showSec || (!m_isMe && m_elapsedSec < balloonShowExtendSec);

    public void addShowTime(float seconds) => m_elapsedSec += seconds;

    public int getDiffSec(DateTime now) => (int)(now - m_chatTime).TotalSeconds;

    public void setShow(bool show) => m_show = show;

    public float getHeight() => m_show ? Board?.GetChatBalloonHeight() ?? 0 : 0;

    public void proceed(float flameTime)
    {
        addShowTime(flameTime);
        Board?.SetChatBalloonOffsetY(m_elapsedSec < PopSeconds
            ? (int)((PopSeconds - m_elapsedSec) * PopSpeed)
            : -Math.Clamp((m_elapsedSec - RestSeconds) * DriftSpeed, 0, LongestDrift));
    }

    /// <summary>Shows the line over the speaker's head.</summary>
    public void NameBBStartChatBalloon() => Board?.StartChatBalloon(
        m_name, getFloatColor(m_nameColorIdx), m_groupName, getFloatColor(m_groupNameColorIdx),
        m_msg, TextColour, BalloonColour.WithAlpha(BoardBalloonAlpha), bFlip: m_isMe, m_platformViewId);

    /// <summary>Hands the line to the balloons at the edge of the screen.</summary>
    public void ShowBalloonUI(bool showName) => CBalloonManager.ScreenBalloons?.Show(m_key, new()
    {
        name = showName ? m_name : "",
        nameColor = getFloatColor(m_nameColorIdx).WithAlpha(1),
        groupName = m_groupName,
        groupNameColor = getFloatColor(m_groupNameColorIdx).WithAlpha(1),
        message = m_msg,
        messageColor = TextColour,
        ballonColor = BalloonColour,
        isRight = m_isMe,
    });

    /// <summary>Destroys the balloon above the character.</summary>
    public void destory() => Board?.SetEnableChatBalloon(false);
}
