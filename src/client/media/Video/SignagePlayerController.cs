namespace yxMobile;

/// <summary>A video board in the world.</summary>
public sealed partial class SignagePlayerController : Behaviour
{
    public int m_displayNo;

    public void SetParams(GameDataSet.SignageVideoDataSet video) => NotBuilt.Yet();

    public void OnTouch() => NotBuilt.Yet();

    public void Fullscreen(string from, bool play) => NotBuilt.Yet();

    public static void PlayFullscreen(int displayNo, string from) => NotBuilt.Yet();
}
