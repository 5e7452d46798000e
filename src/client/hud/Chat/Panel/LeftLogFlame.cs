namespace yxMobile;

/// <summary>One of the frames that the chat panel shows: the log, or the emotes.</summary>
public abstract class LeftLogFlame : Behaviour
{
    /// <summary>Of every frame, and the margin inside it.</summary>
    public const int Width = 392, Inside = 10;
}
