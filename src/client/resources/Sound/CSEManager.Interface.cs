namespace dozUtil;

/// <summary>Sounds of the interface.</summary>
public sealed partial class CSEManager
{
    /// <summary>When each was played last, and the number of that play.</summary>
    private readonly (long Frame, int Play)[] _interfaceSounds = new (long, int)[(int)PlaySE_ID.SkillTreeGradeDown + 1];

    public enum JoyConSE
    {
        None = -1, Select = 10, Change = 14, Cancel = 15, Cursor = 16, SkillFire = 17, Open = 18, Close = 19, Decide = 20, CursorNG = 21
    }

    /// <summary>A click for which both the button and its window have the same sound is heard once, not twice as loud.</summary>
    /// <returns>The number of this play; 0 when nothing plays.</returns>
    public int PlaySE(PlaySE_ID id)
    {
        if ((uint)id >= (uint)_interfaceSounds.Length)
        {
            return Play3DSE(id, null, PRIORITY_ME);
        }
        ref (long Frame, int Play) last = ref _interfaceSounds[(int)id];
        if (last.Frame != FrameTime.Count || !IsPlayingByPlayId(last.Play))
        {
            last = (FrameTime.Count, Play3DSE(id, null, PRIORITY_ME));
        }
        return last.Play;
    }

    public void PlaySEJoyCon(JoyConSE se) => PlaySE(se switch
    {
        JoyConSE.Select => PlaySE_ID.Select,
        JoyConSE.Change => PlaySE_ID.Change,
        JoyConSE.Cancel => PlaySE_ID.Cancel,
        JoyConSE.Cursor => PlaySE_ID.Cursor,
        JoyConSE.SkillFire => PlaySE_ID.SkillFire,
        JoyConSE.Open => PlaySE_ID.PopupOpen,
        JoyConSE.Close => PlaySE_ID.PopupClose,
        JoyConSE.Decide => PlaySE_ID.Decide,
        JoyConSE.CursorNG => PlaySE_ID.CursorNG,
        _ => PlaySE_ID.None,
    });
}
