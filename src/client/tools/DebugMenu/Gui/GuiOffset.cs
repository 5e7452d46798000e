namespace debugTools;

/// <summary>Room at the four sides of a control.</summary>
public readonly record struct GuiOffset(int Left, int Right, int Top, int Bottom);
