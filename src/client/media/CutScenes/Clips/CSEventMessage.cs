namespace cutscene;

/// <summary>Shows a text in the talk window while the timeline goes on.</summary>
public sealed class CSEventMessage : CSEvent<CSEventMessage>
{
    /// <summary>The key in <see cref="CutsceneMessage"/>.</summary>
    public int messageId;

    /// <summary>The message's number within the cut-scene. They rise.</summary>
    public int messageEventId;
}
