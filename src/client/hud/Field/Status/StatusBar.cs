/*
 * Keeps the own status bar in step with the game data. Refresh reads the player's values and
 * writes them into the widgets made by the constructor, with ShowStuff and ShowBurstText handling
 * the parts that need remembered state. The job mark and the stuff gauge are rewritten only when
 * their source values change. SetBadge works apart from Refresh and changes the mark on the menu
 * button when it is called with a new kind.
 */
namespace yxMobile;

/// <summary>The own character at the top left: name, class, level and gauges.</summary>
public sealed partial class StatusBar : FieldView
{
    private const string BURST_TEXT_SPRITE_NAME_RED = "BURST_TEXT_R", BURST_TEXT_SPRITE_NAME_BLUE = "BURST_TEXT_B";
    private const string BADGE_SPRITE_NAME_ALERT = "ICO_MARK_EXCLAMATION", BADGE_SPRITE_NAME_NORMAL = "ICO_MARK_BADGE";
    private const float BURST_TEXT_FLASH_CHANGE_TIME = 0.3f, BURST_TEXT_FLASH_CYCLE_TIME = 0.6f;

    private float m_burstTextFlashTimer;
    /// <summary>
    /// These start values differ from ordinary data, so the first Refresh writes the job mark and
    /// the stuff gauge.
    /// </summary>
    private int m_jobId = int.MinValue, m_lastStuff = -1, m_lastStuffMax = -1;
    private eBadgeKind m_currentBadgeKind;

    public enum eBadgeKind
    {
        NONE, ALERT, NORMAL
    }

    /// <summary>Where the guidance points to lead the player to the menu.</summary>
    public Vector3 naviCursorPos => m_naviCursorPos.Live() ? m_naviCursorPos.Position : Vector3.Zero;

    /// <param name="share">Of the maximum HP.</param>
    public static string HpBarSprite(float share) => share >= 0.5f ? "GG_HP_BAR_001" : share >= 0.25f ? "GG_HP_BAR_002" : "GG_HP_BAR_003";

    /// <summary>The mark on the main menu button.</summary>
    public void SetBadge(eBadgeKind badgeKind)
    {
        if (m_currentBadgeKind == badgeKind)
        {
            return;
        }
        m_currentBadgeKind = badgeKind;
        _badge.SetShown(badgeKind is eBadgeKind.ALERT or eBadgeKind.NORMAL);
        _badge.SpriteName = badgeKind == eBadgeKind.ALERT ? BADGE_SPRITE_NAME_ALERT : BADGE_SPRITE_NAME_NORMAL;
        // The size is taken from the picture, so this has to follow the change of sprite.
        _badge.SizeToPicture();
    }

    protected override void Refresh(GameDataSet game)
    {
        PlayerDataSet me = game.m_myStatus;
        _name.Text = NameLabel.OrViewId(me.GetName(), me.GetPlatformViewId());
        _hp.Show(game.getMyHp(), game.getMyMaxHp());
        // Reads the share that Show has just put in the bar, so the order matters: 0.5 gives the
        // first sprite, 0.3 the second and 0.1 the third.
        m_hpBar.SpriteName = HpBarSprite(_hp.Bar.Value);
        _mp.Show(game.getMyMana(), game.getMyMaxMana());
        ShowStuff(me);
        _attack.Show(me.GetAttackPoint());
        _defence.Show(me.GetDefensePoint());
        ShowBurstText(game.getElementalChargeStockNum() >= 1);
        // Without a GUI manager the alpha is 0 and the effect stays invisible.
        _statusUp.Alpha = GuiManager.guiManagerInstance()?.animStatusUpEffect1 ?? 0;

        // The parent is switched so that the whole badge goes at level 0, not just its digits.
        _level.Label.Node.Parent!.Active = me.GetLevel() >= 1;
        _level.Show(me.GetLevel());
        if (m_jobId != game.m_myClass)
        {
            m_jobId = game.m_myClass;
            _job.SpriteName = MainScreen.GetJobClassSpriteName(m_jobId);
        }
        CharacterListManager.CharaSelOne look = OwnCharacters.Played;
        // The portrait gets a look only if the played character's id matches the id in the game
        // data, otherwise null. Its side is 84 - 2 * 4 = 76.
        _portrait.Show(look.m_characterId == game.m_myCharacterId ? look : null, FaceSize - 2 * FaceInset, FaceSize - 2 * FaceInset);

        _hate.Label.Node.Parent!.Active = game.m_myHateList.Count > 0;
        _hate.Show(game.m_myHateList.Count);
        // The test against 0 keeps an unset leader id from matching an own id that is also 0.
        _leader.SetShown(game.partyMemberIdListNum > 0 && game.m_partyMemberInfo is not null
            && game.m_partyLeaderId != 0 && game.m_partyLeaderId == game.m_myCharacterId);
        _designation.Text = me.GetDesignationName();
        _designation.Label.SetShown(me.GetDesignationName().Length > 0);
    }

    private void ShowStuff(PlayerDataSet me)
    {
        // Both numbers are compared, since a new maximum alone also changes the share.
        if ((m_lastStuff, m_lastStuffMax) != (me.GetStuff(), me.GetStuffMax()))
        {
            (m_lastStuff, m_lastStuffMax) = (me.GetStuff(), me.GetStuffMax());
            _stuff.Set(FieldControls.Share(m_lastStuff, m_lastStuffMax));
            _stuffPercent.Text = FormattableString.Invariant($"{me.getStuffPercent():F2}%");
        }
    }

    private void ShowBurstText(bool ready)
    {
        // The timer also runs while the text is hidden, so the text can appear in either colour.
        // Each cycle is red below 0.3 seconds, then blue until 0.6 is passed, and restarts from 0
        // without carrying the excess over.
        float time = m_burstTextFlashTimer + FrameTime.Delta;
        m_burstTextFlashTimer = time > BURST_TEXT_FLASH_CYCLE_TIME ? 0 : time;
        _burstText.Node.Active = ready;
        _burstText.SpriteName = m_burstTextFlashTimer < BURST_TEXT_FLASH_CHANGE_TIME ? BURST_TEXT_SPRITE_NAME_RED : BURST_TEXT_SPRITE_NAME_BLUE;
    }

    /// <summary>A gauge with its value and maximum. It is hidden while there is no maximum.</summary>
    private sealed record CountedGauge(Gauge Bar, NumberLabel Value, NumberLabel Max)
    {
        public void Show(int value, int max)
        {
            // A maximum of 0 hides the bar's parent, yet the bar and both numbers are still
            // updated and are current when it returns.
            Bar.Node.Parent!.Active = max >= 1;
            Bar.Set(FieldControls.Share(value, max));
            Value.Show(value);
            Max.Show(max);
        }
    }
}
