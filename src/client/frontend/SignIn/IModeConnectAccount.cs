namespace mainMode;

/// <summary>The mode in which the player signs in, as the news know it.</summary>
public interface IModeConnectAccount
{
    void restart();

    void initialize();
}
