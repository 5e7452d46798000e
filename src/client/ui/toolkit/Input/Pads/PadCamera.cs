namespace yxMobile;

/// <summary>The camera that says which axes the arrows are.</summary>
internal sealed class PadCamera
{
    private const string Tag = "UICameraMain";

    private EventCamera? _found;

    public EventCamera? Find() => _found.Live() ? _found : _found = Scene.FindTag(Tag)?.Get<EventCamera>();
}
