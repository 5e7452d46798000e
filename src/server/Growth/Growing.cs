namespace Server;

/// <summary>Switches the skill tree and the points for attributes on, and sends the trees to whoever arrives.</summary>
public sealed class Growing : IFeature
{
    private const int HasSkillTree = 1 << 13, HasAttributePoints = 1 << 14;

    public int ClientFlags => HasSkillTree | HasAttributePoints;

    public void Entered(Character character)
    {
        TreeMessages.SendTrees(character);
        Succession.Tell(character);
    }

    public void LevelChanged(Character character)
    {
        character.Strengthen();
        character.Player?.Send(Wire.ProtocolIds.SV_JOB_LIST_CHANGE_NOTIFY, static to => to.Byte("unused", 0));
    }
}
