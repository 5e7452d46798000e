namespace yxMobile;

/// <summary>Hears how far a long work is.</summary>
public interface IProgressObserver
{
    void addProgress(int step);

    void setLabel(string label);

    /// <summary>From time to time, so that the connection lives on.</summary>
    void poll();
}
