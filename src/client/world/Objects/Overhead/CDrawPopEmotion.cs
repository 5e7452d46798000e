namespace gameMainParts;

/// <summary>
/// Icons over the heads: feelings, new levels, combos and lasting conditions. The name boards draw them; this decides which, where and how
/// long.
/// </summary>
public sealed partial class CDrawPopEmotion : IModeGameMainObserver, IDrawObjectObserver
{
    public const int POPPRIMITIVE_MAX = 32;

    /// <summary>Units a second.</summary>
    private const float SlideSpeed = 100;

    private readonly EMOTION_TASKDATA[] m_Data = new EMOTION_TASKDATA[POPPRIMITIVE_MAX];

    /// <summary>Shows a pop-up, unless the character shows the same or a stronger one.</summary>
    public void startEmotionOne(int characterGroupId, int characterId, int emoteType)
    {
        if (DefinitionOf(emoteType) is not { } wanted)
        {
            return;
        }
        if (SlotOf(characterGroupId, characterId) is var slot and >= 0)
        {
            if (m_Data[slot].m_TaskID == emoteType || m_Data[slot].Definition.m_Priority < wanted.m_Priority)
            {
                return;
            }
            Stop(slot);
        }
        Start(characterGroupId, characterId, emoteType);
    }

    /// <summary>Shows a pop-up, whatever else the character shows.</summary>
    /// <returns>False when all slots are taken, or the emotion has nothing to show.</returns>
    public bool Start(int targetGroup, int nCharID, int typeEmotion)
    {
        int slot = Array.FindIndex(m_Data, static task => !task.m_bRun);
        if (slot < 0 || DefinitionOf(typeEmotion) is not { Family: not Family.Never } definition)
        {
            return false;
        }
        m_Data[slot] = new()
        {
            m_bRun = true,
            m_TaskID = typeEmotion,
            m_nGroup = targetGroup,
            m_nCharID = nCharID,
            m_StartTime = JavaSystem.currentTimeMillisStatic(),
            Definition = definition,
            OffsetY = definition.StartY,
        };
        BoardOf(ref m_Data[slot]);
        return true;
    }

    /// <param name="id">Of the slot.</param>
    public void Stop(int id)
    {
        if (m_Data[id] is { m_bRun: true, m_use3DEmotion: true })
        {
            BoardOf(ref m_Data[id])?.ClearEmotionBalloon(m_Data[id].m_TaskID);
        }
        m_Data[id] = default;
    }

    public void AllStop()
    {
        for (int slot = 0; slot < m_Data.Length; slot++)
        {
            Stop(slot);
        }
    }

    public void CharaStop(int groupId, int charaId)
    {
        while (SlotOf(groupId, charaId) is var slot and >= 0)
        {
            Stop(slot);
        }
    }

    /// <param name="emoteType">Below 0 for any.</param>
    public void stopEmotionOne(int characterGroupId, int characterId, int emoteType) => StopFirst(characterGroupId, characterId, emoteType, priority: null);

    public void stopEmotionOneByPriority(int characterGroupId, int characterId, int priority) => StopFirst(characterGroupId, characterId, NoEmotion, priority);

    /// <returns>-1 when the character shows none.</returns>
    public int getEmotionOne(int characterGroupId, int characterId) =>
        SlotOf(characterGroupId, characterId) is var slot and >= 0 ? m_Data[slot].m_TaskID : NoEmotion;

    /// <summary>Shows the mark of a character's condition, if it has one.</summary>
    public void createNotify(int groupId, int characterId, int condition) => startEmotionOne(groupId, characterId, getEmotionFromCondition(condition));

    /// <summary>The same, and takes the mark away when the condition is over.</summary>
    public void updateNotify(int groupId, int characterId, int condition)
    {
        if (getEmotionFromCondition(condition) == NoEmotion)
        {
            stopEmotionOneByPriority(groupId, characterId, EMOTION_PRIORITY_CONDITION);
        }
        else
        {
            createNotify(groupId, characterId, condition);
        }
    }

    /// <summary>The mark of a condition comes back after a stronger pop-up.</summary>
    public void ResumeCondition(int characterGroupId, int characterId) => createNotify(characterGroupId, characterId, IsMe(characterGroupId, characterId)
        ? Game.m_myStatus.GetCondition()
        : Objects.getChara(characterGroupId, characterId)?.m_condition ?? 0);

