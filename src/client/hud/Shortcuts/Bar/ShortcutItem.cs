/*
 * Reads the slot's ShortcutData from the current palette in each frame and follows it by type: a
 * skill is checked for use, an item is looked up among the owned ones, and a reserved emote waits
 * for its data. makeItem builds the look from nothing, and updateItem and updateSkill adjust it
 * afterwards. Frame draws the recast after them, so a running recast greys a slot that they have
 * lit. A press goes through OnClickItemInternal, which picks the action by type, and OnClickItem
 * turns the result into a sound or a shown name. Recast and reservation are kept in ShortcutData
 * and not in the widgets.
 */
using static yxMobile.ShortcutManager2;

namespace yxMobile;

/// <summary>One slot of the shortcut bar: shows what its place of the current palette holds, and uses it on a press.</summary>
public sealed partial class ShortcutItem : Behaviour, ITouched
{
    /// <summary>
    /// The place in the palette. ShortcutData.m_id is something else: the id of the skill, emote or
    /// item held there, or one of the special entries.
    /// </summary>
    public readonly int m_id;

    /// <summary>The name shows whether or not the slot has just changed.</summary>
    public bool m_showName;

    private readonly ShortcutMessage _message;

    /// <summary>The slot stands for the chosen potion or for the boosts.</summary>
    private bool m_specialFlag;

    /// <summary>The source id of the item on show; 0 for none.</summary>
    private int m_itemId;

    /// <summary>The item whose name the label has.</summary>
    private ItemDataSet? _named;

    /// <summary>
    /// NG is a refused press and Open one that opened a window; both have a sound in OnClickItem.
    /// None, for a type without an action, is treated there like OK.
    /// </summary>
    public enum ResultUse
    {
        None, OK, NG, Open
    }

    private static ShortcutManager2 Palettes => getInstance();

    /// <summary>
    /// Looked up at each access and not stored, so a switched palette takes effect without telling
    /// the slot. Null when the place holds nothing.
    /// </summary>
    private ShortcutData? Slot => Palettes.getShortcutData(m_id);

    private bool ShowsName => m_showName || Slot?.m_infoDispFlag == true;

    /// <summary>Builds the look anew from the palette.</summary>
    public void makeItem()
    {
        // Comes first, so that the early returns below leave a proper empty slot.
        initItem();
        (m_itemId, _named) = (0, null);
        if (Slot is not { } slot)
        {
            return;
        }
        // An emote counts only once its data has a name. Until then the slot falls back to the
        // stored icon, or stays empty with NoIcon.
        EmoteData? emote = slot.m_type == SHORTCUT_TYPE_EMOTE ? Game.GetEmoteData(slot.m_id) : null;
        if (emote is { Name.Length: > 0 })
        {
            m_emoteIcon.Node.Active = true;
            m_emoteIcon.SetEmoteId(emote.EmoteId, force: false);
            m_nameLabel.Text = emote.Name;
        }
        else if (slot.m_icon != NoIcon)
        {
            m_iconSprite.Node.Active = true;
            ShowIcon(slot.m_icon);
        }
        else
        {
            return;
        }
        m_numberSprite.Node.Active = false;
        // A first assumption: updateSkill or MakeItemSlot below may grey the slot again, so this
        // has to stand before them.
        IsLit = true;
        slot.ShowName();
        if (slot.m_type == SHORTCUT_TYPE_SKILL)
        {
            m_nameLabel.Text = Game.getSkillNameFromAll(slot.m_id);
            updateSkill(Game.getSkillDataSetFromAll(slot.m_id));
        }
        else if (slot.m_type == SHORTCUT_TYPE_ITEM)
        {
            MakeItemSlot(slot);
        }
    }

    /// <param name="item">Null when it is gone: the slot then waits for it.</param>
    public void updateItem(ItemDataSet? item)
    {
        if (Slot is not { } slot)
        {
            return;
        }
        // An item that was on show and is now gone keeps its place with a placeholder.
        if (item is null && m_itemId != 0)
        {
            KeepPlace(slot);
        }
        else if (item is null || item.nStackCnt * item.nItemNum == 0)
        {
            initItem();
        }
        else
        {
            ShowNumbers(item);
            // Ordinary items are needed at any time. The HP potion is needed only below full HP,
            // and another special entry only below full mana: at 500 of 500 HP the HP potion is
            // grey.
            bool isNeeded = !m_specialFlag || (slot.m_id == HpPotionEntry ? Game.getMyHp() < Game.getMyMaxHp() : Game.getMyMana() < Game.getMyMaxMana());
            bool isFree = Game.checkUseItemLimit(item, messageFlag: false);
            IsLit = isFree && isNeeded && Palettes.isUseItemRange(item.nItemSrcId);
            // The cool-down is looked up only when the use limit refuses the item; null makes
            // FollowItemRecast empty the bar.
            FollowItemRecast(slot, isFree ? null : Game.getSkillStatusSet(item));
        }
    }

