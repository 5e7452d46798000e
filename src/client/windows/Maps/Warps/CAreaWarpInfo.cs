namespace yxMobile;

/// <summary>The notice that stands while the player waits for a warp.</summary>
public sealed class CAreaWarpInfo
{
    public const int MB_NONE = 0, MB_OK = 1;

    private bool m_isOpen;

    /// <summary>Milliseconds of the client's clock; 0 without a timed close.</summary>
    private long m_closeTime;

    private long m_closeWaitMSec;
    private int m_btnType;
    private Dialog_AreaWarpInfo? m_AreaWarpInfoDialog;

    public void cleanup() => closeInfo(0);

    public bool isOpen() => m_isOpen;

    /// <summary>The action button closes it.</summary>
    public bool isKeyInterrupt() => m_isOpen && m_btnType != MB_NONE;

    /// <param name="waitAnimation">Dots run behind the text.</param>
    public void openInfo(string text, bool waitAnimation, int btnType)
    {
        m_closeTime = 0;
        m_btnType = btnType;
        m_isOpen = true;
        DestroyDialog();
        m_AreaWarpInfoDialog = UiRoot.Current is null ? null : Dialog_AreaWarpInfo.CreateWindow();
        if (waitAnimation)
        {
            m_AreaWarpInfoDialog?.SetLoopText(text);
        }
        else
        {
            m_AreaWarpInfoDialog?.SetMessageText(text);
        }
    }

    /// <param name="waitMSec">For so long it still counts as open. The dialog goes at once.</param>
    public void closeInfo(long waitMSec)
    {
        if (waitMSec < 1)
        {
            (m_isOpen, m_closeTime, m_btnType) = (false, 0, MB_NONE);
        }
        else if (m_isOpen)
        {
            (m_closeTime, m_closeWaitMSec) = (JavaSystem.currentTimeMillisStatic(), waitMSec);
        }
        DestroyDialog();
    }

    public void proceed(float frameTime)
    {
        if (m_isOpen && m_closeTime != 0 && JavaSystem.currentTimeMillisStatic() - m_closeTime >= m_closeWaitMSec)
        {
            closeInfo(0);
        }
    }

    /// <summary>It takes no keys.</summary>
    public void keyEventProceed(MultiKeyInput keys)
    {
    }

    /// <summary>The dialog draws itself.</summary>
    public void draw(Graphics g)
    {
    }

    private void DestroyDialog()
    {
        ZQUITools.DestroyGameObject(m_AreaWarpInfoDialog);
        m_AreaWarpInfoDialog = null;
    }
}
