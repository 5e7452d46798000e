namespace yxMobile;

/// <summary>Which characters are drawn in this frame.</summary>
public sealed partial class DrawObjectManager
{
    public const int SORTLIST_MYCAMERAPOS = 0, SORTLIST_MYPOS = 1;

    private readonly SearchCharaList m_drawCharaList = new();

    /// <summary>The camera's list also holds those that were cut; the player's is sorted when it is first needed, from those that are left.</summary>
    private readonly SortedCharaList[] m_sortedDrawCharaList = [new(), new()];

    /// <summary>Takes the characters nearest to the camera, as many as the frame rate bears, and all that matter to the player.</summary>
    public void makeDrawCharaList()
    {
        clearDrawCharaList();
        foreach (DrawObjectManagerObject dobj in m_charaList.m_list)
        {
            dobj.m_sprite!.setVisible(false);
            bool shown = Game.isShowCharacter(dobj.m_characterGroupId, dobj.m_characterId);
            dobj.m_inDrawList = shown && dobj.m_sprite.isCreated();
            if (dobj.m_inDrawList)
            {
                m_drawCharaList.add(dobj);
            }
            else if (!shown)
            {
                HideSilhouette(dobj, givesUp: true);
            }
        }
        if (m_drawCharaList.size() > 0)
        {
            sortDrawCharaList(SORTLIST_MYCAMERAPOS);
            CutDrawList(m_sortedDrawCharaList[SORTLIST_MYCAMERAPOS]);
        }
    }

    public void clearDrawCharaList()
    {
        m_drawCharaList.clear();
        foreach (SortedCharaList sorted in m_sortedDrawCharaList)
        {
            sorted.clear();
        }
    }

    /// <summary>Does nothing when that list is sorted already in this frame.</summary>
    public void sortDrawCharaList(int type)
    {
        SortedCharaList sorted = m_sortedDrawCharaList[type];
        if (!sorted.m_sorted)
        {
            sorted.m_pos.copyFrom(type == SORTLIST_MYPOS ? Game.m_myPos : Game.m_myCamera.m_cameraPos);
            sorted.Fill(m_drawCharaList.m_list);
        }
    }

    public void removeDrawChara(int groupId, int characterId)
    {
        m_drawCharaList.remove(groupId, characterId);
        foreach (SortedCharaList sorted in m_sortedDrawCharaList)
        {
            sorted.remove(groupId, characterId);
        }
    }

    private void CutDrawList(SortedCharaList nearestFirst)
    {
        m_drawCharaList.clear();
        int room = getDynamicCharaCreateMax();
        for (int i = 0; i < nearestFirst.m_list.Count; i++)
        {
            DrawObjectManagerObject dobj = nearestFirst[i];
            if (room <= 0 && !IsNeverCut(dobj))
            {
                dobj.m_draw = 0;
                dobj.m_inDrawList = false;
            }
            if (dobj.m_draw > 0)
            {
                m_drawCharaList.add(dobj);
                room -= dobj.IsScenery ? 0 : 1;
            }
            else
            {
                HideSilhouette(dobj, givesUp: false);
            }
        }
    }

    private bool IsNeverCut(DrawObjectManagerObject dobj) =>
        dobj.getDrawPriority() != 0 || dobj.isStateFlag_AlwaysVisible() || IsSelected(dobj)
            || IsMe(dobj.m_targetGroupId, dobj.m_targetCharacterId) || IsTracked(dobj);
}
