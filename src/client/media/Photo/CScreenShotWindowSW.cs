namespace yxMobile;

/// <summary>Takes pictures with a pad.</summary>
public sealed partial class CScreenShotWindowSW
{
    public bool m_bOpenFlag;

    public void cleanup() => NotBuilt.Yet();

    public void closeWindow() => NotBuilt.Yet();

    public bool isHideUI() => NotBuilt.Yet<bool>();

    public bool isDrawMyChara() => !m_bOpenFlag || NotBuilt.Yet<bool>();

    public void keyEventProceed(MultiKeyInput keys) => NotBuilt.Yet();

    public void proceed(float frameTime) => NotBuilt.Yet();

    public void draw(Graphics g) => NotBuilt.Yet();

    public void openWindow(int param, int openMode, bool fromKey) => NotBuilt.Yet();
}
