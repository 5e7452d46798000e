namespace Player;

/// <summary>What the game says of its screen. Places on the screen are pixels from the upper left corner.</summary>
/// <param name="Window">The window or dialog that takes the keys; null for none.</param>
/// <param name="TakesSteps">The character stands in the world and can walk.</param>
/// <param name="Missing">Content that was asked for and is not there.</param>
/// <param name="Controls">All that a click would reach.</param>
/// <param name="Me">Null outside the world.</param>
internal sealed record Report(
    string? Mode, string? Window, bool TakesSteps, string[] Missing, Control[] Controls, string[] Texts, OwnCharacter? Me, Being[] Others)
{
    /// <summary>The one that came last lies on top.</summary>
    public Control? Find(string nameOrText) => Array.FindLast(Controls, control => control.Name == nameOrText || control.Text == nameOrText);
}

internal sealed record Control(string Name, string Text, int X, int Y);

/// <param name="LooksX">Where the camera looks, as X and Z of the world.</param>
internal sealed record OwnCharacter(float X, float Z, int Hp, bool Fights, float LooksX, float LooksZ)
{
    public float DistanceTo(float x, float z) => MathF.Sqrt((x - X) * (x - X) + (z - Z) * (z - Z));
}

/// <param name="ScreenX">Below 0 behind the camera.</param>
internal sealed record Being(string Name, int Id, int Hp, float X, float Z, bool IsChosen, int ScreenX, int ScreenY);
