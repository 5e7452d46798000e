namespace Engine;

/// <summary>An event as a model file's options list it.</summary>
internal sealed class ModelEvent : ClipEvent
{
    public string Clip { get; set; } = "";
}
