namespace yxMobile;

/// <summary>One page of the emote frame.</summary>
public abstract class EmoteIconWindow(LeftLogEmoteFlame2.EmoteTabType type, LeftLogEmoteFlame2 frame) : BaseFrameBehaviour
{
    private EmoteIcon? m_selectEmoteIcon;

    public LeftLogEmoteFlame2.EmoteTabType m_TabType => type;

    /// <summary>Those that show an emote now.</summary>
    public List<EmoteIcon> m_EmoteIconList
    {
        get
        {
            List<EmoteIcon> icons = [];
            Node.CollectBelow(icons, inactiveToo: true);
            return icons.FindAll(static icon => icon.Node.Active && icon.m_EmoteData is not null);
        }
    }

    /// <summary>The one at the top left of what can be seen.</summary>
    public EmoteIcon? m_FirstSelectEmoteIcon => m_EmoteIconList
        .Where(static icon => icon.Node.Get<Widget>()!.Panel?.Shows(icon.Node.Position) != false)
        .MinBy(static icon => (-icon.Node.Position.Y, icon.Node.Position.X));

    /// <summary>The one that had the keys last.</summary>
    public EmoteIcon? m_SelectEmoteIcon => m_selectEmoteIcon.Live() && m_selectEmoteIcon.Node.Active ? m_selectEmoteIcon : m_FirstSelectEmoteIcon;

    public void InitFocus()
    {
        m_selectEmoteIcon = m_FirstSelectEmoteIcon;
        m_selectEmoteIcon?.SetFocus();
    }

    /// <summary>Fills the page from the character's emotes.</summary>
    public abstract void CreateEmoteIcons(CharacterEmoteDataSet emotes);

    protected EmoteIcon MakeIcon(Flow cell)
    {
        EmoteIcon icon = EmoteIcon.Create(cell);
        icon.Button.OnClick.Add(() => frame.OnEmoteIconClick(icon, icon.m_EmoteData!));
        return icon;
    }

    protected void Bind(EmoteIcon icon, EmoteData emote)
    {
        icon.SetEmoteData(emote, FocusAction);
        frame.SetMarks(icon);
    }

    private void FocusAction(EmoteIcon icon) => m_selectEmoteIcon = icon;
}
