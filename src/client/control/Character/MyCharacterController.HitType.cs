namespace gameMainParts;

public sealed partial class MyCharacterController
{
    /// <summary>What a pointer meets in the world.</summary>
    public enum HitType
    {
        None = 0, Character = 1, Map = 2, Toolkit = 3, SignageVideo = 4
    }
}
