namespace Server;

/// <summary>One group of the actions that come in by <see cref="ActWithText"/>. A class that implements it is found by itself.</summary>
public interface IActionWithText
{
    int Group { get; }

    /// <param name="item">0 for none.</param>
    void Do(Character me, int action, long number, long item, string text);
}
