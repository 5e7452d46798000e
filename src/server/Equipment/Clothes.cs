namespace Server;

/// <summary>What a set of clothes has in one slot, by the ids of the garments.</summary>
/// <param name="Main">The one that counts, or 0.</param>
/// <param name="Look">The one that shows in its place, or 0.</param>
/// <param name="Off">What does not show.</param>
/// <param name="Beside">Further ones that count.</param>
public sealed record Clothes(long Main, long Look, HiddenLook Off, long[] Beside)
{
    public bool IsEmpty => Main == 0 && Look == 0 && Off == HiddenLook.Nothing && Beside.Length == 0;

    public long Shown => Look != 0 ? Look : Main;
}
