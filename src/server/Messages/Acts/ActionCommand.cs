namespace Server;

/// <summary>What a character is to do.</summary>
/// <param name="Action">Within the group of its <see cref="IAction"/>.</param>
/// <param name="Target">Null when there is none, or it has left the zone.</param>
/// <param name="TargetId">Also of one in another zone; 0 for none.</param>
public readonly record struct ActionCommand(int Action, int Parameter, Being? Target, int TargetId);