    public void createNotify(DrawObjectManagerObject dobj) => createNotify(dobj.m_characterGroupId, dobj.m_characterId, dobj.m_condition);

    public void updateNotify(DrawObjectManagerObject dobj) => updateNotify(dobj.m_characterGroupId, dobj.m_characterId, dobj.m_condition);

    public void deleteNotify(DrawObjectManagerObject dobj) => stopEmotionOne(dobj.m_characterGroupId, dobj.m_characterId, NoEmotion);

    public void cleanup() => Array.Clear(m_Data);

    public void exit() => AllStop();

    public void proceed(float flameTime)
    {
        long now = JavaSystem.currentTimeMillisStatic();
        for (int slot = 0; slot < m_Data.Length; slot++)
        {
            ref EMOTION_TASKDATA task = ref m_Data[slot];
            if (!task.m_bRun)
            {
                continue;
            }
            (int group, int id) = (task.m_nGroup, task.m_nCharID);
            if (!IsMe(group, id) && Objects.getChara(group, id) is null)
            {
                Stop(slot);
                continue;
            }
            Move(ref task, flameTime);
            if (TakenAwayForPhoto(task))
            {
                Stop(slot);
            }
            else if (task.Definition.m_RunTime != UntilStopped && now - task.m_StartTime >= task.Definition.m_RunTime)
            {
                Stop(slot);
                ResumeCondition(group, id);
            }
        }
    }

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }

    public void draw(Graphics g, int drawType, int dcFlags)
    {
    }

    private static bool IsMe(int groupId, int characterId) =>
        characterId == Game.m_myCharacterId && (groupId is GameDataSet.OBJECT_GROUP_PC or GameDataSet.OBJECT_GROUP_MYSELF);

    /// <summary>The character's name board, with the icon on it. A character that has just been created gets its board later than its mark.</summary>
    private static CharacterNameBB? BoardOf(ref EMOTION_TASKDATA task)
    {
        bool shows = task.Definition.Family != Family.Still && Attacks.isEnable3DNameBillboard();
        CharacterNameBB? board = shows ? Attacks.getCharacterNameBB(task.m_nGroup, task.m_nCharID) : null;
        if (!task.m_use3DEmotion)
        {
            board?.SetEmotionBalloon(task.m_TaskID);
        }
        task.m_use3DEmotion = board is not null;
        return board;
    }

    private static void Move(ref EMOTION_TASKDATA task, float seconds)
    {
        float balloon = 0;
        if (task.Definition.Family == Family.Rising)
        {
            (float rise, float top, float sink, float rest) = task.m_TaskID == EMOTION_SKILLLEVELUP ? (70, 50, 30, 40) : (140, 70, 60, 45);
            task.OffsetY = task.Settles ? Math.Max(rest, task.OffsetY - sink * seconds) : Math.Min(top, task.OffsetY + rise * seconds);
            task.Settles |= task.OffsetY >= top;
        }
        else
        {
            task.OffsetY = Math.Min(0, task.OffsetY + SlideSpeed * seconds);
            balloon = Balloons.getBalloonHeight(task.m_nGroup, task.m_nCharID);
        }
        BoardOf(ref task)?.SetEmotionBalloonOffsetY(task.m_TaskID, balloon + task.OffsetY);
    }

    /// <summary>Takes the photo window's request, when it has one for this kind.</summary>
    private static bool TakenAwayForPhoto(in EMOTION_TASKDATA task)
    {
        CScreenShot photo = Game.m_screenShot;
        bool asked = task.Definition.Family == Family.Common && photo.NeedStopStamp && photo.isOpenLayer();
        photo.NeedStopStamp &= !asked;
        return asked;
    }

    /// <returns>The first slot that runs for the character and fits; -1 for none.</returns>
    private int SlotOf(int groupId, int characterId, int emoteType = NoEmotion, int? priority = null)
    {
        for (int slot = 0; slot < m_Data.Length; slot++)
        {
            ref EMOTION_TASKDATA task = ref m_Data[slot];
            if (task.RunsFor(groupId, characterId) && (emoteType < 0 || task.m_TaskID == emoteType)
                && (priority is null || task.Definition.m_Priority == priority))
            {
                return slot;
            }
        }
        return -1;
    }

    private void StopFirst(int groupId, int characterId, int emoteType, int? priority)
    {
        if (SlotOf(groupId, characterId, emoteType, priority) is var slot and >= 0)
        {
            Stop(slot);
        }
    }
}
