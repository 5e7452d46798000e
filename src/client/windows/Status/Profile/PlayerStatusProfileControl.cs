/*
 * Builds the profile page and fills it from a player's record. The page has two parts that are
 * switched separately: the common part with model, facts and comment, and a marker with a note for
 * a player who is blocked or offline. setProfile sets the marker and the platform id,
 * setPlayerStatus fills the common part, and setPlayerStatusOffline covers a player for whom there
 * is only an id. The buttons for another player live in the footer and are driven through
 * Approach, while edits of the comment leave through CommentEdited.
 */
namespace yxMobile;

/// <summary>Who the character is: model, names, class, guild and comment; or why that is not shown.</summary>
public sealed class PlayerStatusProfileControl
{
    private const int MarkerSize = 72, SexSize = 32, GuildIconSize = 40;
    private const int ModelWidth = 220, ModelHeight = 288;
    private const float ModelScale = 1.1f;

    private readonly Flow m_commonWidgetsRoot, _marker, _degree, _guild, _guildIcon;
    private readonly Sprite _markerImage, m_chSexSprite, m_noImageObj;
    private readonly Label _markerLabel, m_chNameCodeLabel, m_degreeLabel, m_classLabel;
    private readonly NameLabel m_chNameLabel, m_platformViewIdLabel, m_guildNameLabel;
    private readonly Gacha2CacheImage m_cacheImage;
    private readonly AvatarControl m_avatarControl;
    private readonly CharaRenderWindow m_charaRenderWindow;
    private readonly ProfileComment _comment;

    /// <param name="footer">Gets the buttons that approach another player.</param>
    public PlayerStatusProfileControl(Flow parent, Flow footer, BaseFrameBehaviour owner)
    {
        Flow paper = parent.Column("Profile").On(Ground.Paper).Grow();
        _marker = paper.Column("Marker").Grow().Holding(Pivot.Centre);
        _markerImage = _marker.Glyph("Image", "glyph_sleep", Tone.Second, MarkerSize).Aligned(Pivot.Centre);
        // The note contains a player's name, so colour codes are switched off for it.
        _markerLabel = Plain(_marker.Paragraph("Label").Aligned(Pivot.Centre));
        _marker.SetShown(false);

        m_commonWidgetsRoot = paper.Column("Common").Grow();
        Flow top = m_commonWidgetsRoot.Row("Top", Sizes.Wide).Grow();
        m_charaRenderWindow = CreateModel(top.Row("Stage").Wide(ModelWidth).High(ModelHeight).Node, owner);
        Flow facts = top.Column("Facts", Sizes.Small).Grow().Aligned(Pivot.TopLeft);
        Flow head = facts.Row("Head", Sizes.Small);
        m_avatarControl = AvatarControl.Create(head);
        m_chSexSprite = head.Icon("Sex", size: SexSize);
        _degree = facts.Row("Degree");
        m_degreeLabel = _degree.Paragraph("Label", style: TextStyle.Small, tone: Tone.Title);
        m_chNameLabel = new(facts.Text("Name", style: TextStyle.Title));
        m_chNameCodeLabel = Plain(facts.Text("NameCode", style: TextStyle.Small, tone: Tone.Second));
        facts.Line();
        facts.Text("ClassCaption", Texts.MES_INDEX_SP_00723, TextStyle.Small, Tone.Title);
        m_classLabel = facts.Text("Class");
        facts.Text("GuildCaption", Texts.MES_INDEX_SP_36006, TextStyle.Small, Tone.Title);
        _guild = facts.Row("Guild", Sizes.Small);
        _guildIcon = _guild.Pile("Icon");
        Picture icon = _guildIcon.Picture("Image", null, GuildIconSize, GuildIconSize);
        m_noImageObj = _guildIcon.Glyph("NoImage", "glyph_image", Tone.Disabled, GuildIconSize);
        // The picture and the NoImage glyph share one pile. The cache image loads into the picture
        // and reports to CallbackLoadComplete, which decides whether the glyph comes back.
        m_cacheImage = icon.Node.Add(new Gacha2CacheImage { m_texture = icon, Loaded = CallbackLoadComplete });
        _guildIcon.SetShown(false);
        m_guildNameLabel = new(_guild.Text("Name"));

        // The lambda reads CommentEdited at each edit, so the handler can be set after
        // construction.
        _comment = new(m_commonWidgetsRoot, text => CommentEdited?.Invoke(text));
        // Added to the paper and not to the common part, so the id stays visible when that part is
        // hidden.
        m_platformViewIdLabel = new(paper.Text("PlatformViewId", style: TextStyle.Small, tone: Tone.Second));
        Approach = new(footer);
    }

    public Action<string>? CommentEdited { get; set; }

    public PlayerStatusApproach Approach { get; }

    public Node EditButton => _comment.EditButton;

    /// <summary>The page says that the player is blocked, and no more.</summary>
    public bool IsBlocked { get; private set; }

