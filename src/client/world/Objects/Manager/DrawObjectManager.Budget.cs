namespace yxMobile;

/// <summary>Creates the characters of the last image one by one, so that a crowd does not stop the game.</summary>
public sealed partial class DrawObjectManager
{
    /// <summary>Milliseconds from one creation to the next.</summary>
    public const int CHARA_CREATE_PER_TIME = 68;

    /// <summary>The records of the last image, the most wanted first; empty before the first.</summary>
    public List<RenewObject> m_renewObject { get; } = [];

    /// <summary>The index of the next record to create, and how many may get a character.</summary>
    private int m_createCharaCnt, m_createCharaLimit;

    /// <summary>The time since then may be spent on creations; 0 before the first frame with an image.</summary>
    private long m_lastCharaCreateTime;

    /// <summary>At most one a frame, and whom the player looks for.</summary>
    public void createStageObjectsProceed()
    {
        if (m_renewObject.Count == 0)
        {
            return;
        }
        long now = JavaSystem.currentTimeMillisStatic();
        if (m_lastCharaCreateTime == 0)
        {
            m_lastCharaCreateTime = now;
        }
        if (now - m_lastCharaCreateTime >= CHARA_CREATE_PER_TIME)
        {
            CreateNext();
        }
        for (int i = m_createCharaLimit; m_createCharaCnt >= m_createCharaLimit && i < m_renewObject.Count; i++)
        {
            getChara(m_renewObject[i].m_groupId, m_renewObject[i].m_Id)?.m_draw = 0;
        }

        PlayerDataSet status = Game.m_myStatus;
        if (status.IsTrackingQuest())
        {
            Need(status.GetTrackingTargetGroupId(), status.GetTrackingTargetCharacterId())?.m_draw = 1;
        }
        Need(Game.m_nowTargetGroup, Game.m_nowTargetId)?.m_draw = 1;
    }

    /// <summary>Creates a character of the last image at once, and lets its model load without a limit.</summary>
    /// <returns>Null when that image does not have it, or all of its characters have had their turn.</returns>
    public DrawObjectManagerObject? forceCreateStageObject(int characterGroupId, int characterId)
    {
        if (m_createCharaCnt >= m_renewObject.Count || RecordOf(characterGroupId, characterId) is null)
        {
            return null;
        }
        DrawObjectManagerObject? dobj = Need(characterGroupId, characterId);
        dobj?.m_fastCreateMode = true;
        return dobj;
    }

    private void CreateNext()
    {
        while (m_createCharaCnt < Math.Min(m_createCharaLimit, m_renewObject.Count))
        {
            RenewObject record = m_renewObject[m_createCharaCnt++];
            if (getChara(record.m_groupId, record.m_Id) is { } known)
            {
                known.m_draw = 1;
                continue;
            }
            m_lastCharaCreateTime += CHARA_CREATE_PER_TIME;
            Game.setRenewResetFlag(Game.getRenewResetFlag() | !createStageObject(record));
            return;
        }
    }

    /// <summary>The character, created now if the last image has it.</summary>
    private DrawObjectManagerObject? Need(int groupId, int characterId)
    {
        if (characterId != 0 && getChara(groupId, characterId) is null)
        {
            createStageObject(RecordOf(groupId, characterId));
        }
        return getChara(groupId, characterId);
    }

    private RenewObject? RecordOf(int groupId, int characterId)
    {
        foreach (RenewObject record in m_renewObject)
        {
            if (record.m_Id == characterId && record.m_groupId == groupId)
            {
                return record;
            }
        }
        return null;
    }
}
