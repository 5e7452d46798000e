namespace orv3DEngine;

/// <summary>Hands the game's view and projection to the common environment.</summary>
public sealed class ZQ3DEngine_adapter : IORV3DEngine
{
    private const int Near = 1, Far = 1200, Fovy = 45;

    private ZQ3dEnvironment? m_3denv;

    public bool initialize(Graphics g)
    {
        m_3denv = ZQ3dEnvironment.getCommon();
        m_3denv.initialize(g);
        setPerspective(Near, Far, Fovy);
        return true;
    }

    public void setView(Matrix view) => m_3denv?.setView(view);

    public void setPerspective(int near, int far, int fovy) { }
}
