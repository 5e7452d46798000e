/*
 * Exposes the sound manager and the collection setting that the manager keeps, and holds a
 * transfer buffer that cleanUp drops. A delete notice ends in LoseSelection, which works on the
 * selection shared with the rest of the manager.
 */
namespace yxMobile;

public sealed partial class DrawObjectManager
{
    /// <summary>
    /// Set to null by cleanUp on entering the world; destroy does not touch it.
    /// </summary>
    public TbxTransBuf? m_dorTransBuf;

    public CSEManager? Sounds => m_seman;

    /// <summary>
    /// True until initialize stores its argument; cleanUp and destroy leave it, so it holds across
    /// visits to the world.
    /// </summary>
    public bool LimitedGC => m_optLimitedGC;

    public void renewStageObjectTransBufFromByte6(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewStageObjectTransBufFromByte7(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewStageObjectTransBufFromByte8(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewStageObjectTransBufFromByte9(byte[] bytes, int length) => m_createCharaLimit = CacheOf(NotBuilt.Yet<int>()) is null ? 1 : 0;

    /// <summary>
    /// The clearing is forced, so even a choice of the player goes; in battle mode auto attack and
    /// assault mode stop too.
    /// </summary>
    public void recvDrawObjectDeleteNotify(BinaryAdapter body) => LoseSelection();

    public void recvCharacterJumpingNotify(BinaryAdapter body) => NotBuilt.Yet();

    public bool createStageObject(RenewObject? renewObj) => NotBuilt.Yet<bool>();

    public void changeMotion(int characterGroupId, int characterId, int motionNum, GameDataSet.MotionNotifyFlag motionNotifyFlags, Vector3D? pos,
        GameDataSet.MotionFromType motionFromType, bool needCharacterCreate) => NotBuilt.Yet();

    public void changeRotate(int characterGroupId, int characterId, int rotate) => NotBuilt.Yet();

    public void renewAllCharacters() => NotBuilt.Yet();

    public static void SetGroundAttribute(Node? obj, Component? ss, in Hit hit) => NotBuilt.Yet();

    private void MoveGuarded(DrawObjectManagerObject dobj, float seconds) => NotBuilt.Yet();
}
