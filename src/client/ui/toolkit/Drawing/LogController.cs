namespace yxMobile;

/// <summary>Keeps nothing: its lines were shown on a screen that the game no longer has.</summary>
public sealed class LogController
{
    public void add(string mes)
    {
    }
}
