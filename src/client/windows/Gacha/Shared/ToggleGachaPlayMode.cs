/*
 * Flips a play button between one draw and many, and labels itself with the mode that a click
 * leads to. The button holds the real mode; Frame compares it with the last one seen, so changes
 * made elsewhere reach the label too.
 */
using static yxMobile.ItemGachaManager;

namespace yxMobile;

/// <summary>Switches a button between one draw and many.</summary>
[Spare]
public sealed class ToggleGachaPlayMode : Behaviour
{
    public GachaPlayButton? m_btnPlay;
    public Label? m_label;

    private PlayMode m_playMode;

    public void SetLabel(string text) => m_label?.Text = text;

    public void changePlayMode(PlayMode mode)
    {
        m_playMode = mode;
        // Another mode is remembered, but the label stays as it was.
        if (mode is PlayMode.ONE or PlayMode.BULK)
        {
            SetLabel((mode == PlayMode.ONE ? Texts.GACHA_TO_BULK : Texts.GACHA_TO_ONE).Replace("@n", "\n"));
        }
    }

    public void updatePlayMode(PlayMode mode)
    {
        if (m_playMode != mode)
        {
            changePlayMode(mode);
        }
    }

    public void OnTogglePlayMode()
    {
        // Point modes lead to the plain ones: POINT_ONE becomes BULK.
        PlayMode? other = m_btnPlay?.mode switch
        {
            PlayMode.ONE or PlayMode.POINT_ONE => PlayMode.BULK,
            PlayMode.BULK or PlayMode.POINT_BULK => PlayMode.ONE,
            _ => null,
        };
        if (other is { } mode)
        {
            m_btnPlay!.mode = mode;
            changePlayMode(mode);
        }
    }

    protected override void Started() => changePlayMode(PlayMode.ONE);

    protected override void Frame()
    {
        if (m_btnPlay is { } button)
        {
            updatePlayMode(button.mode);
        }
    }
}
