namespace yxMobile;

/// <summary>Labels of a template that its owner finds under one name.</summary>
[Spare]
public sealed class ZQLabelContainer : Behaviour
{
    public string m_containerName = "";
    public Label[] m_labelList = [];

    public string containerName => m_containerName;

    public Label[] values => m_labelList;
}
