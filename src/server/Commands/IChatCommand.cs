namespace Server;

/// <summary>A word with "!" that a player types into the chat to try something. A class that implements it is found by itself.</summary>
public interface IChatCommand
{
    /// <summary>As it is typed, with what follows it: "!level N".</summary>
    string Usage { get; }

    /// <summary>One line for "!help".</summary>
    Words Help { get; }

    /// <param name="argument">What was typed after the word.</param>
    /// <returns>False when the argument is wrong: the player is shown the usage.</returns>
    bool Run(Character me, string argument);
}
