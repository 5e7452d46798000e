namespace yxMobile;

/// <summary>Hands the game's view to the engine.</summary>
public sealed partial class ZQ3DEngine_adapter : IORV3DEngine
{
    public bool initialize(Graphics g) => NotBuilt.Yet<bool>();

    public void setPerspective(int near, int far, int angle) => NotBuilt.Yet();

    public void setView(Matrix view) => NotBuilt.Yet();
}
