/*
 * Decides for each icon whether it shows, can be used and carries a badge, and keeps the info line
 * in step with the focus. UpdateIconStates refreshes the party entries, then runs UpdateIconState
 * over the main and sub icons and rewrites the line. FollowFocus moves the focus and rewrites the
 * line when it changes. ShowInfo reads the m_enabled and OpensAt that UpdateIconState left on the
 * icon, so states must be set before the line is.
 */
using static drawLib.MainMenuIcon.eBadgeType;

namespace drawLib;

/// <summary>Which icons can be used and carry a badge, and the line that tells about the one in focus.</summary>
public sealed partial class MainMenuController
{
    private readonly Label _info;
    private MainMenuIcon? _focused;

    private void UpdateIconStates(bool forced)
    {
        if (!forced && !AsksForUpdates())
        {
            return;
        }
        // Must precede the loops, which read the entries it updates.
        Game.m_gameMenu.updatePartyMenu(Game);
        foreach (MainMenuIcon icon in m_activeMainIconList)
        {
            UpdateIconState(GetMenuData(icon.m_setting), icon);
        }
        foreach (MainMenuIcon icon in m_subRootMenuIcons)
        {
            UpdateIconState(GetMenuData(icon.m_setting), icon);
        }
        ShowInfo();
    }

    /// <summary>
    /// At the root level the first test decides alone. Deeper levels refresh only if their own
    /// setting or one of their icons asks for it.
    /// </summary>
    private bool AsksForUpdates() => IsOpenedRootMenu() || m_iconSettingMap[CurrentRootMenuID].alwaysCheckForUpdates
        || m_activeMainIconList.Exists(static icon => icon.m_setting.alwaysCheckForUpdates);

    /// <param name="entry">Null when the menu lacks it now.</param>
    private void UpdateIconState(GameMenu.MenuData? entry, MainMenuIcon icon)
    {
        // PointAt has opened and badged this icon for the guidance, and a normal update would
        // overwrite that.
        if (icon.IsNaviTarget)
        {
            return;
        }
        // BoxGacha is hidden in every case, PointShop only without the billing shop. A missing
        // entry isn't hidden, but the pattern below disables it.
        bool hidden = entry?.id == MenuIds.BoxGacha || entry?.id == MenuIds.PointShop && !Game.isEnableBillingShop();
        icon.SetShown(!hidden);
        // A missing entry passes -1, which sets no level of its own.
        icon.OpensAt = LevelThatOpens(icon.MenuID, entry?.needLevel ?? -1);
        bool enabled = !hidden && entry is { enable: true, id: not MenuIds.Unusable } && icon.OpensAt < 0 && !IsShutForFallen(icon);
        icon.UpdateState(enabled, enabled ? BadgeOf(icon.MenuID) : NONE);
        if (icon.MenuID == MenuIds.PartyRecruit)
        {
            icon.Picture = PictureOf(Game.m_partyRecruitManager.getIconState());
        }
    }

    /// <summary>How far the own recruitment is.</summary>
    private static string? PictureOf(PartyRecruitManager.IconState recruitment) => recruitment switch
    {
        PartyRecruitManager.IconState.WANTED => "BT_CMN_MENURECRUIT_WANTED",
        PartyRecruitManager.IconState.DETAIL => "BT_CMN_MENURECRUIT_DETAIL",
        PartyRecruitManager.IconState.WARP_OK => "BT_CMN_MENURECRUIT_WARP_OK",
        _ => null,
    };

    private bool IsShutForFallen(MainMenuIcon icon) => Game.m_deadProc && !icon.m_setting.inDeadMenu;

    /// <returns>-1 when it is open.</returns>
    private int LevelThatOpens(int menuId, int needLevel)
    {
        // The result is the higher of two unmet levels. A character of level 12 facing needLevel
        // 20 and a menu limit of 9 gets 20; at level 20 without a menu limit the result is -1.
        int level = needLevel > Game.m_myStatus.GetLevel() ? needLevel : -1;
        if (Game.isMenuLimit(menuId) && Game.m_gameMenu.m_menuLimitInfo is { } limits)
        {
            level = Math.Max(level, limits.LevelThatOpens(menuId));
        }
        return level;
    }

    /// <summary>
    /// Asked only for enabled icons, so a locked one shows no badge even if its condition holds.
    /// </summary>
    private MainMenuIcon.eBadgeType BadgeOf(int menuId) => menuId switch
    {
        MenuIds.Character when Game.isPowerupPoint() => POWER_UP,
        MenuIds.StatAllocation when Game.isPowerupPointSt() => POWER_UP,
        MenuIds.SkillTree when Game.isPowerupPointSkill() => POWER_UP,
        MenuIds.Equipment when Game.HasNewArms(isDressup: false) => NOTIFY,
        MenuIds.DressUp when Game.HasNewArms(isDressup: true) => NOTIFY,
        MenuIds.Book when Game.HasCompleteBook() => NOTIFY,
        MenuIds.PointShop when Game.isMainMenuShopBadge => NOTIFY,
        _ => NONE,
    };

    /// <summary>The keys go on from the icon that the mouse is over.</summary>
    private void FollowFocus()
    {
        // The hovered icon becomes the key target before the target is read below, so mouse and
        // keys share one focus. During a rebuild the target is left alone.
        if (CheckFocus() && !m_isUpdatingMainMenuList && IconAt(EventCamera.Hovered) is { } hovered)
        {
            EventCamera.NavTarget = hovered.Node;
        }
        MainMenuIcon? focused = IconAt(EventCamera.NavTarget);
        if (focused == _focused)
        {
            return;
        }
        // The previous icon may have been destroyed with its list, so it is told only while live.
        if (_focused.Live())
        {
            _focused.OnFocusNavigate(false);
        }
        _focused = focused;
        focused?.OnFocusNavigate(true);
        ShowInfo();
    }

    private static MainMenuIcon? IconAt(Node? node) => node.Live() ? node.Get<MainMenuIcon>() : null;

    private void ShowInfo()
    {
        MainMenuIcon? icon = _focused.Live() ? _focused : null;
        // The cases run from specific to general: a missing level is named first, then the fallen
        // state, and "not now" covers the rest. An enabled icon whose entry has gone shows an
        // empty line.
        _info.Toned(icon is { m_enabled: false } ? Tone.Title : Tone.Main).Text = icon switch
        {
            null => "",
            { m_enabled: true } => GetMenuData(icon.m_setting)?.m_menuInfo ?? "",
            { OpensAt: >= 0 } => icon.LockText,
            _ => IsShutForFallen(icon) ? Texts.MAIN_MENU_NOT_FALLEN : Texts.MAIN_MENU_NOT_NOW,
        };
    }
}
