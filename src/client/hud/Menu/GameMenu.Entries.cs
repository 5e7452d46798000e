/*
 * Turns the base table into the list of entries that the menu has now, and keeps their usable
 * flags current. buildMenu decides which entries are present, through Applies, and then calls
 * updateMenuData, which only sets m_enable on those entries. A change in what Applies tests
 * therefore needs buildMenu, while a change in party or box gacha state needs just the update.
 * Find and the queries see the last built list.
 */
using static drawLib.MenuIds;

namespace drawLib;

/// <summary>Which entries of the table the menu has now, and which of them can be used.</summary>
public sealed partial class GameMenu
{
    /// <summary>The entries that apply now, then those of game masters.</summary>
    public MenuData[] m_menuData = [];

    public void buildMenu()
    {
        m_menuData = [.. m_menuBaseData.Where(entry => Applies(entry, Game)), .. Game.isEnableGMMenu ? GameMasterEntries(Game) : []];
        updateMenuData();
    }

    public void updateMenuData()
    {
        updatePartyMenu(Game);
        m_mainMenuController?.UpdateGMData(m_menuData, Game.isEnableGMDev, Game.isEnableGMBotKill);
        updateGachaMenu(Game);
    }

    /// <returns>Null when the menu lacks it now.</returns>
    public MenuData? Find(int menuId)
    {
        // The first match wins, so with a duplicate id an entry of the base table comes before one
        // of the game masters.
        foreach (MenuData entry in m_menuData)
        {
            if (entry.id == menuId)
            {
                return entry;
            }
        }
        return null;
    }

    /// <returns>The parent's id; -1 when the menu lacks the entry now.</returns>
    [Spare]
    public int searchPalent(int menuId) => Find(menuId)?.rootId ?? -1;

    /// <summary>
    /// Needs both: the entry is in the built list, and the last update left it enabled.
    /// </summary>
    [Spare]
    public bool isGachaMenu() => m_menuData.Any(static entry => entry is { id: BoxGacha, enable: true });

    /// <summary>
    /// Children of the party finder go together with their parent, whatever their own id says. For
    /// the items, 5 used slots with 5 equipped items hide the entry and 6 with 5 show it; a waiting
    /// delivery shows it in any case. Ids without a case are kept.
    /// </summary>
    private static bool Applies(MenuData entry, GameDataSet game) => !(entry.rootId == PartyFinder && game.isNoAutoPartyZone()) && entry.id switch
    {
        Items => game.getItemUsedSlotNum() != 0 && game.getItemUsedSlotNum() != game.getEquipItemNum() || game.isExistDeliveryItem(),
        Store => game.m_stLocale != "kr" || AppInfo.m_market is not (AppInfo.MARKET.GOOGLE_PLAY or AppInfo.MARKET.N_STORE),
        PartyChat or FreePartyChat => false,
        PartyFinder => !game.isNoAutoPartyZone(),
        DressUpGacha => game.isEnableItemGachaDressUp(),
        SpecialGacha => game.isEnableItemGachaSpecial(),
        LotteryGacha => game.isEnableItemGachaLottery(),
        RareLotteryGacha => game.isEnableItemGachaRareLottery(),
        PartyRecruit => game.m_enablePartyRecruit,
        TowerRecruit => game.m_enablePartyRecruit && game.isPartyOperation(),
        TowerEnter => !game.isChallengeMapZoneType(),
        TowerLeave => game.isChallengeMapZoneType(),
        SkillTree => game.m_enableSkillTree,
        StatAllocation => game.isEnableStatAllocation(),
        0x51000 => false, // ended the editing of shortcuts
        Achievements => CAchievementWindow.isEnableAchievement(),
        PassiveSkills => CPassiveSkillWindow.isEnablePassiveWindow(),
        _ => true,
    };

    /// <summary>Somebody may join or leave while the menu is open.</summary>
    internal void updatePartyMenu(GameDataSet game)
    {
        // Leadership counts only together with membership. A finder id of 0 is already a match,
        // but only inside the challenge zone.
        bool inParty = game.isPartyMember(game.m_myCharacterId);
        bool leads = inParty && game.m_MainUI.isPartyLeader();
        bool inChallenge = game.isChallengeMapZoneType_LW();
        bool isMatched = inChallenge && game.m_finderInfo.id >= 0;
        bool recruits = game.m_enablePartyRecruit && game.m_partyRecruitManager.isRecruitProcessing();
        foreach (MenuData entry in m_menuData)
        {
            // A leader matched by the finder can neither remove members nor leave here, though the
            // entry for handing on the lead stays usable. Automatic party is open to leaders and
            // to players without a party. The last case keeps the flag that an entry already has.
            entry.m_enable = entry.id switch
            {
                PartyLead => leads,
                PartyLeave or PartyOnly or PartyChat or FreePartyChat or PartyPhrases => inParty,
                PartyRemove => leads && !isMatched,
                PartyMembers => true,
                AutoParty => (leads || !inParty) && !inChallenge && !recruits,
                AutoPartyLeave => inParty && !isMatched,
                TowerRecruit => game.m_partyRecruitManager.getIconState() == PartyRecruitManager.IconState.NONE,
                _ => entry.m_enable,
            };
        }
    }

    private void updateGachaMenu(GameDataSet game)
    {
        foreach (MenuData entry in m_menuData)
        {
            entry.m_enable = entry.id == BoxGacha ? game.enableBoxGacha : entry.m_enable;
        }
    }
}
