namespace orv3DEngine;

/// <summary>The file name of a model id, and whether the model hides the hair.</summary>
public sealed class ModelData(int id = 0, string name = "", int headFlag = 0)
{
    public int m_id = id;
    public string m_name = name;
    public int m_headFlag { get; private set; } = headFlag;

    public bool create(int id, string name, int headFlag)
    {
        (m_id, m_name, m_headFlag) = (id, name, headFlag);
        return true;
    }

    public int getId() => m_id;

    public string getName() => m_name;
}
