namespace yxMobile;

/// <summary>Keeps the pictures of a button's states, which its owner may change at any time; turn it off and on to show them.</summary>
[Spare]
public sealed class ZQUIButtonSprite : Behaviour
{
    /// <summary>Null for those of its own node.</summary>
    public Button? m_button;

    public Sprite? m_sprite;

    /// <summary>Empty for the picture that the sprite has at the start.</summary>
    public string normalSprite = "";

    /// <summary>Empty for the normal one.</summary>
    public string hoverSprite = "", pressedSprite = "", disabledSprite = "";

    private ButtonState m_btnState;
    private bool m_started;

    public Sprite? sprite => m_sprite;

    public void SetButtonState(ButtonState state)
    {
        if (!m_sprite.Live() || !m_button.Live())
        {
            return;
        }
        if ((m_button.TweenTarget ?? m_button.Node) == m_sprite.Node)
        {
            m_button.NormalSprite = normalSprite;
            m_button.HoverSprite = hoverSprite;
            m_button.PressedSprite = pressedSprite;
            m_button.DisabledSprite = disabledSprite;
        }
        string name = state switch
        {
            ButtonState.Hover => hoverSprite,
            ButtonState.Pressed => pressedSprite,
            ButtonState.Disabled => disabledSprite,
            _ => normalSprite,
        };
        ZQUITools.SetSpriteName(m_sprite, name.Length > 0 ? name : normalSprite);
    }

    protected override void Created()
    {
        m_button ??= Node.Get<Button>();
        m_sprite ??= Node.Get<Sprite>();
        if (normalSprite.Length == 0 && m_sprite.Live())
        {
            normalSprite = m_sprite.SpriteName;
        }
    }

    protected override void TurnedOn()
    {
        if (m_started)
        {
            SetButtonState(m_btnState);
        }
    }

    protected override void Started()
    {
        m_started = true;
        SetButtonState(m_btnState);
    }

    protected override void Frame() => m_btnState = m_button.Live() ? m_button.State : m_btnState;
}
