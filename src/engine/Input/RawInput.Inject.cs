namespace Engine;

/// <summary>The door for tests and demos: what is put in here takes the same way as real events and shows in the next frame.</summary>
public static partial class RawInput
{
    /// <summary>Presses or lets go of a key or mouse button.</summary>
    public static void InjectKey(KeyCode key, bool down) => NotBuilt.Yet();

    /// <summary>Down and up in one frame, and the text that the key writes if text is taken.</summary>
    public static void InjectPress(KeyCode key, KeyModifiers modifiers = KeyModifiers.None) => NotBuilt.Yet();

    public static void InjectMouse(float x, float y) => NotBuilt.Yet();

    public static void InjectWheel(float notches) => NotBuilt.Yet();

    /// <summary>A finger: began, moved, ended or cancelled.</summary>
    public static void InjectTouch(int id, float x, float y, TouchPhase phase) => NotBuilt.Yet();

    /// <summary>A finished piece of text, as the input method commits it.</summary>
    public static void InjectText(string text) => NotBuilt.Yet();

    /// <summary>A text that is being composed; empty ends it.</summary>
    public static void InjectComposing(string text, int cursor = 0, int length = 0) => NotBuilt.Yet();

    /// <summary>Connects a pad that no one holds; press its buttons with <see cref="InjectPadButton"/>.</summary>
    public static GamePad InjectPad(GamePadKind kind) => NotBuilt.Yet<GamePad>();

    public static void InjectPadButton(GamePad pad, GamePadButton button, bool down) => NotBuilt.Yet();

    public static void InjectPadSticks(GamePad pad, Vector2 left, Vector2 right) => NotBuilt.Yet();

    /// <summary>Lets go of everything and takes injected pads away. Tests begin with it.</summary>
    public static void Reset() => NotBuilt.Yet();
}
