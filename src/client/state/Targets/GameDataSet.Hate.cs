namespace yxMobile;

/// <summary>The monsters that hate the player's character, and the lines that show it.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Lines from enemies to whom they hate, and from the character to its target.</summary>
    public CHateLine? m_linkLine, m_myLinkLine;

    /// <summary>Who hates the player's character, by <see cref="HateKey"/>.</summary>
    public Dictionary<long, CMyHateList> m_myHateList = [];

    /// <summary>Somebody began to; the display fades from 1.</summary>
    public bool m_myHateIsEffect;
    public float m_myHateEffectAnime;

    public static long HateKey(int group, int id) => ((long)group << 32) | unchecked((uint)id);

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
        m_myLinkLine = new();
        m_myLinkLine.SetMyLine(target.m_characterGroupId, target.m_characterId);
    }

    /// <param name="m_hateStrongRate">How strong its hate is.</param>
    /// <param name="m_reserve2">Reserved by the server.</param>
    public sealed record CMyHateList(
        int m_characterId, int m_grpType, string m_name, int m_level, int m_flag, Vector3D m_position, int m_hateStrongRate, string m_reserve2);
}