    public void updateSkill(SkillDataSet? skill)
    {
        if (skill is null || Slot is not { } slot)
        {
            initItem();
            return;
        }
        // ProceedRecast stands on the left so that it runs on each call; checkUseSkill is asked
        // only when it returned true. The bar empties when it returned false, or when the skill
        // can be used or is being cast.
        if (!slot.ProceedRecast() || Palettes.checkUseSkill(skill.m_id) is GameDataSet.SkillEnableResult.OK or GameDataSet.SkillEnableResult.CASTING)
        {
            slot.m_recastBar = 0;
        }
        m_skillStackObj.Active = Attacks.getSkillStackId() == skill.m_id;
        IsLit = Game.isSkillEnable(skill.m_id, checkParamMana: true, checkParamEtc: true, checkParamRange: true) == GameDataSet.SkillEnableResult.OK;
        m_flashAnimObj.Active = IsLit && Game.isBattleMode();
        // UseSkill clears navigationFlag, so sending one skill takes the arrow from the other
        // slots too, at their next update.
        bool guides = m_flashAnimObj.Active && Palettes.navigationFlag && skill.m_skillType == SkillDataSet.SKILL_TYPE_ATTACK;
        // Writes the text just when the arrow appears, which spares the replacing in each frame.
        // The choice between pad and other wording therefore holds until the arrow has gone and
        // come back.
        if (guides && !m_naviCursorObj.Active)
        {
            _guideText.Text = GPadBtnBadge.ReplaceString(InputPoller.ShowsPad ? Texts.MES_INDEX_SHORTCUT_NAVI_MSG_GAMEPAD : Texts.MES_INDEX_SHORTCUT_NAVI_MSG);
        }
        m_naviCursorObj.Active = guides;
    }

    public void OnClickItem()
    {
        switch (OnClickItemInternal())
        {
            case ResultUse.NG:
                ControlSounds.Play(CSEManager.JoyConSE.CursorNG);
                break;
            case ResultUse.Open:
                ControlSounds.Play(CSEManager.JoyConSE.Select);
                break;
            default:
                Slot?.ShowName();
                break;
        }
    }

    public ResultUse OnClickItemInternal()
    {
        GameMenu.resetCharacterControllerEvent();
        // The order matters: a grey slot is refused before its content is looked at, and an empty
        // place counts as NG too.
        return !IsLit || Slot is not { } slot ? ResultUse.NG : slot.m_type switch
        {
            SHORTCUT_TYPE_SKILL => UseSkill(slot.m_id),
            SHORTCUT_TYPE_EMOTE => UseEmote(slot.m_id),
            SHORTCUT_TYPE_ITEM => UseItem(slot),
            _ => ResultUse.None,
        };
    }

    public void OnPress(bool pressed)
    {
        GameMenu.resetCharacterControllerEvent();
        // Passes releases on as well as presses. With always false the hint waits for the hold
        // time, while ShowMessage skips that wait.
        _message.setMessage(pressed, m_id, always: false);
    }

    public void ShowMessage() => _message.setMessage(pressed: true, m_id, always: true);

    public void RevivalItem()
    {
        // Hands over the id of the held item, or 0 for an empty place, and then rebuilds the look
        // from what the palette holds afterwards.
        Palettes.revivalItemShortcutData(Slot?.m_id ?? 0);
        makeItem();
    }

    public void RevivalEmote()
    {
        Palettes.revivalEmoteShortcutData(Slot?.m_id ?? 0);
        makeItem();
    }

    /// <returns>The owned item that an item slot would use now.</returns>
    internal static ItemDataSet? ItemOf(ShortcutData slot) => slot.m_id switch
    {
        HpPotionEntry => Game.findItemDataSet(Game.hpHealItemSrcId),
        MpPotionEntry => Game.findItemDataSet(Game.mpHealItemSrcId),
        BoostEntry => null,
        _ => Game.findItemDataSet(slot.m_id),
    };

    protected override void Frame()
    {
        if (Slot is not { } slot)
        {
            return;
        }
        // The guards let a case do nothing: an emote is rebuilt only while reserved and once its
        // name is there, a skill needs a visible icon, and the boost entry has no owned item to
        // follow.
        switch (slot.m_type)
        {
            case SHORTCUT_TYPE_EMOTE when slot.m_reserved && Game.GetEmoteData(slot.m_id) is { Name.Length: > 0 }:
                RevivalEmote();
                break;
            case SHORTCUT_TYPE_SKILL when m_iconSprite.Node.Active:
                updateSkill(Game.getSkillDataSetFromAll(slot.m_id));
                break;
            case SHORTCUT_TYPE_ITEM when slot.m_id != BoostEntry:
                FollowItem(slot);
                break;
        }
        // Set before the percentage is placed, since that moves up by PercentOverName to clear a
        // visible name.
        bool named = m_nameLabel.Node.Active = ShowsName;
        m_percentageLabel.Node.LocalPosition = new(0, named ? PercentOverName : 0, 0);
        // Has to follow the switch, whose updates set both IsLit and the recast bar. A hidden icon
        // gets 0, so that an empty look has no gauge.
        ShowRecast(m_iconSprite.Node.Active ? slot.m_recastBar : 0, slot.m_recastBarColor);
        slot.ProceedName(FrameTime.Delta);
    }

