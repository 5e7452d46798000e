namespace Server;

/// <summary>One group of the actions that come in by <see cref="Act"/>. A class that implements it is found by itself.</summary>
public interface IAction
{
    int Group { get; }

    /// <returns>False when it does not know the action: another class of the same group may.</returns>
    bool Do(Character me, ActionCommand command);
}
