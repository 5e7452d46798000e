namespace gameMainParts;

/// <summary>
/// Shows what characters say: over the speaker's head, or one line after the other at the edge of the screen when the speaker is not in
/// view.
/// </summary>
public sealed class CBalloonManager : IModeGameMainObserver, IDrawObjectObserver
{
    public const int BALLOONTYPE_NONE = 0, BALLOONTYPE_NORMAL = 1;

    /// <summary>For a line that brings no time of its own.</summary>
    public const int DEFAULT_SHOW_SEC2 = 30;

    /// <summary>Seconds: the mouth opens or closes once for each letter, and stops in the end.</summary>
    private const float SpeakStep = 0.1f, LongestSpeech = 5;

    /// <summary>At most one for each character.</summary>
    private readonly Dictionary<long, BalloonData> m_balloonMap = [];

    /// <summary>The same balloons, the oldest first.</summary>
    private readonly List<BalloonData> m_drawTopList = [];

    /// <summary>By a map or a draw.</summary>
    private static bool IsFieldCovered => Camera.Main is { Mask: 0 } || Game.m_gacha2Window.m_gacha2Window is { HidesField: true };

    internal static BalloonUIController? ScreenBalloons => MainScreen.Instance?.ballonControl;

    public static void SetVisibleToolkitBalloonAll(bool visible) => ScreenBalloons?.SetVisibleAll(visible);

    [Spare]
    public static void SetVisibleToolkitBalloon(long key, bool visible) => ScreenBalloons?.SetVisible(key, visible);

    /// <summary>It shows, or waits for its turn.</summary>
    public static bool HasToolkitBalloon(long key) => ScreenBalloons?.HasOrAwaits(key) == true;

    /// <summary>Shows a line in place of the speaker's last one. The mouth moves even when the line is refused.</summary>
    /// <param name="checkTime">Refuses a line that is too old, or not newer than the one that shows.</param>
    /// <param name="subColor">Of the balloon, as 0xAARRGGBB; 0 for none.</param>
    /// <param name="showSec">0 for the usual time.</param>
    /// <param name="pos">Where it was said.</param>
    /// <param name="range">How far near chat carries; 0 for everywhere.</param>
    public bool addBalloon(ChatLine line, bool checkTime, int characterGroupId, int subColor, int showSec, Vector3D pos, int range)
    {
        int speaker = line.TalksCharacterId;
        bool isMe = characterGroupId == GameDataSet.OBJECT_GROUP_PC && speaker == Game.m_myCharacterId;
        StartSpeakAnim(isMe, characterGroupId, speaker, line.Text);
        if (!Game.isEnableChatBalloonUI() || line.BalloonType == BALLOONTYPE_NONE || !Options.isShowChatBalloon())
        {
            return false;
        }
        var balloon = new BalloonData(line, characterGroupId)
        {
            m_isMe = isMe,
            m_nameColorIdx = BalloonData.adjustNameColorIndex(NameColourOf(characterGroupId, speaker)),
            m_subColor = subColor,
            m_showSec = showSec == 0 ? DEFAULT_SHOW_SEC2 : showSec,
            m_pos = new(pos),
            m_range = range,
        };
        if (checkTime && IsStale(balloon))
        {
            return false;
        }
        deleteBalloon(characterGroupId, speaker);
        balloon.NameBBStartChatBalloon();
        balloon.ShowBalloonUI(showName: !isMe);
        m_balloonMap.Add(balloon.m_key, balloon);
        m_drawTopList.Add(balloon);
        return true;
    }

    public void deleteBalloon(int characterGroupId, int characterId)
    {
        if (m_balloonMap.Remove(SearchCharaList.makeKey(characterGroupId, characterId), out BalloonData? balloon))
        {
            balloon.destory();
            m_drawTopList.Remove(balloon);
            ScreenBalloons?.Delete(balloon.m_key);
        }
    }

    public BalloonData? findBalloon(int characterGroupId, int characterId) =>
        m_balloonMap.GetValueOrDefault(SearchCharaList.makeKey(characterGroupId, characterId));

    /// <summary>Before the name boards of a frame tell which balloons are in view.</summary>
    public void hideAll()
    {
        foreach (BalloonData balloon in m_drawTopList)
        {
            balloon.setShow(false);
        }
    }

    /// <param name="show">Its name board is in view.</param>
    public void setShow(int characterGroupId, int characterId, bool show)
    {
        if (findBalloon(characterGroupId, characterId) is { } balloon)
        {
            bool tooFar = balloon.m_msgType == CMessageWindow.MESSAGETYPE_NEAR && balloon.m_range > 0
                && balloon.m_pos.getDistanceXZ(Game.m_myPos) > balloon.m_range;
            balloon.setShow(show && Lasts(balloon) && !tooFar);
        }
    }

