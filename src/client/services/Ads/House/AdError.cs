namespace MirelAds;

/// <summary>Why an ad could not be shown.</summary>
public class AdError(string message)
{
    public string GetMessage() => message;

    public override string ToString() => message;
}
