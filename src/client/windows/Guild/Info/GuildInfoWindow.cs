/*
 * Builds the guild's main page and fills it from the GuildInfo that the guild window holds. The
 * constructor lays out the controls and ties the buttons to their handlers; initialize hides what
 * depends on an answer and calls sendGuildInfoRequest. That method either sends the next request
 * that is missing or ends in setGuildInfo, which writes the labels, shows buttons by the player's
 * role and starts loading the emblem. The emblem goes through loadGuildIcon and ends in
 * CallbackLoadComplete. Setting isGuildInfoUpdate before sendGuildInfoRequest is what forces a new
 * request instead of a redraw.
 */
namespace yxMobile;

/// <summary>
/// The first page for members: what the guild is, and the ways to the other pages. It also keeps what the server tells of members and fund,
/// which the other pages show.
/// </summary>
public sealed partial class GuildInfoWindow : BaseFrameBehaviour
{
    private const int EmblemSize = 128, EmblemSign = 72;

    private readonly GuildWindow m_guildWindow;
    private readonly NameLabel m_guildNameLabel, m_masterNameLabel;
    private readonly Label m_subMasterNumLabel, m_memberNumLabel, m_guildMiniKorbLabel;
    private readonly Flow m_grid;
    private readonly Button m_memberLeaveObj, m_memberDisbandObj, m_iconButton, m_iconUpdateButton;
    private readonly Gacha2CacheImage m_cacheImage;
    private readonly Picture _emblem;
    private readonly Sprite m_noImageObj;
    private readonly WaitingFlame m_iconBackgrundObj;

    internal GuildInfoWindow(Flow page, GuildWindow window)
    {
        m_guildWindow = window;
        Flow head = page.Row("Head", Sizes.Group);
        // Sign, waiting flame and picture lie on one another in this pile. loadGuildIcon and
        // CallbackLoadComplete decide which of them are seen.
        Flow emblem = head.Pile("Emblem").On(Ground.Well).Padded(0, 0).Wide(EmblemSize).High(EmblemSize).Holding(Pivot.Centre);
        m_noImageObj = emblem.Glyph("NoImage", "glyph_flag", Tone.Disabled, EmblemSign).Aligned(Pivot.Centre);
        m_iconBackgrundObj = emblem.Put(emblem.Node.Waiting(depth: emblem.Depth)).Aligned(Pivot.Centre);
        _emblem = emblem.Picture("Image", null, EmblemSize - Sizes.Base, EmblemSize - Sizes.Base).Aligned(Pivot.Centre);
        m_cacheImage = _emblem.Node.Add(new Gacha2CacheImage { m_texture = _emblem, Loaded = CallbackLoadComplete });

        Flow values = head.Column("Values", Sizes.Small).Grow();
        Flow title = values.Row("Title");
        m_guildNameLabel = new(title.Text("GuildName", style: TextStyle.Title, tone: Tone.Title).Grow());
        m_iconButton = title.Button("Icon", Texts.GUILD_MAKE_ICON, icon: "glyph_open-in-new", height: Sizes.SmallButton);
        m_iconUpdateButton = title.IconButton("Update", "glyph_refresh");
        Flow table = values.Grid(2, "Table", Sizes.Small);
        m_masterNameLabel = new(Value(table, "Master", Texts.GUILD_MASTER));
        m_memberNumLabel = Value(table, "Members", Texts.MES_INDEX_GUILD_MEMBER_LIST_TITLE);
        m_subMasterNumLabel = Value(table, "SubMasters", Texts.MES_INDEX_GUILD_TOP_SUB_MASTER_LABEL);
        m_guildMiniKorbLabel = Value(table, "Fund", Texts.GUILD_FUND);

        _introduction = new(page);
        m_grid = page.Row("Buttons", Sizes.BetweenButtons);
        m_memberLeaveObj = m_grid.Button("Leave", Texts.GUILD_LEAVE);
        m_memberDisbandObj = m_grid.Button("Disband", Texts.GUILD_DISBAND);
        // Leave and Disband share the place before this gap, since setGuildInfo shows just one of
        // the two.
        m_grid.Space();
        m_grid.Button("Spend", Texts.GUILD_SPEND).OnClick.Add(() => m_guildWindow.setWindow(GuildWindow.OpenMode.FundItemList));
        m_grid.Button("Donate", Texts.MES_INDEX_GUILD_FUND_DONATE_TITLE).OnClick.Add(() => m_guildWindow.setWindow(GuildWindow.OpenMode.FundPayment));
        m_grid.Button("MemberList", Texts.GUILD_MEMBERS, ButtonKind.Yes).OnClick.Add(() => m_guildWindow.setWindow(GuildWindow.OpenMode.MemberList));

        // The comment is read at the click and not here, because at building time the guild's data
        // need not have come yet.
        _introduction.Edit.OnClick.Add(() => _introduction.Begin(Info.guildComment));
        // Going back redraws from Info, which still holds the old comment, so the typed text is
        // dropped and the editing ends through GuildIntroduction.Show.
        _introduction.Cancel.OnClick.Add(setGuildInfo);
        _introduction.Decide.OnClick.Add(OnClickDecide);
        m_memberLeaveObj.OnClick.Add(OnClickMemberLeave);
        m_memberDisbandObj.OnClick.Add(OnClickMemberDisband);
        m_iconButton.OnClick.Add(OnClickIcon);
        m_iconUpdateButton.OnClick.Add(OnClickUpdateIcon);
    }

