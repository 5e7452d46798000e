/*
 * Writes and stacks the name, title and guild rows, loads the guild's icon, and measures the whole
 * for clicks. The text properties go through Write, which calls Arrange only on a change; Arrange
 * then places the rows, the guild icon, _top and the side icons together. Anything that alters a
 * row's text or the guild icon's size must end in Arrange, or the parts drift apart. NameRoom
 * reads the same layout back as a rectangle on the screen.
 */
namespace gameMainParts;

/// <summary>The rows of a board, from below: name, title, guild.</summary>
public sealed partial class CharacterNameBB
{
    private const int NameY = 15, RowHeight = 19;

    /// <summary>A wider row ends in "…".</summary>
    private const int RowWidth = 320;
    private const int SmallGuildIcon = 26, LargeGuildIcon = 40;

    /// <summary>
    /// Inactive from the constructor on, until SetEnableNameGroup turns it on.
    /// </summary>
    private readonly Node m_nameGroup;

    private readonly NameLabel m_labelName, m_labelTitle, m_labelGuildName;
    /// <summary>
    /// Texts as they were set, without brackets. Write compares against these, because the guild's
    /// label holds the bracketed form.
    /// </summary>
    private string _name = "", _title = "", _guildName = "", m_guildIconUrl = "";
    private Picture? m_guildTexture;
    private Gacha2CacheImage? m_cacheGuildIconImage;

    public string CharacterName
    {
        get => m_labelName.Text;
        set => Write(m_labelName, ref _name, value, "", "");
    }

    public string CharacterTitle
    {
        get => m_labelTitle.Text;
        set => Write(m_labelTitle, ref _title, value, "", "");
    }

    /// <summary>It is shown, and read back, in brackets.</summary>
    public string CharacterGuildName
    {
        get => m_labelGuildName.Text;
        set => Write(m_labelGuildName, ref _guildName, value, "[", "]");
    }

    public string CharacterGuildIconUrl
    {
        get => m_guildIconUrl;
        set
        {
            // The same address is not loaded again, but the size is still applied below, since the
            // option may have changed. Loading goes first because it makes the picture that is to
            // be sized.
            if (m_guildIconUrl != value)
            {
                m_guildIconUrl = value;
                LoadGuildIcon();
            }
            SetCharacterGuildIcon();
        }
    }

    public Colour CharacterNameColor { get => m_labelName.Label.Colour; set => m_labelName.Label.Colour = value; }

    public Colour CharacterNameOutlineColor { get => m_labelName.Label.EffectColour; set => m_labelName.Label.EffectColour = value; }

    public Colour CharacterTitleColor { get => m_labelTitle.Label.Colour; set => m_labelTitle.Label.Colour = value; }

    public Colour CharacterTitleOutlineColor { get => m_labelTitle.Label.EffectColour; set => m_labelTitle.Label.EffectColour = value; }

    public Colour CharacterGuildNameColor { get => m_labelGuildName.Label.Colour; set => m_labelGuildName.Label.Colour = value; }

    public Colour CharacterGuildNameOutlineColor { get => m_labelGuildName.Label.EffectColour; set => m_labelGuildName.Label.EffectColour = value; }

    public bool IsNameGroupShown => m_nameGroup.ActiveInScene;

    /// <summary>Where names lie over one another, a click means the one with the lowest rank: 0 for the target and the own character, else the distance squared.</summary>
    public float Rank { get; set; }

    public void SetEnableNameGroup(bool enable) => m_nameGroup.Active = enable;

    /// <summary>Gives the guild's icon the size that the options ask for.</summary>
    public void SetCharacterGuildIcon()
    {
        if (m_guildTexture is null
            || Options.getDispNameGuildMember() is not ((1 or 2) and var option))
        {
            return;
        }
        int size = option == 1 ? SmallGuildIcon : LargeGuildIcon;
        // Width and height are set alike, so comparing one is enough. When the size fits already,
        // no new layout is needed.
        if (m_guildTexture.Height != size)
        {
            m_guildTexture.SetSize(size, size);
            Arrange();
        }
    }

