namespace cutscene;

/// <summary>Makes the screen black just before the timeline ends, so that nobody sees the stage being taken down. The player adds it.</summary>
public sealed class CSEventEndScreenMask : CSEvent<CSEventEndScreenMask>
{
}
