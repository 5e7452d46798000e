using System.Globalization;

namespace wrap;

/// <summary>Reminders that the server asks for, each some seconds after its list arrived. Main thread.</summary>
public static class LocalNotify
{
    private static IReadOnlyList<IReadOnlyDictionary<string, string>> m_appAlarmDataArray = [];

    /// <summary>When the list arrived.</summary>
    private static long m_updateTime;

    /// <param name="list">Texts under "id", "category", "sec" and "text".</param>
    public static void setLocalNotifyData(IReadOnlyList<IReadOnlyDictionary<string, string>> list) =>
        (m_appAlarmDataArray, m_updateTime) = (list, JavaSystem.wallTimeMillis());

    /// <returns>How many reminders the host took. A broken entry ends the list.</returns>
    public static int setLocalNotifyAll()
    {
        int accepted = 0;
        ForPending((id, category, seconds, text) => accepted += setLocalNotify(id, category, seconds, text) ? 1 : 0);
        return accepted;
    }

    /// <summary>Calls off what is still to come.</summary>
    public static void clearAll() => ForPending(static (id, _, _, _) => JavaNativeInterface.clearLocalNotify(id));

    public static bool setLocalNotify(int id, int category, int seconds, string text) => JavaNativeInterface.setLocalNotify(id, category, seconds, text);

    [Spare]
    public static int getCount() => JavaNativeInterface.getCountOfLocalNotify();

    /// <returns>The kind of reminder that started the game; 0 when none did.</returns>
    [Spare]
    public static int getAwakeCategoryId() => JavaNativeInterface.getAwakeCategoryId();

    private static void ForPending(Action<int, int, int, string> act)
    {
        foreach (IReadOnlyDictionary<string, string> entry in m_appAlarmDataArray)
        {
            if (!Number(entry, "id", out int id) || !Number(entry, "category", out int category) || !Number(entry, "sec", out int seconds)
                || !entry.TryGetValue("text", out string? text))
            {
                return;
            }
            int left = seconds - (int)((JavaSystem.wallTimeMillis() - m_updateTime) / 1000);
            if (left > 0)
            {
                act(id, category, left, text);
            }
        }
    }

    private static bool Number(IReadOnlyDictionary<string, string> entry, string key, out int value)
    {
        value = 0;
        return entry.TryGetValue(key, out string? text) && int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);
    }
}
