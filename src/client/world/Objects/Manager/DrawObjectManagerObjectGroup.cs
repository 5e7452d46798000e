namespace yxMobile;

/// <summary>The characters of one kind, and the objects that wait for new ones.</summary>
public sealed class DrawObjectManagerObjectGroup(int groupViewId, int oneSpriteInPalette)
{
    public readonly int m_groupViewId = groupViewId;

    /// <summary>In the order of their arrival.</summary>
    public readonly List<DrawObjectManagerObject> m_list = [];

    private readonly int m_oneSpriteInPalette = oneSpriteInPalette;
    private readonly Queue<DrawObjectManagerObject> m_freeList = [];
    private readonly List<DrawObjectManagerObject> m_deleteMarkList = [];

    /// <summary>It was put together from several groups for one caller.</summary>
    public bool TemporaryMark { get; init; }

    public DrawObjectManagerObject newObj()
    {
        if (m_freeList.TryDequeue(out DrawObjectManagerObject? dobj))
        {
            dobj.cleanUp(detachSprite: false, forceDetach: false);
        }
        dobj ??= new(m_oneSpriteInPalette);
        m_list.Add(dobj);
        return dobj;
    }

    public void freeObj(int index)
    {
        m_freeList.Enqueue(m_list[index]);
        m_list.RemoveAt(index);
    }

    /// <summary>Leaves the list as it is until <see cref="freeAll"/>, so that a walk through it can go on.</summary>
    public void setFreeMark(int index) => m_deleteMarkList.Add(m_list[index]);

    public void freeAll()
    {
        foreach (DrawObjectManagerObject dobj in m_deleteMarkList)
        {
            freeObj(m_list.IndexOf(dobj));
        }
        m_deleteMarkList.Clear();
    }

    public void clearfreeList() => m_freeList.Clear();
}
