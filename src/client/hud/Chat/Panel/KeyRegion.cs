namespace yxMobile;

/// <summary>Over the field the arrow keys walk. They reach the controls of the chat only while those are switched on here.</summary>
internal static class KeyRegion
{
    public static void LetKeysIn(this Node region, bool enable)
    {
        List<ZQUIKeyNavigation> controls = [];
        region.CollectBelow(controls, inactiveToo: true);
        controls.ForEach(control => control.Enabled = enable);
        if (!enable && EventCamera.NavTarget is { } target && target.Live() && target.IsBelow(region))
        {
            EventCamera.NavTarget = null;
            EventCamera.Hovered = EventCamera.Scheme == Scheme.Controller ? null : EventCamera.Hovered;
        }
    }
}
