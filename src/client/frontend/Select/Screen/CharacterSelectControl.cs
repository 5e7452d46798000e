using static yxMobile.NICON_TYPE;

namespace yxMobile;

/// <summary>The screen on which players choose a character. It keeps nothing of the game: the mode tells it what to show and hears every tap.</summary>
public sealed partial class CharacterSelectControl : BaseFrameBehaviour
{
    public const string JOYCON_GROUP_ID = "CharacterSelect";

    /// <summary>Seconds.</summary>
    private const float ConnectIdTime = 10, Patience = 10;

    /// <summary>The first has no picture of its own.</summary>
    private const int TutorialPicture = 2001;

    // Messages of the pad's guide.
    private const int Choose = 3408, More = 3409, Options = 3588, Turn = 3412, Play = 3413, Reload = 3414;

    private static readonly JoyConInformationDataSet m_joyconInfoListNormal = new(JOYCON_GROUP_ID,
        [new(BTN_UPDOWN, Choose), new(BTN_EX2, More), new(BTN_EX1, Options), new(BTN_STICK_R, Turn), new(BTN_SELECT, Play)]);

    private static readonly JoyConInformationDataSet m_joyconInfoListReload = new(JOYCON_GROUP_ID, [new(BTN_Y, Reload)]);

    private JoyConInformationDataSet? m_tmpJoyconInfoList;
    private int m_bgZoneId = -1;
    private float m_showConnectIdTime;

    /// <summary>Seconds for which the server has kept the player waiting.</summary>
    private float _waited;

    private bool m_isBannerLoaded, m_isReloadUI;

    public enum GameMode
    {
        Normal, DragonTower, Max
    }

    public override bool CheckFocus() => _focus.IsTop && CharacterSelect.IsChoosing && !CharacterSelect.IsOpenWebView();

    /// <summary>At once, so that the next screen finds the world's cameras as they were.</summary>
    public void Close()
    {
        Node.Active = false;
        Scene.Destroy(Node);
    }

    /// <summary>While the game waits for the server there is nothing to press, but after a while the player may give up.</summary>
    /// <param name="message">Null when the wait is over.</param>
    public void SetWaitMessage(string? message)
    {
        bool wasWaiting = !_choice.Active;
        _choice.Active = message is null;
        _waiting.SetShown(!string.IsNullOrEmpty(message));
        _waitMessage.Text = message ?? "";
        if (!wasWaiting || message is null)
        {
            _waited = 0;
        }
        if (wasWaiting && _choice.Active)
        {
            _focus.First = _focus.First;
        }
    }

    /// <param name="mapFlag">Shows the picture of the place.</param>
    public void SetUIByMode(bool mapFlag)
    {
        m_modeSwitchLabel.Text = Texts.SELECT_MODE_SWITCH;
        m_charaViewRenderBG.EnableMapBG(mapFlag);
        m_charaViewRenderBG.UpdateMapBGPosition();
        m_charaViewRenderBG.UpdateBackground();
    }

    /// <summary>The model stays the caller's, who advances it.</summary>
    public void AttachModel(ORVPlayerCharacter model)
    {
        DetachModel();
        model.setActiveEngine(true);
        m_charaViewRenderBG.AttachModel(model);
    }

    public void DetachModel() => m_charaViewRenderBG.DetachModel()?.setActiveEngine(false);

    [Spare]
    public void EnableViewModel(bool flag) => m_charaViewRenderBG.Node.Active = m_charaViewRenderBG.Enable = flag;

    /// <summary>Without name, class and level it is a slot without a character: free, for sale or locked.</summary>
    public void SetCharacterSlot(int index, string? name, int classId, int level, bool selected)
    {
        if ((uint)index >= m_charaSlotBars.Length)
        {
            return;
        }
        CharaSlotBar bar = m_charaSlotBars[index];
        bool isOwned = index < Game.getMyCharacterSlotMax(), hasCharacter = isOwned && (name is not null || classId != -1 || level != -1);
        long price = isOwned ? 0 : Game.getCharacterSlotCost(index + 1);
        if (hasCharacter)
        {
            bar.SetParam(name ?? "", classId, level, selected);
        }
        else
        {
            bar.SetParam(price, isLock: !isOwned && index != Game.getMyCharacterSlotMax(), selected);
        }
        bar.SetShown(isOwned || (Game.enableCharacterAddSlot() && price != -1));
        if (selected)
        {
            m_charaViewRenderBG.EnableMapBG(hasCharacter);
            ShowDeleteButton(hasCharacter);
            LeadKeysTo(bar);
        }
    }

    /// <summary>Shows only this many slots, and gives the characters' bars their portraits, places and times.</summary>
    public void SetRoster(IReadOnlyList<CharacterListManager.CharaSelOne> characters, int slots)
    {
        int owned = Math.Min(slots, Game.getMyCharacterSlotMax());
        bool isCrowded = owned > CharaSlotBar.MostLarge || (slots > owned && m_recommendServerButton.Node.Active);
        for (int i = 0; i < m_charaSlotBars.Length; i++)
        {
            m_charaSlotBars[i].SetDetails(i < characters.Count ? characters[i] : null, isCrowded);
            m_charaSlotBars[i].SetShown(i < slots);
        }
    }

    public void ShowDeleteButton(bool shown) => m_deleteButton.SetShown(shown && !m_isReloadUI);

    public void SetPlaceLabel(string s) => m_placeLabel.Text = s;

    public void ShowPlace(bool f) => _place.SetShown(f);

