namespace yxMobile;

/// <summary>A video board in the world.</summary>
public sealed partial class SignagePlayerController : Behaviour
{
    public int m_displayNo;

    public void SetParams(GameDataSet.SignageVideoDataSet video) => NotBuilt.Yet();
}
