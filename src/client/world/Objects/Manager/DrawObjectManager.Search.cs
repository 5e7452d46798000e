namespace yxMobile;

/// <summary>Finds the characters near the camera or the player.</summary>
/// <remarks>
/// In all searches <c>type</c> is <see cref="SORTLIST_MYCAMERAPOS"/> or <see cref="SORTLIST_MYPOS"/>, and <c>groupViewId</c> has a bit for each group.
/// <c>checkAlive</c> is above 0 for the living, below 0 for the dead, and 0 for both. <c>limitAng</c> is degrees to each side of
/// <c>dir</c>; below 0 for all in front.
/// </remarks>
public sealed partial class DrawObjectManager
{
    /// <summary>Squared. What is nearer lies in every direction.</summary>
    private const int AnyAngleDist2 = 9;

    /// <summary>Degrees that rounding may add to an angle.</summary>
    private const float AngleTolerance = 0.001f;

    private readonly List<Util.QSData> _found = [];

    /// <summary>Adds the characters in view, the nearest first, until the result holds <paramref name="maxNum"/>.</summary>
    /// <returns>False when there was nothing to search.</returns>
    public bool getNearGroupObjectUseDC(int type, List<Util.QSData>? result, Vector3D? dir, float limitAng, float limitRange, int groupViewId, int maxNum,
        int checkAlive, bool checkNoTarget, bool checkNoTouch)
    {
        if (result is null || groupViewId == 0)
        {
            return false;
        }
        sortDrawCharaList(type);
        SortedCharaList sorted = m_sortedDrawCharaList[type];
        var filter = new CharacterFilter(groupViewId, Game.isPvpZone(), checkAlive, checkNoTarget, checkNoTouch);
        for (int i = 0; i < sorted.m_list.Count; i++)
        {
            DrawObjectManagerObject dobj = sorted[i];
            int dist2 = sorted.m_list[i].m_sort;
            if (dist2 <= limitRange * limitRange && filter.Takes(dobj) && (Camera.Main is null || IsInView(dobj)) &&
                (dir is null || LiesToward(dobj.m_nowPos.m_value - sorted.m_pos.m_value, dir.m_value, dist2 < AnyAngleDist2 ? -1 : limitAng)))
            {
                result.Add(sorted.m_list[i]);
                if (result.Count >= maxNum)
                {
                    break;
                }
            }
        }
        return sorted.m_list.Count > 0;
    }

    /// <summary>Adds snapshots of the characters that can be chosen, in any direction.</summary>
    [Spare]
    public bool getNearGroupObjectUseDC(int type, List<PlayerObjectInfo> vecOut, float fCheckRange, int groupViewId, int nMaxNum, bool checkNoTouch)
    {
        _found.Clear();
        bool searched = getNearGroupObjectUseDC(type, _found, dir: null, limitAng: -1, fCheckRange, groupViewId, nMaxNum, checkAlive: 0,
            checkNoTarget: true, checkNoTouch);
        foreach (Util.QSData record in _found)
        {
            vecOut.Add(convertToPlayerObjectInfo((DrawObjectManagerObject)record.m_param!, record.m_sort));
        }
        return searched;
    }

    [Spare]
    public DrawObjectManagerObject? getNearGroupObjectOneUseDC(int type, Vector3D? dir, float limitAng, float limitRange, int groupViewId,
        int checkAlive, bool checkNoTarget, bool checkNoTouch)
    {
        _found.Clear();
        getNearGroupObjectUseDC(type, _found, dir, limitAng, limitRange, groupViewId, maxNum: 1, checkAlive, checkNoTarget, checkNoTouch);
        return _found.Count > 0 ? (DrawObjectManagerObject?)_found[0].m_param : null;
    }

    /// <summary>The nearest one becomes the player's choice.</summary>
    [Spare]
    public void changeNearSelectUseDC(int type, float limitAng, float limitRange, int groupId, int checkAlive, bool checkNoTarget, bool checkNoTouch)
    {
        if (getNearGroupObjectOneUseDC(type, dir: null, limitAng, limitRange, groupId, checkAlive, checkNoTarget, checkNoTouch) is { } nearest)
        {
            setSelect(nearest.m_characterGroupId, nearest.m_characterId, userSelect: true);
        }
    }

    /// <summary>Adds all characters around a place, in view or not, unsorted.</summary>
    /// <returns>How many.</returns>
    public int getNearAroundGroupObjectOne(List<DrawObjectManagerObject> vecDobj, Vector3D pos, int groupViewId, float limitRange,
        int checkAlive, bool checkNoTarget, bool checkNoTouch)
    {
        var filter = new CharacterFilter(groupViewId, Game.isPvpZone(), checkAlive, checkNoTarget, checkNoTouch);
        int before = vecDobj.Count;
        foreach (DrawObjectManagerObjectGroup group in m_group)
        {
            foreach (DrawObjectManagerObject dobj in group.m_list)
            {
                if (dobj.m_characterId != 0 && filter.Takes(dobj) && dobj.calcDist(pos, 0) <= limitRange)
                {
                    vecDobj.Add(dobj);
                }
            }
        }
        return vecDobj.Count - before;
    }

    /// <summary>Writes ids and places of the party members that are here into the two arrays, as far as they reach.</summary>
    public void GetNextPartyMemberSelect(int myCharacterID, int[]? partyMemberIds, int[]? nList, Vector3D[]? vecPos)
    {
        if (partyMemberIds is null || nList is null || vecPos is null || GroupOf(GameDataSet.OBJECT_GROUP_PC) is not { } players)
        {
            return;
        }
        int count = 0;
        foreach (DrawObjectManagerObject dobj in players.m_list)
        {
            if (count < Math.Min(nList.Length, vecPos.Length) && dobj.m_characterId != myCharacterID && partyMemberIds.Contains(dobj.m_characterId))
            {
                nList[count] = dobj.m_characterId;
                vecPos[count++] = new(dobj.m_nowPos);
            }
        }
    }

    private static bool IsInView(DrawObjectManagerObject dobj) => ViewVolume.Instance.isViewable(dobj.getDispBBox());

    private static bool LiesToward(Vector3 way, Vector3 dir, float limitAng)
    {
        way.Y = 0;
        float along = Vector3.Dot(dir, way);
        return along >= 0 && (limitAng < 0 || float.RadiansToDegrees(MathF.Acos(Math.Min(1, along / way.Length()))) <= limitAng + AngleTolerance);
    }
}
