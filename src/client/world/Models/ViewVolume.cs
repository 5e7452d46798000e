/*
 * Shares one instance whose update and box test both pass straight to NotBuilt.
 */
namespace yxMobile;

/// <summary>What the camera can see.</summary>
public sealed partial class ViewVolume
{
    public static ViewVolume Instance { get; } = new();

    public void proceed() => NotBuilt.Yet();

    public bool isViewable(DispBBox box) => NotBuilt.Yet<bool>();
}
