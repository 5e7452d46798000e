using static yxMobile.GuiImageIndex;

namespace yxMobile;

/// <summary>The own character's four palettes of eight slots, each with a skill, an item or an emote. <see cref="ShortcutControl"/> shows one.</summary>
public sealed partial class ShortcutManager2 : ITouchCheckMessage
{
    public const int SHORTCUT_MAX = 8, PALLET_MAX = 4;
    public const int SHORTCUT_TYPE_NOP = 0, SHORTCUT_TYPE_ITEM = 1, SHORTCUT_TYPE_SKILL = 2, SHORTCUT_TYPE_EMOTE = 3;

    /// <summary>In place of an item's source id: the potions that the game state has chosen, and the page of boosts.</summary>
    public const int HpPotionEntry = 1, MpPotionEntry = 2, BoostEntry = 3;

    public const int NoIcon = (int)IMAGE_NO.IMAGE_NONE, PlaceholderIcon = (int)IMAGE_NO.SKILL_ICON_381;

    /// <summary>Seconds for which a slot's name shows after a change or a use.</summary>
    private const float INFO_DISP_TIME = 2;

    /// <summary>By the item's shortcut category.</summary>
    private static readonly IMAGE_NO[] SHORTCUT_ICON_TBL =
    [
        IMAGE_NO.MENU_ICON_POTION, IMAGE_NO.MENU_ICON_NORMALITEM, IMAGE_NO.MENU_ICON_SMARTITEM, IMAGE_NO.MENU_ICON_USEFULITEM,
        IMAGE_NO.MENU_ICON_EQUIP, IMAGE_NO.SKILL_ICON_68, IMAGE_NO.SKILL_ICON_70, IMAGE_NO.MENU_ICON_BOOST,
    ];

    private static ShortcutManager2? s_instance;

    /// <summary>The guidance points at attack skills until the player has used one.</summary>
    public bool navigationFlag;

    /// <summary>Empty until <see cref="create"/>.</summary>
    private PalletData[] m_palletData = [];

    public int m_palletNo { get; private set; }

    private static ShortcutControl? Bar => Game.m_gameMenu.m_shortcutControl;

    private IEnumerable<(int Pallet, int No, ShortcutData Slot)> Slots =>
        m_palletData.SelectMany(static (pallet, palletNo) => pallet.m_shortcutData.Select((slot, no) => (palletNo, no, slot)));

    public static ShortcutManager2 getInstance() => s_instance ??= new();

    public static void deleteInstance()
    {
        s_instance?.m_palletData = [];
        s_instance = null;
    }

    public static bool IsSpecialItem(int itemSrcId) => itemSrcId is >= HpPotionEntry and <= BoostEntry;

    public void create()
    {
        m_palletData = [.. Enumerable.Range(0, PALLET_MAX).Select(static _ => new PalletData())];
        m_palletNo = 0;
        m_saveId = Unset;
        _isListHeard = false;
        enable(false);
    }

    public void enable(bool enable) =>
        Bar?.dispFlag = enable && !Game.isMenuLimit(GameMenu.MID_VIRTUALPAD) && Game.m_gameMenu.m_actionButtonControl?.disp == true;