    /// <summary>What the rows and the HP bar cover, in pixels.</summary>
    /// <returns>Null when there is nothing to see.</returns>
    internal RectF? NameRoom()
    {
        // IsRendered turns true only in a frame with a live camera, which is why _camera is taken
        // as present below.
        if (!IsRendered || !IsNameGroupShown)
        {
            return null;
        }
        bool hasBar = m_hpBar?.Node.Active == true;
        // Half the widest row, as rows are centred. It stays 0 only if all texts are empty and no
        // bar is shown.
        float side = Math.Max(HalfWidth(m_labelName), Math.Max(HalfWidth(m_labelTitle), HalfWidth(m_labelGuildName)));
        side = hasBar ? Math.Max(side, HpBarWidth / 2f) : side;
        if (side == 0)
        {
            return null;
        }
        // Lower edge of the lowest part: -4 with the bar, 5.5 with the name row alone.
        float foot = hasBar ? HpBarY - HpBarHeight / 2f : NameY - RowHeight / 2f;
        Matrix4x4 toWorld = m_nameGroup.LocalToWorld;
        Vector3 low = _camera!.WorldToScreen(Vector3.Transform(new(-side, foot, 0), toWorld));
        // Arrange puts _top one Sizes.Hair above the highest row; taking that off gives the row's
        // upper edge.
        Vector3 high = _camera.WorldToScreen(Vector3.Transform(new(side, _top.LocalPosition.Y - Sizes.Hair, 0), toWorld));
        return new(Math.Min(low.X, high.X), low.Y, Math.Abs(high.X - low.X), high.Y - low.Y);
    }

    private static float HalfWidth(NameLabel row) => row.Text.Length == 0 ? 0 : row.Label.PrintedSize.X / 2;

    private NameLabel Row(string name, TextStyle style)
    {
        Label label = m_nameGroup.Text(name, "", style, Tones.OnInk.Main, depth: TextDepth).Outlined().Within(RowWidth);
        // An empty row stays off until Write gives it text.
        label.Node.Active = false;
        return new(label);
    }

    private void Write(NameLabel row, ref string written, string text, string before, string after)
    {
        if (written != text)
        {
            written = text;
            // Empty text gets no brackets, so a character without a guild shows nothing instead of
            // "[]".
            row.Text = text.Length == 0 ? "" : before + text + after;
            row.Label.Node.Active = text.Length > 0;
            Arrange();
        }
    }

    /// <summary>
    /// An empty title or guild adds no height. With all three rows they stand at 15, 34 and 53, and
    /// _top at 62.5 plus Sizes.Hair; without a title the guild moves down to 34 and _top to 43.5
    /// plus Sizes.Hair.
    /// </summary>
    private void Arrange()
    {
        float y = NameY;
        m_labelName.Label.Node.LocalPosition = new(0, y, 0);
        y += _title.Length > 0 ? RowHeight : 0;
        m_labelTitle.Label.Node.LocalPosition = new(0, y, 0);
        y += _guildName.Length > 0 ? RowHeight : 0;
        m_labelGuildName.Label.Node.LocalPosition = new(0, y, 0);
        // The picture's pivot is its lower right corner, so a larger icon grows up and to the
        // left, away from the guild's name.
        m_guildTexture?.Node.LocalPosition = new(-HalfWidth(m_labelGuildName) - Sizes.Hair, y - RowHeight / 2f, 0);
        _top.LocalPosition = new(0, y + RowHeight / 2f + Sizes.Hair, 0);
        ArrangeIcons();
    }

    private void LoadGuildIcon()
    {
        // The former guild's icon must not stand beside the new name while the next one loads.
        m_guildTexture?.Enabled = false;
        // Splits after the last slash: "a/b/c.png" gives "a/b/" and "c.png". Without a slash this
        // is 0 and the whole text is the file name.
        int nameBegins = m_guildIconUrl.LastIndexOf('/') + 1;
        // True for an empty address and for one that ends in a slash: there is no file to load,
        // and a load still under way is called off.
        if (nameBegins == m_guildIconUrl.Length)
        {
            m_cacheGuildIconImage?.CancelLoadResource();
            return;
        }
        if (m_guildTexture is null)
        {
            m_guildTexture = m_nameGroup.Add("GuildIcon").Picture(null, IconDepth).At(0, 0, SmallGuildIcon, SmallGuildIcon);
            m_guildTexture.Pivot = Pivot.BottomRight;
            m_guildTexture.Enabled = false;
            // The rows may have been laid out before this picture existed, so it needs a place
            // now.
            Arrange();
        }
        m_cacheGuildIconImage ??= Node.Add(new Gacha2CacheImage
        {
            m_texture = m_guildTexture,
            Loaded = state => m_guildTexture.Enabled = state != Gacha2CacheImage.State.Error,
        });
        m_cacheGuildIconImage.LoadResource(m_guildIconUrl[..nameBegins], m_guildIconUrl[nameBegins..]);
    }
}
