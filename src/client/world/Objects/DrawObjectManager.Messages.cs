namespace yxMobile;

/// <summary>What the server tells of the things around.</summary>
public sealed partial class DrawObjectManager
{
    // Images of all that is near; servers of different age have different layouts.
    public void renewStageObjectTransBufFromByte6(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewStageObjectTransBufFromByte7(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewStageObjectTransBufFromByte8(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewStageObjectTransBufFromByte9(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvDrawObjectDeleteNotify(BinaryAdapter body) => NotBuilt.Yet();

    /// <summary>Another character jumps.</summary>
    public void recvCharacterJumpingNotify(BinaryAdapter body) => NotBuilt.Yet();

    /// <returns>Null when the last image does not have it.</returns>
    public DrawObjectManagerObject? forceCreateStageObject(int characterGroupId, int characterId) => NotBuilt.Yet<DrawObjectManagerObject?>();
}
