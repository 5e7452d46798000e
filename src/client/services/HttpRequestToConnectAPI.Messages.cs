/*
 * Shows how a call has ended in a message box and keeps the call open until that box is closed.
 * Frame calls ShowMessage each frame while m_stat is Result or Error: the first time it opens the
 * box and moves the task to WaitClose, then it waits, and once the box is closed it ends the call
 * with Release.
 */
using System.Globalization;

namespace yxMobile;

/// <summary>Tells the player how a call has ended. It is over once the player has read that.</summary>
public sealed partial class HttpRequestToConnectAPI
{
    private const int NetworkFailed = 1926, ResultFailed = 1928, AskedTooOften = 1929;

    private FinderMessageBox? m_fbox;
    private ResulTask m_resultTask;
    private ErrorTask m_errorTask;

    private enum ResulTask
    {
        OpenResult, WaitClose
    }

    private enum ErrorTask
    {
        None, NetworkError, ResultError, OverCallError, WaitClose
    }

    public bool IsDialogOpen => m_fbox.Live() && !m_fbox.m_isClose;

    private void Fail(ErrorTask error) => (m_stat, m_errorTask) = (NetworkStat.Error, error);

    private void ShowMessage()
    {
        if (m_stat == NetworkStat.Result && m_resultTask == ResulTask.OpenResult)
        {
            m_resultTask = ResulTask.WaitClose;
            OpenBox(Texts.POINTS_GOT.Replace("<POINT>", m_point.ToString(CultureInfo.InvariantCulture)));
        }
        else if (m_stat == NetworkStat.Error && m_errorTask != ErrorTask.WaitClose)
        {
            // Chosen before the task changes in the next line, since WaitClose would fall to the
            // default, ResultFailed.
            int message = m_errorTask switch { ErrorTask.NetworkError => NetworkFailed, ErrorTask.OverCallError => AskedTooOften, _ => ResultFailed };
            m_errorTask = ErrorTask.WaitClose;
            OpenBox(Util.getGameMessage(message));
        }
        else if (!IsDialogOpen)
        {
            // Also reached when no box could be opened, as IsDialogOpen is then false, so the call
            // ends on the next frame instead of hanging.
            Scene.Destroy(m_fbox?.Node);
            Release(m_stat == NetworkStat.Result);
        }
    }

    private void OpenBox(string message)
    {
        // ConnectAPI has put the mask up; it has to go before the player can close the box.
        Mask(false);
        m_fbox = ZQUITools.OpenPrefab(null, ZQResources.Load<Template>(MessageBox3.Path, true))?.Get<FinderMessageBox>();
        m_fbox?.SetMessage(message.Replace("@n", "\n"));
    }
}
