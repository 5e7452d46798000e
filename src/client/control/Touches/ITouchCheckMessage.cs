namespace yxMobile;

/// <summary>Takes touches before the character does.</summary>
public interface ITouchCheckMessage
{
    /// <returns>True while it has the touch: the character then ignores all touches of this frame.</returns>
    bool touchCheck();
}
