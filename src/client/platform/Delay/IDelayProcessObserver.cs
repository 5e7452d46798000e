namespace observer;

public interface IDelayProcessObserver
{
    /// <summary>The time is over.</summary>
    void delayProceed(object? obj, int id);
}
