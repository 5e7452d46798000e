namespace yxMobile;

/// <summary>Text fields of a template that its owner finds under one name.</summary>
[Spare]
public sealed class ZQInputContainer : Behaviour
{
    public string m_containerName = "";
    public TextInput[] m_inputList = [];

    public string containerName => m_containerName;

    public TextInput[] values => m_inputList;
}
