namespace zq3d;

/// <summary>A motion's number and the path of its file, without the extension.</summary>
public sealed class MotionData(int id, string name)
{
    public int m_id = id;
    public string m_name = name;
}
