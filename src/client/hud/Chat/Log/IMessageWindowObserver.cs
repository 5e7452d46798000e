namespace yxMobile;

/// <summary>Hears of new lines in the log.</summary>
public interface IMessageWindowObserver
{
    /// <param name="id">The message type of the tab that took the line.</param>
    /// <param name="key">Of the child that took it; null in a tab without keys.</param>
    void onAddMessage(int id, string? key);
}
