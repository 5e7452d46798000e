namespace Engine;

/// <summary>Plays clips on the nodes below its own.</summary>
public sealed class ClipPlayer : Behaviour
{
    public Clip? Default { get; set; }

    /// <summary>Clips that it has.</summary>
    public int Count => NotBuilt.Yet<int>();

    public bool Playing => NotBuilt.Yet<bool>();

    /// <summary>Poses the bones also while no camera sees them.</summary>
    public bool AlwaysRun { get; set; }

    public bool PlayAutomatically { get; set; } = true;

    /// <summary>The default for clips that are added later.</summary>
    public WrapMode Wrap { get; set; }

    public ClipState? this[string clip] => NotBuilt.Yet<ClipState?>();

    public ClipState? this[int index] => NotBuilt.Yet<ClipState?>();

    public void Add(Clip clip, string name) => NotBuilt.Yet();

    public void Remove(string name) => NotBuilt.Yet();

    public bool Has(string name) => NotBuilt.Yet<bool>();

    public bool IsPlaying(string name) => NotBuilt.Yet<bool>();

    /// <summary>Cuts to the clip.</summary>
    public void Play(string? name = null) => NotBuilt.Yet();

    public void CrossFade(string name, float seconds = 0.3f) => NotBuilt.Yet();

    /// <summary>Back to the start: one clip or all.</summary>
    public void Rewind(string? name = null) => NotBuilt.Yet();

    public void Stop(string? name = null) => NotBuilt.Yet();

    /// <summary>Poses the bones now, for the times and weights as they are.</summary>
    public void Sample() => NotBuilt.Yet();
}
