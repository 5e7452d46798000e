namespace yxMobile;

/// <summary>The party's marks on the main screen.</summary>
public sealed partial class CPartyManageInfo
{
    public void initialize() => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    public void draw(Graphics g, int glock) => NotBuilt.Yet();
}
