namespace ContentBuilder.Models.People;

/// <summary>The outline of the hair.</summary>
public enum HairCut
{
    Short, Bob, Long, Tail, TwinTails, Buns, Knot
}
