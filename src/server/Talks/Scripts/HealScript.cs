namespace Server;

/// <summary>"run heal TALK": fills HP and MP.</summary>
public sealed class HealScript : ITalkScript
{
    public string Name => "heal";

    public string? Run(Character me, string[] words)
    {
        me.Mp = me.MostMp;
        me.Heal(me.MostHp);
        return words.FirstOrDefault();
    }
}
