namespace yxMobile;

/// <summary>How the player's character fights and casts.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Of the message that asked for the skill being cast; 0 when it could not be sent.</summary>
    public int m_skillCastingReqNo;

    /// <summary>The player struck first, without choosing an action: what, when by the server's clock, and whether the server allows it.</summary>
    public bool m_firstAutoAttacked, m_enableFirstAutoAttack;
    public uint m_firstAutoAttakTime;

    /// <summary>The skill being cast, 0 for none, and the server's name for this cast, 0 until it has one.</summary>
    public int m_skillCastId, m_skillCastingInstanceId;

    /// <returns>False when the player casts another skill.</returns>
    public bool setSkillCastingInstanceId(int skillId, int instanceId)
    {
        if (skillId != m_skillCastId)
        {
            return false;
        }
        m_skillCastingInstanceId = instanceId;
        return true;
    }

    /// <param name="isFirstAutoAttack">The target is near enough for a blow at once.</param>
    public void startAutoAttack(bool isFirstAutoAttack) => NotBuilt.Yet();

    /// <summary>Stops running to a target.</summary>
    public void resetAssultMode() => NotBuilt.Yet();

    public void clearFirstAutoAttacked() => m_firstAutoAttacked = false;

    /// <summary>The bar of the cast shows.</summary>
    public bool isCastingAnimMeter() => NotBuilt.Yet<bool>();
}
