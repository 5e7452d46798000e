namespace yxMobile;

/// <summary>The monsters that hate the player's character, and the lines that show it.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Lines from enemies to whom they hate, and from the character to its target.</summary>
    public CHateLine? m_linkLine { get; private set; }
    public CHateLine? m_myLinkLine { get; private set; }

    /// <summary>Who hates the player's character, by <see cref="HateKey"/>.</summary>
    public Dictionary<long, CMyHateList> m_myHateList { get; private set; } = [];

    /// <summary>Somebody began to, and the display has not shown it yet.</summary>
    private bool m_myHateIsEffect;

    public static long HateKey(int group, int id) => ((long)group << 32) | unchecked((uint)id);

    /// <summary>A new zone has none.</summary>
    public void ClearHate()
    {
        m_linkLine?.deleteObject();
        m_linkLine = new();
        m_myHateList.Clear();
        m_myLinkLine?.deleteObject();
        m_myLinkLine = null;
    }

    /// <param name="isMore">Somebody is new among them.</param>
    public void setMyHateList(Dictionary<long, CMyHateList> enemies, bool isMore) => (m_myHateList, m_myHateIsEffect) = (enemies, m_myHateIsEffect || isMore);

    /// <returns>True once after somebody has begun.</returns>
    public bool TakeHateEffect()
    {
        bool begun = m_myHateIsEffect;
        m_myHateIsEffect = false;
        return begun;
    }

    public void DrawMyLine(DrawObjectManagerObject target) => (m_myLinkLine ??= new()).SetMyLine(target.m_characterGroupId, target.m_characterId);

    public void RemoveMyLine()
    {
        m_myLinkLine?.myRemove();
        m_myLinkLine = null;
    }

    private void PointMyHateLine()
    {
        if (!m_battleMode || Objects.getSelect() is not { } target)
        {
            return;
        }
        if (m_myLinkLine is { } line)
        {
            line.UpdateMyLine(target.m_characterGroupId, target.m_characterId);
            return;
        }
        DrawMyLine(target);
    }

    /// <param name="m_hateStrongRate">How strong its hate is.</param>
    /// <param name="m_reserve2">Reserved by the server.</param>
    public sealed record CMyHateList(
        int m_characterId, int m_grpType, string m_name, int m_level, int m_flag, Vector3D m_position, int m_hateStrongRate, string m_reserve2);
}
