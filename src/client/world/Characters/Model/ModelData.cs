namespace orv3DEngine;

/// <summary>The file name of a model id, and whether the model hides the hair.</summary>
public sealed class ModelData(string name = "", int headFlag = 0)
{
    public string m_name = name;
    public int m_headFlag { get; private set; } = headFlag;

    [Spare]
    public bool create(string name, int headFlag)
    {
        (m_name, m_headFlag) = (name, headFlag);
        return true;
    }

    public string getName() => m_name;
}
