namespace yxMobile;

/// <summary>What the player has in hand: each has its own pictures and words in the guides.</summary>
public enum GuideDevice
{
    Touch, Mouse, NSwitch, PS4, Xbox
}
