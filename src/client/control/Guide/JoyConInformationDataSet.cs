namespace yxMobile;

/// <summary>A controller guide.</summary>
/// <param name="groupId">Whose guide it is.</param>
public sealed class JoyConInformationDataSet(string groupId, string label, List<JoyConInformationContents> list)
{
    public string m_groupId = groupId;
    public string m_label = label;
    public List<JoyConInformationContents> m_list = list;

    /// <summary>Draws the bar behind it.</summary>
    public bool m_showBG = true;
}
