/*
 * Sets out the calls by which lines between two characters are added, removed and looked up, each
 * character being told by group and id together. The bodies here hand over to NotBuilt.Yet, in its
 * generic form where a value is returned, and keep no state.
 */
namespace gameMainParts;

/// <summary>Lines between the enemies and their targets.</summary>
public sealed partial class CHateLine
{
    public void proceed() => NotBuilt.Yet();

    public void deleteObject() => NotBuilt.Yet();

    public void add(int objectGroupId, int objectId, int targetGroupId, int targetId) => NotBuilt.Yet();

    /// <summary>From one that is not in view.</summary>
    public void add(int objectGroupId, int objectId, Vector3D pos, int targetGroupId, int targetId) => NotBuilt.Yet();

    public void remove(int objectGroupId, int objectId) => NotBuilt.Yet();

    public void SetMyLine(int targetGroupId, int targetId) => NotBuilt.Yet();

    public void UpdateMyLine(int targetGroupId, int targetId) => NotBuilt.Yet();

    public bool contains(int groupId, int characterId) => NotBuilt.Yet<bool>();

    public int getTargetCharacterId(int groupId, int characterId) => NotBuilt.Yet<int>();
}
