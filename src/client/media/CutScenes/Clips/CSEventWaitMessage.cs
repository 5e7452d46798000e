namespace cutscene;

/// <summary>Holds the timeline until a message has been read.</summary>
public sealed class CSEventWaitMessage : CSEvent<CSEventWaitMessage>
{
    public int messageEventId;
}
