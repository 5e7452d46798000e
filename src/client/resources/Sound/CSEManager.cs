namespace dozUtil;

/// <summary>Sound effects.</summary>
public sealed partial class CSEManager
{
    private static SoundSource? s_source;
    private bool _on = true;

    public enum JoyConSE
    {
        None = -1, Select = 10, Change = 14, Cancel = 15, Cursor = 16, SkillFire = 17, Open = 18, Close = 19, Decide = 20, CursorNG = 21
    }

    public void initialize() => NotBuilt.Yet();

    public void Clear() => NotBuilt.Yet();

    public void LoadAudioClip() => NotBuilt.Yet();

    public void SetFlag(bool on) => _on = on;

    /// <param name="volume">0 to 100.</param>
    public void SetVolume(int volume) => SoundGroup.Effects.Volume = Math.Clamp(volume, 0, 100) / 100f;

    public void PlaySE(PlaySE_ID id)
    {
        if (!_on || id <= PlaySE_ID.None || BuiltIn.Load<SoundClip>($"Sounds/SE/{id}") is not { } clip)
        {
            return;
        }
        if (!s_source.Live())
        {
            var node = new Node("SoundEffects");
            Scene.Keep(node);
            s_source = node.Add<SoundSource>();
        }
        s_source.Clip = clip;
        s_source.Play();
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

    public void StopLoopSEAll() => NotBuilt.Yet();

    /// <summary>Sounds of skills and motions.</summary>
    /// <param name="at">Null for everywhere.</param>
    /// <returns>A number to stop it by; 0 when it does not sound.</returns>
    public int Play3DSEForSkill(int id, Node? at, int priority) => NotBuilt.Yet<int>();
}
