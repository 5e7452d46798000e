namespace yxMobile;

/// <summary>One row of the game masters' menu.</summary>
public sealed class GMMenuListItem(Flow row) : BaseFrameBehaviour
{
    internal const int Submenu = -1;

    private readonly Label m_titleLabel = row.Text("Name").Grow();

    public GameMenu.MenuData? Data { get; private set; }

    public int ExecId => Data?.execId ?? Submenu;

    /// <summary>The command asks for its text by itself; none needs a field here.</summary>
    public bool IsRequiredInputTextWindow => false;

    public void SetData(GameMenu.MenuData data)
    {
        Data = data;
        m_titleLabel.Text = data.name;
        m_titleLabel.Toned(data.execId == Submenu ? Tone.Main : Tone.Title);
    }

    /// <summary>White for a submenu, yellow for a command.</summary>
    public Colour GetLabelColor() => ExecId == Submenu ? Tones.OnInk.Main : Tones.OnInk.Title;

    public void SetFocus() => ZQUIKeyNavigation.SetFocus(this);
}
