namespace Server;

/// <summary>What the server keeps of somebody's emotes.</summary>
public sealed class EmoteState
{
    /// <summary>Sitting, waving and bowing among the flags that a client reports. Its conditions have them one byte higher.</summary>
    private const int PostureFlags = 0x1C, ToConditions = 8;

    /// <summary>One emote for each slot; 0 for an empty one.</summary>
    public int[] Favourites { get; set; } = [1, 2, 3, 109, 0];

    /// <summary>The posture that the others see, as bits of the condition.</summary>
    public int Posture { get; private set; }

    public void TakePosture(int flags) => Posture = (flags & PostureFlags) << ToConditions;
}
