namespace yxMobile;

/// <summary>Shows where a pad points in the world.</summary>
public class BeamCursor3D : Behaviour
{
    /// <summary>Lies on what was hit.</summary>
    public Node? m_cursor3D;

    /// <summary>Stands over it.</summary>
    public Node? m_cursor2D;

    public void Show(bool show)
    {
        ZQUITools.SetObjActive(m_cursor3D, show);
        ZQUITools.SetObjActive(m_cursor2D, show);
    }

    /// <param name="normal">Of the surface.</param>
    public void UpdatePos(Vector3 pos, Vector3 normal)
    {
        Node.Position = pos;
        Node.LookAt(pos + normal);
    }
}
