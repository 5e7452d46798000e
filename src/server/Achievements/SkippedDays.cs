namespace Server;

/// <summary>Days that an account has left out, to try what a new day brings.</summary>
public sealed class SkippedDays
{
    public int Count { get; set; }
}
