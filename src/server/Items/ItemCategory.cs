namespace Server;

/// <summary>By the numbers that the client knows.</summary>
public enum ItemCategory
{
    Material = 0, Equipment = 1, Use = 2, Card = 4
}
