namespace orv3DEngine;

/// <summary>Hands the game's view to the common environment.</summary>
public sealed class ZQ3DEngine_adapter : IORV3DEngine
{
    private ZQ3dEnvironment? m_3denv;

    public bool initialize(Graphics g)
    {
        m_3denv = ZQ3dEnvironment.getCommon();
        m_3denv.initialize(g);
        return true;
    }

    public void setView(Matrix view) => m_3denv?.setView(view);
}