    /// <returns>0 unless a balloon shows over the character's head.</returns>
    public float getBalloonHeight(int characterGroupId, int characterId) => findBalloon(characterGroupId, characterId)?.getHeight() ?? 0;

    /// <summary>A character that speaks already has got a name board.</summary>
    public void NameBBStartChatBalloon(int characterGroupId, int characterId)
    {
        if (findBalloon(characterGroupId, characterId) is { } balloon && Lasts(balloon))
        {
            balloon.NameBBStartChatBalloon();
        }
    }

    public void StartSpeakAnim(bool isMe, int characterGroupId, int characterId, string message)
    {
        ORVPlayerCharacter? model = isMe ? Game.m_myCharacter : Objects.getChara(characterGroupId, characterId)?.m_sprite;
        if (model is not null && model.isModelCreatedAll() && model.isActiveInScene())
        {
            int letters = message.Length == 2 ? 3 : message.Length; // or the mouth would open only once
            model.startSpeak(Math.Min(LongestSpeech, (letters + 1) * SpeakStep), SpeakStep);
        }
    }

    /// <summary>Destroys the balloons above characters. What waits at the edge of the screen plays out by itself.</summary>
    public void destoryBalloonAll()
    {
        foreach (BalloonData balloon in m_drawTopList)
        {
            balloon.destory();
        }
        m_balloonMap.Clear();
        m_drawTopList.Clear();
    }

    public void cleanup() => destoryBalloonAll();

    public void exit() => destoryBalloonAll();

    public void proceed(float flameTime)
    {
        for (int i = m_drawTopList.Count - 1; i >= 0; i--)
        {
            BalloonData balloon = m_drawTopList[i];
            balloon.proceed(flameTime);
            if (balloon.m_drawEnd && !Lasts(balloon))
            {
                deleteBalloon(balloon.m_characterGroupId, balloon.m_characterId);
            }
        }
    }

    /// <summary>A line leaves the edge of the screen as soon as the player can read it over the speaker's head.</summary>
    public void draw(Graphics g, int drawType, int dcFlags)
    {
        const int Cutscene = IModeGameMainObserverDCF.DCF_CUTSCENE | IModeGameMainObserverDCF.DCF_CUTSCENE_FADE;
        bool allowed = !Game.IsScreenShotMode && Options.isShowChatBalloon() && Options.getBalloonShowTopListSec() > 0 && (dcFlags & Cutscene) == 0;

        SetVisibleToolkitBalloonAll(!IsFieldCovered);
        foreach (BalloonData balloon in m_drawTopList)
        {
            if (balloon.m_drawEnd)
            {
                continue;
            }
            if (allowed && (!balloon.m_show || Game.isImeOn()) && HasToolkitBalloon(balloon.m_key))
            {
                break; // the next ones are judged when it is their turn
            }
            balloon.m_drawEnd = true;
            ScreenBalloons?.Delete(balloon.m_key);
        }
    }

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }

    public void createNotify(DrawObjectManagerObject dobj)
    {
    }

    public void updateNotify(DrawObjectManagerObject dobj)
    {
    }

    public void deleteNotify(DrawObjectManagerObject dobj) => findBalloon(dobj.m_characterGroupId, dobj.m_characterId)?.setShow(false);

    private bool Lasts(BalloonData balloon) => balloon.checkShowTime(Options.getBalloonShowExtendSec());

    private bool IsStale(BalloonData balloon)
    {
        DateTime now = Utilzq3d.FromUnixTime(JavaSystem.wallTimeMillis() / 1000);
        if (balloon.getDiffSec(now) > balloon.m_showSec)
        {
            return true;
        }
        return m_balloonMap.TryGetValue(balloon.m_key, out BalloonData? shown) &&
            (shown.m_chatTime > balloon.m_chatTime
                || (shown.m_chatTime == balloon.m_chatTime && shown.m_logId == balloon.m_logId && shown.m_msgType == balloon.m_msgType));
    }

    private int NameColourOf(int groupId, int characterId) => groupId switch
    {
        GameDataSet.OBJECT_GROUP_NPC => DrawNameColorUtility.INDEX_COLOR_NPC_NORMAL,
        GameDataSet.OBJECT_GROUP_MONSTER => DrawNameColorUtility.INDEX_COLOR_MONSTER_NORMAL,
        GameDataSet.OBJECT_GROUP_PC when Game.isPartyMember(characterId) => DrawNameColorUtility.INDEX_COLOR_PC_PARTY,
        _ => DrawNameColorUtility.INDEX_COLOR_PC_NORMAL,
    };
}
