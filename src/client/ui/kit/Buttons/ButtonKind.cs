namespace Kit;

/// <summary>What a button means. One <see cref="Yes"/> a window, at its right end; the way back stands left of it.</summary>
public enum ButtonKind
{
    Plain, Yes, Danger, Reward, Paper
}
