namespace yxMobile;

/// <summary>The depth of a node that draws nothing itself, so that what opens on it lies over its neighbours.</summary>
public sealed class ZQUIDepth : Behaviour
{
    public int depth;
}
