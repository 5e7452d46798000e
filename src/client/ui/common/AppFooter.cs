namespace yxMobile;

/// <summary>The bar of icons below the game.</summary>
public sealed partial class AppFooter
{
    public bool m_initialized;
    public bool m_enable;
    public int m_badgeGachaNum;

    public void initialize() => NotBuilt.Yet();

    public void setView(bool show) => NotBuilt.Yet();

    public void recvMessage(string jsonData) => NotBuilt.Yet();

    public void proceed() => NotBuilt.Yet();

    public void draw() => NotBuilt.Yet();

    public void rotateSetting() => NotBuilt.Yet();
}