    /// <summary>What is known is old: the next showing asks for it again.</summary>
    public bool isGuildInfoUpdate { get; set; } = true;

    /// <summary>
    /// Read through the window at each use, so a GuildInfo object put there later is seen without
    /// further steps here.
    /// </summary>
    private GuildWindow.GuildInfo Info => m_guildWindow.m_guildInfo;

    /// <summary>
    /// The page gives up the focus as long as the disband dialog is alive.
    /// </summary>
    public override bool CheckFocus() => !m_guildDisbandDialog.Live();

    public void initialize()
    {
        // These depend on the player's role, the fund or the icon's address. They stay hidden
        // until setGuildInfo and loadGuildIcon know which to show, so that nobody presses a button
        // meant for another role.
        foreach (Component later in (ReadOnlySpan<Component>)[m_grid, m_iconButton, m_iconUpdateButton, m_noImageObj, m_iconBackgrundObj])
        {
            later.SetShown(false);
        }

        // Also ends an editing left open from the last showing, and takes the edit buttons away
        // until the role is looked up.
        _introduction.Show("", isMaster: false);
        sendGuildInfoRequest();
    }

    /// <summary>Shows what is known, or asks for what is missing: first what a fund can buy at all, then the guild.</summary>
    public void sendGuildInfoRequest()
    {
        // Must come first: while the fund's items are unknown this call only asks for them, and
        // the guild is asked for when this method runs again after that answer.
        if (sendGuildFundMasterItemInfoRequest())
        {
            return;
        }

        if (!isGuildInfoUpdate)
        {
            setGuildInfo();
            return;
        }

        // Emptied before asking, so that members from an earlier answer do not mix with those of
        // the next one.
        memberList.Clear();
        // The id comes from the player's own status and not from Info, so this works before any
        // guild data has arrived.
        Requests.clientGuildInfoRequest(Game.m_myStatus.guildId, GuildWindow.GUILD_INFO_PARAM_BASE);
        m_guildWindow.OpenWaitDialogMessage(Texts.MES_INDEX_GUILD_TOP_CONNECTING);
    }

    /// <returns>False when it is known. Else its answer goes on with <see cref="sendGuildInfoRequest"/>.</returns>
    public bool sendGuildFundMasterItemInfoRequest()
    {
        // An empty list stands for "not asked yet". Once it has entries, no further request is
        // sent from here.
        if (m_fundItemMasterList.Count > 0)
        {
            return false;
        }

        Requests.clientGuildFundItemInfoRequest();
        m_guildWindow.OpenWaitDialogMessage(Texts.MES_INDEX_GUILD_TOP_CONNECTING);
        return true;
    }

