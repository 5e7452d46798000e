namespace Server;

/// <summary>By the numbers that the client knows.</summary>
public enum Rarity
{
    Normal = 1, Rare, SuperRare, Legend
}
