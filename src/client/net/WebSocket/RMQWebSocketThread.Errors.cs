/*
 * Holds the connection's log and its error state. Each Log method writes to the general log and,
 * through Keep, to a short list of recent lines. Fail sets the thread state and has setErrorReason
 * store reason, date and a memo that quotes the newest of those lines. A cause must therefore be
 * logged before Fail is called, or the memo will lack it.
 */
using System.Globalization;
using System.Text;

namespace RMQ;

/// <summary>Why a connection failed. The reason travels with the newest lines of the log in error reports.</summary>
public sealed partial class RMQWebSocketThread
{
    private const int MostLines = 100;
    private const int MostLinesInMemo = 6;

    private readonly List<string> m_logStack = [];
    private IRMQState.ERROR_REASON m_errorReason;
    private string m_errorReasonMemo = "";
    private string m_errorDate = "";

    /// <summary>What the player reads while the client tries again; null else.</summary>
    private string? m_errorMsg;

    public IRMQState.ERROR_REASON getErrorReason() => m_errorReason;

    public string getErrorReasonMemo() => m_errorReasonMemo;

    public string getErrorDate() => m_errorDate;

    public string? getErrMsg() => m_errorMsg;

    public void LogError(string text)
    {
        Keep("ERR", text);
        Log.Warning(text); // the network's fault, not the program's
    }

    private static string ClockText => JavaSystem.Source.GetLocalNow().ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture);

    private void LogWarn(string text)
    {
        Keep("WARN", text);
        Log.Warning(text);
    }

    private void LogNotice(string text)
    {
        Keep("INFO", text);
        Log.Info(text);
    }

    private void Keep(string kind, string text)
    {
        // The oldest line goes before the new one comes, so the list never grows beyond 100.
        if (m_logStack.Count == MostLines)
        {
            m_logStack.RemoveAt(0);
        }
        m_logStack.Add($"[{kind}][{ClockText}]{text}");
    }

    /// <summary>Drops what waits to be sent. The socket stays open.</summary>
    private void errorDisconnect(IRMQState.ERROR_REASON reason, string memo)
    {
        m_DPOPSendBuff.cleanup();
        m_DPOPSendResBuff.cleanup();
        Fail(THREADST_ERR_CONNECTFAIL, reason, memo);
    }

    private void Fail(int state, IRMQState.ERROR_REASON reason, string memo)
    {
        m_threadState = state;
        setErrorReason(reason, memo);
    }

    private void setErrorReason(IRMQState.ERROR_REASON reason, string memo)
    {
        m_errorReason = reason;
        m_errorDate = Utilzq3d.makeNowDateTimeString();
        var text = new StringBuilder($"[{ClockText}]{memo}");
        for (int i = m_logStack.Count - 1, last = Math.Max(0, m_logStack.Count - MostLinesInMemo); i >= last; i--)
        {
            text.Append(i == m_logStack.Count - 1 ? ",logStack:{" : ",").Append(CultureInfo.InvariantCulture, $"[[{i}]{m_logStack[i]}]")
                .Append(i == last ? "}" : "");
        }
        m_errorReasonMemo = text.ToString();
    }

    /// <summary>
    /// Leaves m_logStack and m_errorMsg alone; connectReq empties the log itself.
    /// </summary>
    private void clearErrorReason() => (m_errorReason, m_errorReasonMemo, m_errorDate) = (IRMQState.ERROR_REASON.NONE, "", "");
}
