namespace yxMobile;

/// <summary>Tells which character a node belongs to, so that a touch on the node finds it.</summary>
public sealed class ORVCharacterInfo : Component
{
    public int m_characterGroupId, m_characterId;

    public void Initialize(int groupId, int characterId) => (m_characterGroupId, m_characterId) = (groupId, characterId);
}
