namespace yxMobile;

/// <summary>Tells that the player can go to another place.</summary>
public sealed partial class CAreaWarpInfo
{
    public bool m_isOpen;

    /// <param name="waitAnimation">Dots run behind the text.</param>
    public void openInfo(string text, bool waitAnimation, int btnType) => NotBuilt.Yet();

    public void cleanup() => NotBuilt.Yet();

    /// <param name="waitMSec">How long it stays.</param>
    public void closeInfo(long waitMSec) => NotBuilt.Yet();

    public void proceed(float flameTime) => NotBuilt.Yet();

    public void keyEventProceed(MultiKeyInput keys) => NotBuilt.Yet();

    public void draw(Graphics g) => NotBuilt.Yet();

    public bool isKeyInterrupt() => NotBuilt.Yet<bool>();
}
