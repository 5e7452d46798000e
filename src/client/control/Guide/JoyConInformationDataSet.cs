namespace yxMobile;

/// <summary>A controller guide.</summary>
/// <param name="groupId">Whose guide it is.</param>
public sealed class JoyConInformationDataSet(string groupId, List<JoyConInformationContents> list)
{
    public string m_groupId = groupId;
    public List<JoyConInformationContents> m_list = list;

    /// <summary>Draws the bar behind it.</summary>
    public bool m_showBG = true;
}
