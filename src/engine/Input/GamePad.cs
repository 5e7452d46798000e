namespace Engine;

public enum GamePadKind
{
    Other, Xbox, PlayStation4, PlayStation5, Switch
}

/// <summary>Buttons by their place.</summary>
public enum GamePadButton
{
    Up, Down, Left, Right, North, East, South, West, LeftStick, RightStick, LeftShoulder, RightShoulder, Start, Select,
    Guide, TouchPad, Share, RightPaddle1, LeftPaddle1, RightPaddle2, LeftPaddle2,
    LeftTrigger = 32, RightTrigger = 33,
}

/// <summary>A connected game pad. It answers "nothing pressed" after it was taken away.</summary>
public sealed class GamePad
{
    public const int ButtonCount = 34;

    public string Name { get; internal init; } = "";
    public GamePadKind Kind { get; internal init; }
    public bool Connected { get; internal set; }

    /// <summary>-1 to 1, y up.</summary>
    public Vector2 LeftStick { get; internal set; }
    public Vector2 RightStick { get; internal set; }

    /// <summary>0 to 1.</summary>
    public float LeftTrigger { get; internal set; }
    public float RightTrigger { get; internal set; }

    /// <summary>A button went down in this frame.</summary>
    public bool AnyDown => NotBuilt.Yet<bool>();

    public bool Button(GamePadButton button) => NotBuilt.Yet<bool>();

    public bool ButtonDown(GamePadButton button) => NotBuilt.Yet<bool>();

    public bool ButtonUp(GamePadButton button) => NotBuilt.Yet<bool>();

    /// <param name="low">Strength of the slow motor, 0 to 1.</param>
    /// <param name="high">Strength of the fast motor, 0 to 1.</param>
    public void Rumble(float low, float high, float seconds) => NotBuilt.Yet();
}