    /// <summary>
    /// Redraws the whole page from Info without asking the server. Call it only when Info is
    /// filled; it also ends a running edit, because it goes through GuildIntroduction.Show.
    /// </summary>
    public void setGuildInfo()
    {
        m_guildNameLabel.Text = Info.guildName;
        m_masterNameLabel.Text = Info.masterName;
        // Number and limit side by side: 1 vice master of 3 reads "1/3".
        m_subMasterNumLabel.Text = $"{Info.subMasterNum}/{Info.subMasterMax}";
        m_memberNumLabel.Text = $"{Info.memberNum}/{Info.memberMax}";
        m_guildMiniKorbLabel.Text = UIUtility.GetNumberInsertCommma(Info.guildMiniKorb);
        // The role is taken from the player's own status, not from the guild's data. It decides on
        // editing, on leaving or disbanding, and on the icon button.
        bool isMaster = Game.m_myStatus.GetGuildMemberType() == PlayerDataSet.GuildMemberType.MASTER;
        _introduction.Show(Info.guildComment, isMaster);
        m_memberLeaveObj.SetShown(!isMaster);
        m_memberDisbandObj.SetShown(isMaster);
        m_grid.SetShown(true);
        m_iconUpdateButton.SetShown(true);
        // Both must hold: the player is master, and the fund list has the icon change at exactly
        // FreeIconChange. A missing entry counts as the default value, so it does not raise an
        // error.
        m_iconButton.SetShown(isMaster && m_fundItemList.GetValueOrDefault((int)GuildFundItemListWindow.FundType.ChangeGuildIcon) == FreeIconChange);
        loadGuildIcon(Info.guildIconUrl);
    }

    /// <summary>The last part of the address is the file's name, by which the picture is kept on the device.</summary>
    public void loadGuildIcon(string url)
    {
        // For "a/b/c.png" the last slash is at 3, so name is 4 and the parts are "a/b/" and
        // "c.png". Without a slash LastIndexOf gives -1, name is 0 and the whole text is the
        // file's name.
        int name = url.LastIndexOf('/') + 1;
        // An empty address (0 < 0) and one that ends in a slash both give no file name, and count
        // as no image.
        bool hasImage = name < url.Length;
        m_noImageObj.SetShown(!hasImage);
        _emblem.SetShown(hasImage);
        // Sign, picture and flame are set before LoadResource is called, so CallbackLoadComplete
        // has the last word on them however soon it comes.
        m_iconBackgrundObj.SetShown(hasImage && !m_cacheImage.IsLoadedResource());
        if (hasImage)
        {
            m_cacheImage.LoadResource(url[..name], url[name..]);
        }
    }

    /// <summary>
    /// The flame goes away whatever the result; the flag sign comes back only for an error.
    /// </summary>
    public void CallbackLoadComplete(Gacha2CacheImage.State result)
    {
        m_noImageObj.SetShown(result == Gacha2CacheImage.State.Error);
        m_iconBackgrundObj.SetShown(false);
    }

    public void OnClickUpdateIcon()
    {
        // Without this, sendGuildInfoRequest would just redraw what is already known, with the old
        // icon address.
        isGuildInfoUpdate = true;
        sendGuildInfoRequest();
    }

    /// <summary>Back from the page on which icons are made.</summary>
    protected override void Frame()
    {
        if (m_guildWindow.isWebResume)
        {
            // Cleared before the request, so one return from the web page leads to one refresh and
            // not to one in each frame.
            m_guildWindow.isWebResume = false;
            OnClickUpdateIcon();
        }
    }

    private static Label Value(Flow table, string name, string caption)
    {
        Flow line = table.Row(name).On(Ground.Well).Grow();
        line.Text("Caption", caption, tone: Tone.Second).Grow();
        return line.Text("Value");
    }

    /// <summary>
    /// Checks the text, then sends it only if it differs from the known comment. An unchanged text
    /// sends nothing and leaves the editor open; "Back" ends it.
    /// </summary>
    private void OnClickDecide()
    {
        GuildInputField field = _introduction.Field;
        GuildInputField.Check check = field.checktInputText();
        if (check != GuildInputField.Check.Good)
        {
            m_guildWindow.OpenResultDialogMessage01(check == GuildInputField.Check.TooLong
                ? Texts.MES_INDEX_GUILD_CREATE_ERROR_GUILD_COMMENT_LENGTH : Texts.MES_INDEX_GUILD_CREATE_ERROR_GUILD_COMMENT);
        }
        else if (field.inputText != Info.guildComment)
        {
            Requests.clientGuildInfoEditRequest(Info.guildId, field.inputText.Replace("\n", "@n"));
            m_guildWindow.OpenWaitDialogMessage(Texts.MES_INDEX_MODE_GRAPHIC_TITLE_WAIT_COMMUNICATION);
        }
    }
}
