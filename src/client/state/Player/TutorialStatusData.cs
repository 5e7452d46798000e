namespace yxMobile;

/// <summary>What the character has learned.</summary>
public sealed partial class TutorialStatusData
{
    public void clear() => NotBuilt.Yet();

    /// <returns>Null when it cannot be read.</returns>
    public static TutorialStatusData? recvTutorialStatusListNotify(BinaryAdapter body) => NotBuilt.Yet<TutorialStatusData?>();
}
