namespace Server;

/// <summary>A screen whose first opening the client guides, by the client's number.</summary>
public enum Tutorial
{
    AttributePoints = 1, SkillTree = 2
}
