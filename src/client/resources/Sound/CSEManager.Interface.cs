namespace dozUtil;

/// <summary>Sounds of the interface.</summary>
public sealed partial class CSEManager
{
    private JoyConSE _heard = JoyConSE.None;
    private long _heardAt;

    public enum JoyConSE
    {
        None = -1, Select = 10, Change = 14, Cancel = 15, Cursor = 16, SkillFire = 17, Open = 18, Close = 19, Decide = 20, CursorNG = 21
    }

    /// <summary>A press to which both the button and its window have a sound is heard once.</summary>
    public void PlaySEJoyCon(JoyConSE se)
    {
        if (se != _heard || _heardAt != FrameTime.Count)
        {
            (_heard, _heardAt) = (se, FrameTime.Count);
            PlaySE(se switch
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
    }
}