    public void SetPlaceImage(int zoneId)
    {
        int zone = zoneId == CAutoGreeting.TUTORIAL_ZONE_ID ? TutorialPicture : zoneId;
        Picture picture = m_charaViewRenderBG.m_mapBG!;
        if (zone != m_bgZoneId)
        {
            picture.Texture = BuiltIn.Load<Texture>($"map2D/map_{CAutoGreeting.convertZoneId(zone)}");
            m_bgZoneId = zone;
        }
        m_charaViewRenderBG.EnableMapBG(picture.Texture is not null && !Game.isChallengeMapMode());
    }

    /// <param name="s">Empty hides the button.</param>
    public void SetStartButtonLabel(string s)
    {
        _start.SetText(s);
        _start.SetShown(s.Length > 0);
    }

    /// <param name="scale">Of the name, which pulses after a change.</param>
    public void SetServerButtonInfo(bool f, float scale)
    {
        m_serverButton.SetShown(f);
        int state = CharacterSelect.m_selectedServerCondition;
        m_serverName.Text = GameDataSet.m_GameServerName;
        m_serverName.Node.LocalScale = new(scale);
        m_serverStatus.Toned(ServerStates.ToneOf(state)).Text = ServerStates.TextOf(state);
        _serverLight.Toned(ServerStates.ToneOf(state)).SetShown(m_serverStatus.Text.Length > 0);
    }

    public void ShowRecommendServer(bool f, ServerStateGetter.ServerInfo? info)
    {
        m_recommendServerButton.SetShown(f && info is not null);
        if (f && info is not null)
        {
            m_recommendServerButton.setItem(0, info);
        }
    }

    public void SetConnectIdLabel(string? s) => m_connectIdLabel.Text = s ?? "";

    public void OnShowConnectIdStart()
    {
        m_showConnectIdTime = ConnectIdTime;
        m_connectIdLabel.SetShown(true);
    }

    public void SetMask(bool f) => m_mask.Show(f);

    public void SetJoyConInfoNormal() => SetJoyConInfo(m_joyconInfoListNormal);

    public void SetJoyConInfo(JoyConInformationDataSet set) => ScreenKeys.ShowGuide(m_tmpJoyconInfoList = set);

    public void EnableEventBanner(bool enable)
    {
        m_eventBanner.SetShown(enable);
        if (enable)
        {
            m_eventBanner.SetBannerUrl(CharacterSelect.m_charaSelData?.m_eventBannerImageUrl ?? "");
        }
    }

    /// <summary>Once for each screen. Without all its pictures the strip stays hidden.</summary>
    public void startLoadBanner()
    {
        if (m_isBannerLoaded || m_isReloadUI || !Game.m_chrSelBannerInfo.isLoadedAllResources())
        {
            return;
        }
        m_isBannerLoaded = true;
        m_bannerControl.SetShown(true);
        m_bannerControl.makeBannerContents();
    }

    /// <summary>The list could not be fetched: only the way back and the options stay.</summary>
    public void SetReloadUI()
    {
        SetJoyConInfo(m_joyconInfoListReload);
        if (m_isReloadUI)
        {
            return;
        }
        m_isReloadUI = true;
        foreach (Component part in (Component[])[m_serverButton, m_recommendServerButton, m_deleteButton, _place, _modeSwitch, _slots, m_bannerControl])
        {
            part.SetShown(false);
        }
        _focus.First = m_optionButton.Node;
    }

    public void TapStartButton() => CharacterSelect.TapStartButton();

    public void TapCharacterSlotBar(int index) => CharacterSelect.TapCharacterSlotBar(index, onTap: true);

    public void TapChangeServer() => CharacterSelect.TapChangeServer();

    public void TapRecommendServerButton() => CharacterSelect.TapRecommendServerButton();

    public void TapOption()
    {
        if (!m_mask.IsShown)
        {
            CharacterSelect.TapOption();
        }
    }

    public void TapExit()
    {
        if (!m_mask.IsShown)
        {
            m_exitDialog.Open(null, null, Texts.SELECT_LEAVE_QUESTION, CommonHelpWindowControl.Transition.None, isMask: true, null);
        }
    }

    public void TapExitYes()
    {
        m_exitDialog.TapCloseButton();
        Game.setGameMode(GameDataSet.GAMEMODE.APP_EXIT, "keyEventAppExitConfirm");
    }

    /// <summary>The focus goes back to where it was.</summary>
    public void TapExitNo() => m_exitDialog.TapCloseButton();

    protected override void Started()
    {
        m_newsButton.SetShown(Game.strPopupURL.Length > 0);
        SetMiniKxPoint();
    }

    protected override void Frame()
    {
        CountSearchDown();
        _waited += FrameTime.RealDelta;
        _giveUp.SetShown(_waited >= Patience && CharacterSelect.CanGiveUp);
        if (m_showConnectIdTime > 0 && (m_showConnectIdTime -= FrameTime.RealDelta) <= 0)
        {
            m_connectIdLabel.SetShown(false);
        }
        _hints.Node.Active = !InputPoller.ShowsPad; // a pad has its own guide
    }

    protected override void TurnedOff() => ScreenKeys.EndGuide(JOYCON_GROUP_ID);

    /// <summary>Keys come back to the chosen slot, so that they choose no other on their way.</summary>
    private void LeadKeysTo(CharaSlotBar bar)
    {
        foreach (Button button in (Button[])[_start, m_exitButton, m_optionButton, m_deleteButton])
        {
            button.Node.Steered().onUp = bar.Button;
        }
        if (_focus.First != bar.Button)
        {
            _focus.First = bar.Button;
        }
    }
}
