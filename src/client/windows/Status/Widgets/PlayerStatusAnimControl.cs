/*
 * Keeps one layout tween at a time: startAnim switches the running one off and restarts the
 * requested one, unless that is already current or has no clip.
 */
namespace yxMobile;

/// <summary>Moves a profile between its layouts: one tween for each move.</summary>
[Spare]
public sealed class PlayerStatusAnimControl(IReadOnlyDictionary<PlayerStatusAnimControl.AnimId, Tween> clips)
{
    private Tween? _playing;

    public enum AnimId
    {
        None, Default, ProfileVirt, ProfileHori, ProfileHoriToDef, ProfileVirtToDef
    }

    public AnimId animId { get; private set; }

    public void startAnim(AnimId id)
    {
        if (id == animId || !clips.TryGetValue(id, out Tween? clip))
        {
            return;
        }
        _playing?.Enabled = false;
        _playing = clip;
        animId = id;
        clip.Restart();
        clip.Play(forward: true);
    }

    /// <summary>
    /// Before the first start there is no tween, and the comparison with null gives false.
    /// </summary>
    public bool isAnimation() => _playing?.Factor < 1;
}
