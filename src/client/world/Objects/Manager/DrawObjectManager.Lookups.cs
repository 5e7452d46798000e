namespace yxMobile;

/// <summary>Finds characters by group and id. Null or 0 says that there is no such one.</summary>
public sealed partial class DrawObjectManager
{
    public DrawObjectManagerObject? getChara(int groupId, int characterId) => m_charaList.get(groupId, characterId);

    public DrawObjectManagerObject? getCharaByIndex(int index) => m_charaList.elementAt(index);

    public int getCharaListNum() => m_charaList.size();

    /// <summary>Among those that are drawn in this frame.</summary>
    public DrawObjectManagerObject? getDrawChara(int groupId, int characterId) => m_drawCharaList.get(groupId, characterId);

    [Spare]
    public DrawObjectManagerObject? getDrawCharaByIndex(int index) => m_drawCharaList.elementAt(index);

    [Spare]
    public int getDrawObjectListNum() => m_drawCharaList.size();

    /// <summary>Slower than <see cref="getChara"/>, but also finds a character that is just being created.</summary>
    public DrawObjectManagerObject? getObject(int groupId, int characterId)
    {
        if (GroupOf(groupId) is { } group)
        {
            foreach (DrawObjectManagerObject dobj in group.m_list)
            {
                if (dobj.m_characterId == characterId)
                {
                    return dobj;
                }
            }
        }
        return null;
    }

    /// <param name="groupViewId">The bits of one group or more; for more, the answer is a new group with the characters of all.</param>
    [Spare]
    public DrawObjectManagerObjectGroup? getGroup(int groupViewId)
    {
        List<DrawObjectManagerObjectGroup> groups = groupViewId > 0 ? m_group.FindAll(group => (group.m_groupViewId & groupViewId) != 0) : [];
        if (groups.Count == 1)
        {
            return groups[0];
        }
        int total = groups.Sum(static group => group.m_list.Count);
        if (total == 0)
        {
            return null;
        }
        var joined = new DrawObjectManagerObjectGroup(groupViewId, oneSpriteInPalette: 1) { TemporaryMark = true };
        joined.m_list.AddRange(groups.SelectMany(static group => group.m_list));
        return joined;
    }

    /// <summary>An unused object in exactly that group.</summary>
    public DrawObjectManagerObject? getFreeObject(int groupViewId) => GroupOf(groupViewId)?.newObj();

    [Spare]
    public int getObjectNameHeight(int groupId, int id) =>
        getObject(groupId, id) is { } dobj ? DrawObjectManagerObject.Scaled(dobj.m_nameHeight, dobj.getModelScale()) : 0;

    public int getObjectHitEffectHeight(int groupId, int id) =>
        getObject(groupId, id) is { } dobj ? DrawObjectManagerObject.Scaled(dobj.m_hitEffectHeight, dobj.getModelScale()) : 0;

    /// <param name="fDist2">Its squared distance, as the caller has found it.</param>
    /// <returns>Good until the frame ends.</returns>
    public PlayerObjectInfo convertToPlayerObjectInfo(DrawObjectManagerObject obj, float fDist2)
    {
        PlayerObjectInfo info = Mem.PlayerObjectInfo.alloc();
        info.Take(obj);
        info.m_fDist2 = fDist2;
        return info;
    }

    private DrawObjectManagerObjectGroup? GroupOf(int groupId)
    {
        foreach (DrawObjectManagerObjectGroup group in m_group)
        {
            if (group.m_groupViewId == groupId)
            {
                return group;
            }
        }
        return null;
    }

    private bool IsMe(int groupId, int characterId) => groupId == GameDataSet.OBJECT_GROUP_PC && characterId == Game.m_myCharacterId;

    private bool IsSelected(DrawObjectManagerObject dobj) => dobj.Is(getSelectGroupId(), getSelectCharacterId());

    /// <summary>The player's quest leads to it.</summary>
    private bool IsTracked(DrawObjectManagerObject dobj) =>
        Game.m_myStatus is var status && status.IsTrackingQuest() && dobj.Is(status.GetTrackingTargetGroupId(), status.GetTrackingTargetCharacterId());

    private bool IsInParty(DrawObjectManagerObject dobj) => dobj.isPC() && Game.isPartyMember(dobj.m_characterId);

    // Older servers send no group with the hate: 0 means a player too.
    private static bool HatesPlayer(DrawObjectManagerObject dobj) =>
        ORVMobileTypes.IsValidCharacterId(dobj.m_hateId) && dobj.m_hateGroupId is 0 or GameDataSet.OBJECT_GROUP_PC;

    private bool HatesMe(DrawObjectManagerObject dobj) => HatesPlayer(dobj) && dobj.m_hateId == Game.m_myCharacterId;
}
