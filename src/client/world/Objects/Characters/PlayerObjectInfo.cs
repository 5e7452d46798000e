/*
 * Holds one character's display values as a flat copy. Take fills it from a world object and
 * initialize puts every field back to its empty value. Take leaves m_isMe and m_fDist2 alone, so a
 * reused snapshot keeps their old values unless initialize runs first or the caller sets them.
 * m_dobj stays a live reference to an object the manager may give to another character, so
 * anything kept for longer must hold group and id instead.
 */
namespace yxMobile;

/// <summary>A snapshot of one character for name boards and target displays. Good until the frame ends.</summary>
public sealed class PlayerObjectInfo
{
    /// <summary>Null in the snapshot of the player's own character.</summary>
    public DrawObjectManagerObject? m_dobj;
    public bool m_isMe;
    public int m_characterGroupId, m_characterId;
    public string m_name = "", m_title = "", m_guildId = "", m_guildName = "", m_guildIconUrl = "";
    public int m_nowhp, m_maxhp;
    public readonly Vector3D m_nowPos = new();

    /// <summary>The squared distance from the place of the search.</summary>
    public float m_fDist2;
    public float m_height;
    /// <summary>
    /// m_scale is in percent: 150 means one and a half times the size.
    /// </summary>
    public int m_nameHeight, m_scale;
    public int m_hateId;
    public int m_smallEmotionIconId, m_GMStatusFlags, m_monsterLockState, m_partyState, m_questIcon, m_collectState;
    public int m_castTime;
    public string m_castSkillName = "";
    public long m_castAnimTimer;
    public int m_userBlockStatus;
    public string m_platformViewId = "";
    public bool m_alwaysShowName, m_alwaysShowHpBar, m_enableAttackTo, m_noNameBB;
    public GameDataSet.PvpPlayerType m_pvpPlayerType;
    public int m_pvpTeamId;

    /// <summary>
    /// Clears through set on m_nowPos, because that field is readonly and keeps its one vector for
    /// the life of the snapshot.
    /// </summary>
    public void initialize()
    {
        m_dobj = null;
        m_isMe = false;
        m_characterGroupId = m_characterId = m_nowhp = m_maxhp = 0;
        m_name = m_title = m_guildId = m_guildName = m_guildIconUrl = m_castSkillName = m_platformViewId = "";
        m_nowPos.set(0, 0, 0);
        m_fDist2 = m_height = 0;
        m_nameHeight = m_scale = 0;
        m_hateId = 0;
        m_smallEmotionIconId = m_GMStatusFlags = m_monsterLockState = m_partyState = m_questIcon = m_collectState = 0;
        m_castAnimTimer = m_castTime = 0;
        m_userBlockStatus = m_pvpTeamId = 0;
        m_alwaysShowName = m_alwaysShowHpBar = m_enableAttackTo = m_noNameBB = false;
        m_pvpPlayerType = GameDataSet.PvpPlayerType.NONE;
    }

    internal void Take(DrawObjectManagerObject obj)
    {
        m_dobj = obj;
        m_characterGroupId = obj.m_characterGroupId;
        m_characterId = obj.m_characterId;
        m_name = obj.m_name;
        m_title = obj.m_title;
        m_guildId = obj.m_guildId;
        m_guildName = obj.m_guildName;
        m_guildIconUrl = obj.m_guildIconUrl;
        m_nowhp = obj.m_hp;
        m_maxhp = obj.m_hpMax;

        m_nowPos.copyFrom(obj.m_nowPos);
        // Gives 0 while the object has no sprite, whereas the scale below then falls back to the
        // object's own m_modelScale.
        m_height = obj.getModelHeight();
        m_nameHeight = obj.m_nameHeight;
        m_scale = obj.getModelScale();

        m_hateId = obj.m_hateId;
        m_smallEmotionIconId = obj.m_smallEmotionIcon;
        m_GMStatusFlags = obj.m_GMStatusFlags;
        m_monsterLockState = obj.m_monsterLockState;
        m_partyState = obj.m_partyState;
        m_questIcon = obj.m_questIcon;
        m_collectState = obj.getStateFlag_CollectState();

        // A cast time of 0 means that nothing is being cast.
        m_castTime = obj.m_castTime;
        m_castSkillName = obj.m_castSkillName;
        m_castAnimTimer = obj.m_castAnimTimer;

        m_userBlockStatus = obj.m_userBlockStatus;
        m_platformViewId = obj.m_platformViewId;
        m_pvpPlayerType = obj.m_pvpPlayerType;
        m_pvpTeamId = obj.m_pvpTeamId;

        // No name and no bar hang over a place where nobody shows yet.
        bool shows = obj.m_sprite?.isModelCreatedAll() == true;
        // A missing sprite makes shows false, so both flags are held back until the whole model is
        // created, even when the state flags ask for them.
        m_alwaysShowName = shows && obj.isStateFlag_AlwaysShowName();
        m_alwaysShowHpBar = shows && obj.isStateFlag_AlwaysShowHpBar();
        // Not tied to shows: these two follow the state flags even while the model is still
        // loading.
        m_enableAttackTo = obj.isStateFlag_EnableAttackTo();
        m_noNameBB = obj.isStateFlag_NoNameBB();
    }
}
