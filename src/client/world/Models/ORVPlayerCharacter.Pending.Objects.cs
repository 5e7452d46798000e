/*
 * Answers questions about a character and takes settings for it by passing each call straight to
 * NotBuilt.Yet. No argument is looked at and no field is read or set here. Members with a result
 * return what the generic form gives for their type.
 */
namespace orv3DEngine;

public sealed partial class ORVPlayerCharacter
{
    public float getHeight() => NotBuilt.Yet<float>();

    public int getModelNo() => NotBuilt.Yet<int>();

    public int getLODLevel() => NotBuilt.Yet<int>();

    public string getModelName() => NotBuilt.Yet<string>();

    public static bool isJumpingActionNo(int actionNo) => NotBuilt.Yet<bool>();

    public static int calcRotate(Vector3D front) => NotBuilt.Yet<int>();

    /// <summary>
    /// The type allows null, so a caller must test the result before use; the same holds for
    /// findLinkModel.
    /// </summary>
    public Node? getEngineObject() => NotBuilt.Yet<Node?>();

    public LinkModel? findLinkModel() => NotBuilt.Yet<LinkModel?>();

    public void clearTexturePattern() => NotBuilt.Yet();

    public void setActiveEngine(bool active) => NotBuilt.Yet();

    public void fadeoutAlpha(bool nowZeroAlpha) => NotBuilt.Yet();

    public void setVisible(bool val) => NotBuilt.Yet();

    public void setLOD(bool val) => NotBuilt.Yet();

    public void setRotate(int rotate) => NotBuilt.Yet();

    public void setTextureFilterMode(TextureFilter filterMode) => NotBuilt.Yet();

    public void ShowTouchCollision(bool show) => NotBuilt.Yet();

    public bool isCreated() => NotBuilt.Yet<bool>();

    public bool isModelCreatedAll() => NotBuilt.Yet<bool>();

    public bool isModelDrawReadyCreated() => NotBuilt.Yet<bool>();

    public bool isModelAndTextureCreated() => NotBuilt.Yet<bool>();

    public bool isHumanModel() => NotBuilt.Yet<bool>();

    public bool isAttachedModel() => NotBuilt.Yet<bool>();
}
