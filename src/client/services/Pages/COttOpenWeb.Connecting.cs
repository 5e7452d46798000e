/*
 * Shows a waiting dialog whose dots move while a page loads. OpenConnecting opens it, ShowDots
 * moves the dots on by the real time since the last frame and so has to be called each frame, and
 * CloseConnecting removes it.
 */
using System.Text;

namespace yxMobile;

/// <summary>Says that the player has to wait for a page.</summary>
public sealed partial class COttOpenWeb
{
    private static readonly string[] ms_loadingAddTbl = ["", ".", "..", "...", "...."];

    private readonly StringBuilder m_stringBuilder = new(16);
    private DialogConnectingWindow? m_dlgConnecting;
    private string m_connectingBaseMessage = "";
    private float m_loadingDotTime;
    private int m_loadingDotCount, m_lastLoadingDotCount;

    private void OpenConnecting()
    {
        m_connectingBaseMessage = Texts.LOADING;
        m_dlgConnecting = ZQUITools.OpenPrefab(null, Template.Find(DialogConnectingWindow.Path), addDepth: 100)?.Get<DialogConnectingWindow>();
        // The dialog starts with all four dots and keeps them until ShowDots next changes the
        // count.
        m_dlgConnecting?.open(m_connectingBaseMessage + ms_loadingAddTbl[^1]);
    }

    private void ShowDots()
    {
        if (!m_dlgConnecting.Live())
        {
            return;
        }
        // One frame may hold several steps: with 2.5 times DotTime gathered, the count moves by 2
        // and half a DotTime is kept for later. DotTime has to be above zero, or the loop would
        // not end.
        for (m_loadingDotTime += FrameTime.RealDelta; m_loadingDotTime >= GameStartBackgroundDraw.DotTime;
            m_loadingDotTime -= GameStartBackgroundDraw.DotTime)
        {
            // The count runs from 0 to 4 and then starts again, so four dots are followed by none.
            m_loadingDotCount = (m_loadingDotCount + 1) % ms_loadingAddTbl.Length;
        }
        if (m_loadingDotCount != m_lastLoadingDotCount)
        {
            m_lastLoadingDotCount = m_loadingDotCount;
            m_stringBuilder.Clear().Append(m_connectingBaseMessage).Append(ms_loadingAddTbl[m_loadingDotCount]);
            m_dlgConnecting.setMessage(m_stringBuilder.ToString());
        }
    }

    private void CloseConnecting()
    {
        Scene.Destroy(m_dlgConnecting?.Node);
        m_dlgConnecting = null;
    }
}
