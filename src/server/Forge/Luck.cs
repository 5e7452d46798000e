namespace Server;

/// <summary>Decides what happens to a character by chance at the forge. Tests and testers can decide it instead.</summary>
[NotKept]
public sealed class Luck
{
    /// <summary>Null leaves it to the dice.</summary>
    public bool? Always { get; set; }

    /// <param name="chance">In 1/10000.</param>
    public bool Favours(Character me, int chance) => Always ?? me.Zone.Random.Next(10000) < chance;
}
