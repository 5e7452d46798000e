namespace yxMobile;

/// <summary>A gesture, or a stamp that shows over the character.</summary>
/// <param name="Param">The motion of a gesture; the feeling of a stamp.</param>
/// <param name="VEffectId">0 or less for none.</param>
/// <param name="SoundEffectId">0 or less for none.</param>
/// <param name="TargetMessage">Goes to the log when somebody is targeted; may hold &lt;MY_NAME&gt; and &lt;TARGET_NAME&gt;.</param>
public sealed record EmoteData(int EmoteId, string Name, EmoteData.EmoteType Type, int Param, int VEffectId, int VEffectScale, int SoundEffectId, int Flags, string TargetMessage)
{
    public enum EmoteType
    {
        kMotion = 1, kStamp
    }
}
