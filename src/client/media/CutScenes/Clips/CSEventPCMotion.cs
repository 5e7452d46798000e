namespace cutscene;

/// <summary>Lets an actor move.</summary>
public sealed class CSEventPCMotion : CSEvent<CSEventPCMotion>
{
    /// <summary>An action of <see cref="ORVPlayerCharacter"/>.</summary>
    public int motionNo;

    /// <summary>Played instead of the action when there is one.</summary>
    public Clip? additionalMotion;
}