    private static ResultUse UseEmote(int emoteId)
    {
        if (Game.GetEmoteData(emoteId) is null)
        {
            return ResultUse.NG;
        }
        Game.StartEmote(emoteId);
        return ResultUse.OK;
    }

    private static ResultUse UseSkill(int skillId)
    {
        if (Palettes.getSkillDataSetFromSkillId(skillId) is not { } skill)
        {
            return ResultUse.NG;
        }
        // A second press on the stacked skill during a cast resets the stack and sends no request.
        if (Game.isCastingAnimMeter() && Attacks.getSkillStackId() == skillId)
        {
            Attacks.initSkillStackData();
            return ResultUse.OK;
        }
        Requests.clientActionCommandNotify(Game.m_myPos, Game.getJumpCounter(), ActionGroup.Skill, skillId, skill.m_targetType, skill.m_name);
        Palettes.navigationFlag = false;
        return ResultUse.OK;
    }

    private static ResultUse UseItem(ShortcutData slot)
    {
        const int boostPage = 7;
        // Handled before ItemOf, which gives null for the boosts and would turn the press into NG.
        if (slot.m_id == BoostEntry)
        {
            Game.openItemWindow(boostPage);
            return ResultUse.Open;
        }
        if (ItemOf(slot) is not { } item)
        {
            return ResultUse.NG;
        }
        Palettes.checkShortCutItem(item);
        return ResultUse.OK;
    }

    /// <param name="line">The item's cool-down; null when there is none to show.</param>
    private void FollowItemRecast(ShortcutData slot, SkillStatusSet? line)
    {
        if (line is null)
        {
            slot.m_recastBar = 0;
            return;
        }
        // A special entry whose timer is 0 takes its recast from the item's own cool-down. With a
        // base time of 30 and 20 still to go, 10 have passed, so the timer starts at m_useTime -
        // 10. A timer already running is left alone.
        if (m_specialFlag && slot.m_recastAnimTimer == 0)
        {
            slot.m_recastTime = line.m_baseTime;
            slot.m_recastAnimTimer = slot.m_useTime - (line.m_baseTime - line.getDownTime());
        }
        slot.ProceedRecast();
    }

    private void MakeItemSlot(ShortcutData slot)
    {
        m_specialFlag = slot.IsSpecialEntry;
        if (m_specialFlag)
        {
            ShowIcon((int)(slot.m_id switch
            {
                HpPotionEntry => GuiImageIndex.IMAGE_NO.SKILL_ICON_68,
                MpPotionEntry => GuiImageIndex.IMAGE_NO.SKILL_ICON_70,
                _ => GuiImageIndex.IMAGE_NO.MENU_ICON_BOOST,
            }));
        }
        // Three outcomes: an owned item is shown with its numbers, a missing one leaves a grey
        // icon, and the boost entry passes both branches and stays lit.
        if (ItemOf(slot) is { } item)
        {
            m_itemId = item.nItemSrcId;
            updateItem(item);
        }
        else if (slot.m_id != BoostEntry)
        {
            // Keeping the id of a missing ordinary item lets FollowItem call updateItem with null,
            // which puts the placeholder there. A potion entry gets 0, as it stands for whichever
            // potion is chosen.
            m_itemId = m_specialFlag ? 0 : slot.m_id;
            ClearDetails();
        }
    }

    private void FollowItem(ShortcutData slot)
    {
        ItemDataSet? item = ItemOf(slot);
        // _named is cleared together with the text. Otherwise ShowNumbers would take the same
        // potion, once back, for already named and leave the label empty.
        if (item is null && slot.IsSpecialEntry)
        {
            (slot.m_recastBar, _named) = (0, null);
            ClearDetails();
        }
        else if (item is not null && slot.m_reserved)
        {
            RevivalItem();
        }
        else if (m_iconSprite.Node.Active && (item is not null || m_itemId != 0))
        {
            updateItem(item);
        }
    }

    private void KeepPlace(ShortcutData slot)
    {
        // The mark by which FollowItem knows, once the item is owned again, that it has to call
        // RevivalItem.
        slot.m_reserved = true;
        slot.m_recastBar = 0;
        ShowIcon(PlaceholderIcon);
        ClearDetails();
    }

    private void ShowNumbers(ItemDataSet item)
    {
        if (_named != item)
        {
            _named = item;
            m_nameLabel.Text = item.getName();
        }
        // Healing of HP goes before that of mana: with 0 HP and 40 mana the label shows 40. When
        // both are 0 it is hidden below.
        int heal = item.nUseHealHp > 0 ? item.nUseHealHp : item.nUseHealMp;
        m_itemNumLabel.Show(item.nStackCnt * item.nItemNum);
        m_healHp.Show(heal);
        // Count and heal amount give way while the name shows.
        m_itemNumLabel.Label.Node.Active = !ShowsName;
        m_healHp.Label.Node.Active = !ShowsName && heal > 0;
    }
}
