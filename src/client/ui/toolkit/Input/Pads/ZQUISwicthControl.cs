/*
 * Holds an on/off state and brings knob, sprites and labels in line with it. Changes go through
 * Set, which stores the state, plays the tweens towards it, swaps the labels and, if asked, runs
 * onValueChange. Started uses the same path without animation or callback to show the initial
 * state.
 */
namespace yxMobile;

/// <summary>A switch with a knob that glides from one side to the other.</summary>
[Spare]
public class ZQUISwicthControl : Behaviour
{
    public Sprite? m_sprBack, m_sprOn, m_sprOff;

    /// <summary>The knob. Its <see cref="MoveTween"/> leads from off to on.</summary>
    public Button? m_thumb;

    public Label? m_labelOn, m_labelOff;
    /// <summary>
    /// Writing it directly moves nothing; a value put here before Started decides the side the
    /// switch starts on.
    /// </summary>
    public bool m_state;
    public Colour m_colorNormal = Tones.AsDrawn;

    /// <summary>While the switch is disabled.</summary>
    public Colour m_colorDisbaled = Tones.Greyed;

    private bool m_animated = true;

    public Callbacks onValueChange { get; } = new();

    public bool value
    {
        get => m_state;
        // Does not compare with the old state, so assigning the same value runs onValueChange
        // again.
        set => Set(value, true);
    }

    /// <summary>Changes can be seen to happen.</summary>
    public bool Animated
    {
        get => m_animated;
        set => m_animated = value;
    }

    public bool m_isEnabled { get; private set; } = true;

    public bool isEnabled
    {
        get => m_isEnabled;
        set
        {
            m_isEnabled = value;
            if (m_thumb.Live())
            {
                m_thumb.IsEnabled = value;
            }
            foreach (Sprite? part in (ReadOnlySpan<Sprite?>)[m_sprOn, m_sprOff, m_sprBack])
            {
                ZQUITools.SetSpriteEnableColor(part, value, m_colorNormal, m_colorDisbaled);
            }
            ZQUITools.SetSpriteAlpha(m_sprOn, m_state ? 1 : 0); // the colour has an alpha of its own
        }
    }

    public void Set(bool state, bool notify)
    {
        // Comes first, since Play reads the direction from m_state and not from a parameter.
        m_state = state;
        Play(m_thumb?.Node.Get<MoveTween>());
        ZQUITools.SetSpriteAlpha(m_sprOn, state ? 1 : 0);
        Play(m_sprOff?.Node.Get<ScaleTween>());
        ZQUITools.SetObjActive(m_labelOn, state);
        ZQUITools.SetObjActive(m_labelOff, !state);
        if (notify)
        {
            onValueChange.Run();
        }
    }

    public void OnToggle() => Set(!m_state, true);

    protected override void Started()
    {
        m_animated = false;
        Set(m_state, false);
        m_animated = true;
    }

    private void Play(Tween? tween)
    {
        if (!tween.Live())
        {
            return;
        }
        if (!m_animated)
        {
            // Jumps to the end of the tween, 1 for on and 0 for off, so that the Play below has no
            // way left to glide.
            tween.Sample(m_state ? 1 : 0, true);
        }
        tween.Play(m_state);
    }
}
