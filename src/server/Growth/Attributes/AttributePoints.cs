namespace Server;

/// <summary>The points that a player has given to the attributes, for each class of the character.</summary>
public sealed class AttributePoints
{
    /// <summary>Strength, vitality, intelligence, mind, agility, dexterity.</summary>
    public const int Count = 6;

    public const int ForLevel = 5;

    /// <summary>What each attribute has at level 0, without points.</summary>
    private const int Born = 8;

    private readonly Dictionary<int, int[]> _spent = [];

    /// <summary>Each attribute grows by one with every level. Beasts have no more than this.</summary>
    public static int BaseOf(Being being) => Born + being.Level;

    /// <summary>All that the class has earned so far. The first ones are there from the start: the guides lead a newcomer to them.</summary>
    public static int TotalOf(Character me) => me.Level * ForLevel;

    /// <summary>By attribute, of the present class.</summary>
    public IReadOnlyList<int> SpentBy(Character me) => Of(me);

    /// <summary>Not below 0: a command may have lowered the level.</summary>
    public int LeftOf(Character me) => Math.Max(TotalOf(me) - Of(me).Sum(), 0);

    internal void Add(Character me, int attribute, int points) => Of(me)[attribute] += points;

    private int[] Of(Character me) => _spent.TryGetValue(me.Class, out int[]? spent) ? spent : _spent[me.Class] = new int[Count];
}
