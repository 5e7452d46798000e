namespace wrap;

/// <summary>A motion of a model.</summary>
public sealed class ActionTable(Node? res, int idx)
{
    public readonly Node? res = res;
    public readonly ClipPlayer? anim = res?.Get<ClipPlayer>();
    public readonly int index = idx;

    /// <returns>Its length in frames, times 65536; 0 without a clip.</returns>
    public int getMaxFrame(int n) => anim?.Default is { } clip ? (int)(clip.Length * clip.FrameRate * 65536) : 0;
}
