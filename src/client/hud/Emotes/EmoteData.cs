namespace yxMobile;

/// <summary>A gesture, or a stamp that shows over the character.</summary>
/// <param name="Param">The motion of a gesture; the feeling of a stamp.</param>
/// <param name="VEffectId">0 or less for none.</param>
/// <param name="SoundEffectId">0 or less for none.</param>
/// <param name="TargetMessage">Goes to the log when somebody is targeted; may hold &lt;MY_NAME&gt; and &lt;TARGET_NAME&gt;.</param>
public sealed record EmoteData(
    int EmoteId, string Name, EmoteData.EmoteType Type, int Param,
    int VEffectId, int VEffectScale, int SoundEffectId, int Flags, string TargetMessage)
{
    public enum EmoteType
    {
        kMotion = 1, kStamp
    }

    /// <summary>Reads a chunk up to the name.</summary>
    public static EmoteData Read(BinaryAdapter body) => new(
        EmoteId: body.readInt32(),
        Type: (EmoteType)body.readInt32(),
        Param: body.readInt32(),
        VEffectId: body.readInt32(),
        VEffectScale: body.readInt32(),
        SoundEffectId: body.readInt32(),
        Flags: body.readInt32(),
        Name: body.readSz2(),
        TargetMessage: "");
}
