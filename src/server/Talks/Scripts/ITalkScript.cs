namespace Server;

/// <summary>What a line "run NAME ..." of a talk does on the server. A class that implements it is found by itself.</summary>
public interface ITalkScript
{
    string Name { get; }

    /// <param name="words">What follows the name in the line.</param>
    /// <returns>The talk that goes on; null ends it.</returns>
    string? Run(Character me, string[] words);
}
