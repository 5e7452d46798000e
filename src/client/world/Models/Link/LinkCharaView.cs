namespace zq3d;

/// <summary>Lets the camera of the character view run only while the view is drawn.</summary>
public sealed class LinkCharaView : IEngineLinker
{
    public LinkCharaView() => addCallWatcher(new(CN.CCharaView_draw));

    public override void onRemove() => Switch(on: false);

    public override void onFirstCall(CallWathcer watcher) => Switch(watcher, on: true);

    public override void onCallResume(CallWathcer watcher) => Switch(watcher, on: true);

    public override void onCallSuspend(CallWathcer watcher) => Switch(watcher, on: false);

    private static void Switch(CallWathcer watcher, bool on)
    {
        if (watcher.name == CN.CCharaView_draw)
        {
            Switch(on);
        }
    }

    private static void Switch(bool on) => RenderModel2D.Main.Camera?.Enable = on;

    /// <summary>Names of watched calls.</summary>
    public static class CN
    {
        public const string CCharaView_draw = "CCharaView_draw";
    }
}
