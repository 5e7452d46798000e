namespace Server;

/// <summary>How a wish to learn went, by the client's numbers.</summary>
public enum TreeResult
{
    Done = 0, TooFewPoints = -2, UnknownSkill = -3, WrongLevel = -4, LowRank = -5, NeedsSkill = -6, WrongClass = -8
}
