using System.Globalization;
using System.Text;

namespace RMQ;

/// <summary>Why a connection failed, with the newest lines of its log. Error reports carry it.</summary>
public sealed class ErrorReport
{
    private const int MostLines = 100;
    private const int MostLinesInMemo = 6;

    private readonly List<string> m_logStack = [];

    /// <summary>When and why the connection failed, and the newest lines; empty while it has not.</summary>
    public string Memo { get; private set; } = "";

    /// <summary>When it failed; empty while it has not.</summary>
    public string Date { get; private set; } = "";

    /// <summary>When the last connect request was made.</summary>
    public string ConnectDate { get; private set; } = "";

    private static string ClockText => JavaSystem.Source.GetLocalNow().ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture);

    /// <summary>A new connect request: nothing has failed yet.</summary>
    public void Start()
    {
        ClearLines();
        clearErrorReason();
        ConnectDate = Utilzq3d.makeNowDateTimeString();
    }

    public void ClearLines() => m_logStack.Clear();

    public void clearErrorReason() => Memo = Date = "";

    public void LogError(string text)
    {
        Keep("ERR", text);
        Log.Warning(text); // the network's fault, not the program's
    }

    public void LogWarn(string text)
    {
        Keep("WARN", text);
        Log.Warning(text);
    }

    public void LogNotice(string text)
    {
        Keep("INFO", text);
        Log.Info(text);
    }

    public void SetDate() => Date = Utilzq3d.makeNowDateTimeString();

    public void setErrorReason(string memo)
    {
        SetDate();
        var text = new StringBuilder($"[{ClockText}]{memo}");
        for (int i = m_logStack.Count - 1, last = Math.Max(0, m_logStack.Count - MostLinesInMemo); i >= last; i--)
        {
            text.Append(i == m_logStack.Count - 1 ? ",logStack:{" : ",").Append(CultureInfo.InvariantCulture, $"[[{i}]{m_logStack[i]}]")
                .Append(i == last ? "}" : "");
        }
        Memo = text.ToString();
    }

    private void Keep(string kind, string text)
    {
        if (m_logStack.Count == MostLines)
        {
            m_logStack.RemoveAt(0);
        }
        m_logStack.Add($"[{kind}][{ClockText}]{text}");
    }
}
