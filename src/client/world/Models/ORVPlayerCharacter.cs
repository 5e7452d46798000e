namespace orv3DEngine;

/// <summary>A character that is drawn.</summary>
public sealed partial class ORVPlayerCharacter
{
    public bool m_async, m_asyncNoWait;

    public void create() => NotBuilt.Yet();

    public void destroy(bool fromCreate) => NotBuilt.Yet();

    public void setModel(int modelNo, int[]? hintSize, string label, string ugcResourceName) => NotBuilt.Yet();

    /// <summary>Times in milliseconds.</summary>
    public void proceed(float oneFrameLate, long timeLimit, long startTime, bool loadModel) => NotBuilt.Yet();

    public void draw() => NotBuilt.Yet();

    public void updatePose() => NotBuilt.Yet();

    public void setPos(Vector3D pos) => NotBuilt.Yet();

    public void setScale(int percent) => NotBuilt.Yet();

    public int getScale() => NotBuilt.Yet<int>();

    public void setShowShadow(bool show) => NotBuilt.Yet();

    public int getAction() => NotBuilt.Yet<int>();

    /// <summary>Motions that go on while a character stands or moves.</summary>
    public static void recvConstantMovementData(BinaryAdapter body) => NotBuilt.Yet();

    /// <summary>Shows on the ground how far a skill reaches.</summary>
    /// <param name="castTime">Milliseconds.</param>
    public void showSkillRangeCircle(string key, int effectRange, int castTime, Colour color, int priority) => NotBuilt.Yet();

    public void resetSkillRangeCircle(string key) => NotBuilt.Yet();
}
