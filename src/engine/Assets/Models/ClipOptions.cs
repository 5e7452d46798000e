namespace Engine;

/// <summary>What the options of a model file say about its clips. Read once for all of them: there may be thousands of both.</summary>
internal sealed class ClipOptions(AssetFile file)
{
    private readonly float _frameRate = file.Number("frameRate", 30);
    private readonly HashSet<string> _loops = [.. file.Names("loops")];
    private readonly ILookup<string, ModelEvent> _events = file.Records<ModelEvent>("events").ToLookup(static e => e.Clip);

    /// <param name="clip">Has its name.</param>
    public void Apply(Clip clip)
    {
        clip.FrameRate = _frameRate;
        clip.Wrap = _loops.Contains(clip.Name) ? WrapMode.Loop : WrapMode.Once;
        clip.Events.AddRange(_events[clip.Name]);
    }
}
