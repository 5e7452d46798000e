namespace yxMobile;

/// <summary>Is asked from time to time during a long work.</summary>
public interface IProgressObserver
{
    /// <summary>Keeps the connection alive.</summary>
    void poll();
}