    /// <param name="name">For the note about a player who is blocked or offline.</param>
    public void setProfile(string name, string platformViewId, bool isUserBlocked, bool isOffline)
    {
        IsBlocked = isUserBlocked;
        // setPlayerStatusOffline writes the same visibility but hides the part for an offline
        // player too, so the later of the two calls decides what is seen.
        m_commonWidgetsRoot.SetShown(!isUserBlocked);
        m_platformViewIdLabel.Text = platformViewId;
        m_platformViewIdLabel.Label.SetShown(platformViewId.Length > 0);
        _marker.SetShown(isUserBlocked || isOffline);
        // Blocked wins over offline, in the picture as in the note below, when both are true.
        _markerImage.SpriteName = isUserBlocked ? "glyph_cancel" : "glyph_sleep";
        _markerLabel.Text = (isUserBlocked ? Texts.CHAT_SPEAKER_BLOCKED : Texts.CHAT_SPEAKER_OFFLINE).Replace("<NAME>", ChatText.OneLine(name, ChatText.LongestName));
        // Uses the character id that Approach already holds, and does nothing when the blocked
        // flag is unchanged.
        Approach.updateBlockedStatus(isUserBlocked);
    }

    /// <summary>
    /// Fills the common part without changing whether it is shown. For another player it also sets
    /// up the buttons; for the own character these are left alone.
    /// </summary>
    public void setPlayerStatus(PlayerDataSet status, bool isMyStatus)
    {
        m_chNameLabel.Text = status.GetName();
        m_chNameCodeLabel.Text = PlayerStatusHeader.NameCodeOf(status);
        // The row is hidden when there is no code, so that no empty line is left in the column;
        // the degree below is treated the same way.
        m_chNameCodeLabel.SetShown(m_chNameCodeLabel.Text.Length > 0);
        m_degreeLabel.Text = status.GetDesignationName();
        _degree.SetShown(m_degreeLabel.Text.Length > 0);
        m_classLabel.Text = KanaConv.ConvertToZenkaku(status.GetClassName(fullName: true));
        m_chSexSprite.SpriteName = PlayerStatusHeader.SexMarkOf(status);
        m_guildNameLabel.Text = status.guildName;
        // An empty url hides the icon frame, so an icon left from the player shown before does not
        // stay.
        loadGuildIcon(status.isGuildInfo() ? status.guildIconUrl : "");
        _comment.IsEditable = isMyStatus;
        // A blocked player's model is not displayed, though it is still given the new status in
        // the next step.
        m_charaRenderWindow.dispEnable = !status.isUserBlocked();
        m_charaRenderWindow.setViewModel(status);
        if (!isMyStatus)
        {
            Approach.initialize(status);
        }
    }

    /// <summary>
    /// Needs no record: the id is enough for the buttons that work without the player in sight,
    /// such as Report. With isOffline true, Approach has no target, so the party button can never
    /// become usable.
    /// </summary>
    public void setPlayerStatusOffline(bool isOffline, bool isBlocked, int characterId)
    {
        m_commonWidgetsRoot.SetShown(!isOffline && !isBlocked);
        Approach.initialize(isOffline, isBlocked, characterId);
    }

    public void setMessage(string message) => _comment.message = message;

    public void avatarLoad(int sex, string url) => m_avatarControl.load(sex, url);

    /// <summary>What can be done with another player now.</summary>
    public void ShowApproach(PlayerDataSet status)
    {
        // Renews only the buttons and the model's visibility; names, guild and comment keep what
        // setPlayerStatus wrote.
        Approach.initialize(status);
        m_charaRenderWindow.dispEnable = !status.isUserBlocked();
    }

    /// <summary>
    /// Nothing else in this class releases the model window, so the owner of the page has to call
    /// this when it is done.
    /// </summary>
    public void release() => m_charaRenderWindow.release();

    private static CharaRenderWindow CreateModel(Node stage, BaseFrameBehaviour owner)
    {
        // There is a single zoom step, level 0, whose size equals the stage, and the key hint for
        // zooming is switched off below.
        CharaRenderWindow model = CharaRenderWindow.Create(stage, CharaRenderWindow.ZoomType.Custom,
            new() { m_zoomLevelMax = 0, m_zoomParamList = [new(ModelScale, default, (ModelWidth, ModelHeight))] });
        model.ZoomDisplayKey.Node.Active = false;
        model.initialize(defaultDistance: 0, onChangedZoom: null);
        model.updatePostion(Vector3.Zero, ModelWidth, ModelHeight);
        model.SetFocusCheckFrame(owner);
        return model;
    }

    /// <summary>For what players write: brackets in it are no colour codes.</summary>
    private static Label Plain(Label label)
    {
        label.UseCodes = false;
        return label;
    }

    private void loadGuildIcon(string url)
    {
        // Splits the address after its last slash. "a/b/c.png" gives nameStart 4, so the folder is
        // "a/b/" and the file "c.png". Without a slash LastIndexOf gives -1, nameStart is 0 and
        // the whole text is the file name.
        int nameStart = url.LastIndexOf('/') + 1;
        // False for an empty url and for one that ends in a slash. The empty one hides the whole
        // frame; "a/b/" shows the frame with the NoImage glyph and loads nothing.
        bool namesFile = nameStart < url.Length;
        _guildIcon.SetShown(url.Length > 0);
        m_noImageObj.SetShown(!namesFile);
        if (namesFile)
        {
            m_cacheImage.LoadResource(url[..nameStart], url[nameStart..]);
        }
    }

    /// <summary>
    /// loadGuildIcon has hidden the glyph before loading, so only an error brings it back.
    /// </summary>
    private void CallbackLoadComplete(Gacha2CacheImage.State result) => m_noImageObj.SetShown(result == Gacha2CacheImage.State.Error);
}
