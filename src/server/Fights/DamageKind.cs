namespace Server;

/// <summary>How the client shows a blow.</summary>
public enum DamageKind
{
    Plain = 0, Critical = 1, Miss = 2, Skill = 3, MagicCritical = 4, SkillCritical = 5, Magic = 9
}