    public void draw(Graphics g)
    {
    }

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }

    /// <summary>A fight begins. The slots notice that by themselves.</summary>
    public void startFlashAnim()
    {
    }

    public void stopFlashAnim()
    {
    }

    public bool touchCheck() => false;

    public bool isValidNo(int palletNo, int no) => palletNo >= 0 && palletNo < m_palletData.Length && no is >= 0 and < SHORTCUT_MAX;

    public void setPalletNo(int no)
    {
        if (no is >= 0 and < PALLET_MAX)
        {
            m_palletNo = no;
            Bar?.setPalletNo(no);
            ShowAll();
        }
    }

    /// <summary>The second palette is always reached, later ones only while something is on them or behind them.</summary>
    public int getNextPalletNo() => m_palletNo == 0 || Slots.Any(one => one.Pallet > m_palletNo && IsFilled(one.Slot)) ? m_palletNo + 1 : 0;

    /// <returns>Of the current palette; null for no slot.</returns>
    public ShortcutData? getShortcutData(int no) => getShortcutPalleteDate(m_palletNo, no);

    /// <returns>What lies in a slot of the palette; null for no slot.</returns>
    public ShortcutData? getShortcutPalleteDate(int palletNo, int no) => isValidNo(palletNo, no) ? m_palletData[palletNo].m_shortcutData[no] : null;

    public int getShortcutIcon(int palletNo, int no) => getShortcutPalleteDate(palletNo, no)?.m_icon ?? NoIcon;

    /// <returns>Its palette and its slot; null when it is on none.</returns>
    public int[]? getShortcutIndex(int type, int id) =>
        Slots.Where(one => one.Slot.m_type == type && one.Slot.m_id == id).Select(static one => new[] { one.Pallet, one.No }).FirstOrDefault();

    public int[]? getShortcutSkill(int skillId) => getShortcutIndex(SHORTCUT_TYPE_SKILL, skillId);

    public int[]? getShortcutItem(int itemId) => getShortcutIndex(SHORTCUT_TYPE_ITEM, itemId);

    public int[]? getShortcutEmote(int emoteId) => getShortcutIndex(SHORTCUT_TYPE_EMOTE, emoteId);

    public bool IsShortcutData(int type, int id) => getShortcutIndex(type, id) is not null;

    public SkillDataSet? getSkillDataSet(int idx) => Game.m_skillListView?.ElementAtOrDefault(idx);

    public SkillDataSet? getSkillDataSetFromSkillId(int skillId) => Array.Find(Game.m_skillListView ?? [], skill => skill.m_id == skillId);

    /// <summary>As with items and emotes: it moves here from another slot, and leaves this one when it is here already.</summary>
    /// <returns>True when a slot has changed.</returns>
    public bool setShortcutSkill(int palletNo, int no, SkillDataSet? skillData, bool showInfoDisp = true)
    {
        if (skillData is null || !Register(palletNo, no, SHORTCUT_TYPE_SKILL, skillData.m_id, showInfoDisp, slot => FillSkill(slot, skillData)))
        {
            return false;
        }
        updateSkillStatus();
        return true;
    }

    /// <param name="fromLoad">An item that the character does not own becomes a placeholder.</param>
    public bool setShortcutItem(int palletNo, int no, int nItemSrcId, bool showInfoDisp = true, bool fromLoad = false) =>
        (fromLoad || IsSpecialItem(nItemSrcId) || Game.findItemDataSet(nItemSrcId) is not null)
        && Register(palletNo, no, SHORTCUT_TYPE_ITEM, nItemSrcId, showInfoDisp, FillItem);

    public bool setShortcutEmote(int palletNo, int no, int id, bool showInfoDisp = true, bool fromLoad = false) =>
        (fromLoad || Game.GetEmoteData(id) is not null) && Register(palletNo, no, SHORTCUT_TYPE_EMOTE, id, showInfoDisp, FillEmote);

    public bool clearShortcut(int palletNo, int no)
    {
        if (getShortcutPalleteDate(palletNo, no) is not { } slot)
        {
            return false;
        }
        slot.Reset();
        Show(palletNo, no);
        return true;
    }

    public void resetShortcutAll()
    {
        foreach ((_, _, ShortcutData slot) in Slots)
        {
            slot.Reset();
        }
        ShowAll();
    }

    /// <summary>The potions go to the end of the first palette, the skills from its second slot on until one is taken.</summary>
    public void setDefaultShortcut()
    {
        foreach ((int no, int entry) in (ReadOnlySpan<(int, int)>)[(SHORTCUT_MAX - 2, HpPotionEntry), (SHORTCUT_MAX - 1, MpPotionEntry)])
        {
            if (getShortcutIcon(0, no) == NoIcon)
            {
                setShortcutItem(0, no, entry);
            }
        }
        int next = 1;
        foreach (SkillDataSet skill in Game.m_skillListView ?? [])
        {
            if (!skill.m_isElementalCharge && getShortcutIcon(0, next) == NoIcon && setShortcutSkill(0, next, skill))
            {
                next++;
            }
        }
        ShowAll();
    }

    /// <summary>A new skill takes the place of the one that it replaces, or the first free one.</summary>
    public void setAutoShortcutSkill(int skillId)
    {
        if (Game.getSkillDataSetFromAll(skillId) is not { } skill)
        {
            return;
        }
        if (Game.getClassDefaultSkillId(out int replaced, skillId) && getShortcutSkill(replaced) is [int pallet, int no])
        {
            setShortcutSkill(pallet, no, skill);
        }
        else if (Slots.FirstOrDefault(static one => one.Slot.m_icon == NoIcon) is { Slot: not null } free)
        {
            setShortcutSkill(free.Pallet, free.No, skill);
        }
    }

    public void revivalItemShortcutData(int nItemSrcId)
    {
        if (!IsSpecialItem(nItemSrcId) && Game.findItemDataSet(nItemSrcId) is not null)
        {
            Revive(SHORTCUT_TYPE_ITEM, nItemSrcId, FillItem);
        }
    }

    public void revivalEmoteShortcutData(int id) => Revive(SHORTCUT_TYPE_EMOTE, id, FillEmote);

    /// <summary>Call when the character's emotes have changed.</summary>
    public void updateEmoteData()
    {
        foreach ((_, int no, _) in Slots.Where(static one => one.Slot.m_type == SHORTCUT_TYPE_EMOTE))
        {
            Bar?.makeShortcut(no);
        }
    }

    private static bool IsFilled(ShortcutData slot) =>
        slot.m_icon != NoIcon || (slot.m_type == SHORTCUT_TYPE_EMOTE && Game.GetEmoteData(slot.m_id) is not null);

    private static void ShowAll() => Bar?.makeShortcut(ShortcutControl.AllSlots);

    private static void FillSkill(ShortcutData slot, SkillDataSet skill)
    {
        const int iconsEnd = (int)IMAGE_NO.SKILL_ICON_START + 394;
        slot.m_lineId = skill.m_buffLine;
        slot.m_recastTime = skill.m_downTime;
        slot.m_recastBarColor = CSkillWindow.getSkillRecastBarColor(skill);
        slot.m_icon = skill.IconImageNo;
        if (slot.m_icon is >= iconsEnd or < (int)IMAGE_NO.SKILL_ICON_START)
        {
            Log.Warning($"Skill {skill.m_id} has the unknown icon {skill.m_iconId}.");
            slot.m_icon = (int)IMAGE_NO.SKILL_ICON_START;
        }
    }

    private static void FillItem(ShortcutData slot)
    {
        ItemDataSet? item = IsSpecialItem(slot.m_id) ? new() { nItemSrcId = slot.m_id, lItemId = slot.m_id } : Game.findItemDataSet(slot.m_id);
        slot.m_reserved = item is null;
        slot.m_lineId = item?.nUseBuffLine ?? 0;
        slot.m_recastTime = item?.nDownTime ?? 0;
        slot.m_icon = item is null ? PlaceholderIcon : IconOf(item);
    }

    private static void FillEmote(ShortcutData slot) => slot.m_reserved = Game.GetEmoteData(slot.m_id) is not { Name.Length: > 0 };

    private static int IconOf(ItemDataSet item)
    {
        const int potions = 0, usefulItems = 3;
        int own = Game.isEnableItemIconDetail() ? DrawItemUtility.getItemIconNo(Game, item, forceUseBaseItemSrcId: false, isThumbnail: true) : NoIcon;
        if (own != NoIcon)
        {
            return own == (int)IMAGE_NO.IMAGE_USE_THUMBNAIL && item.stDispCategory == "MEAL" ? (int)IMAGE_NO.MENU_ICON_MEAL : own;
        }
        int category = Game.getItemCategoryFromShortcut(item);
        return category is potions or usefulItems
            ? (int)IMAGE_NO.SKILL_ICON_START + Math.Max(item.nUseBuffIcon - 1, 0)
            : (int)SHORTCUT_ICON_TBL[category];
    }

    private bool Register(int palletNo, int no, int type, int id, bool showInfoDisp, Action<ShortcutData> fill)
    {
        if (getShortcutPalleteDate(palletNo, no) is not { } slot)
        {
            return false;
        }
        if (getShortcutIndex(type, id) is [int oldPallet, int oldNo] && clearShortcut(oldPallet, oldNo) && (oldPallet, oldNo) == (palletNo, no))
        {
            return true;
        }
        slot.Reset();
        (slot.m_type, slot.m_id) = (type, id);
        fill(slot);
        if (showInfoDisp && palletNo == m_palletNo)
        {
            slot.ShowName();
        }
        Show(palletNo, no);
        return true;
    }

    private void Revive(int type, int id, Action<ShortcutData> fill)
    {
        foreach ((_, _, ShortcutData slot) in Slots.Where(one => one.Slot.m_reserved && one.Slot.m_type == type && one.Slot.m_id == id))
        {
            fill(slot);
        }
    }

    private void Show(int palletNo, int no)
    {
        if (palletNo == m_palletNo)
        {
            Bar?.makeShortcut(no);
        }
    }
}
