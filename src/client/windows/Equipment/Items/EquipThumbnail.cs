/*
 * Draws one item in a slot: picture, rarity, level and marks. Both the setIcon that takes an item
 * and setIconWithSex end in Show, which sets the picture and the marks anew, so one thumbnail can
 * be reused for item after item. The setIcon for a bare kind sets the picture and clears level and
 * letters. The look mode is only read inside Show and must be set before the item. The static
 * rarity helpers work on any slot and need no thumbnail.
 */
namespace yxMobile;

/// <summary>The icon of an item in nearly every list: its rarity, level and count, and the marks for worn, new and a special skill.</summary>
public sealed class EquipThumbnail
{
    /// <summary>
    /// An lItemId of -1 stands for "look switched off" and brings up the crossed eye. FirstSex is
    /// the sex bit used for the picture of items that are not equipment.
    /// </summary>
    private const int AppearanceOffItem = -1, FirstSex = 1, SkillMarkSize = 18, Inset = 6;
    private const int Thumbnail = (int)GuiImageIndex.IMAGE_NO.IMAGE_USE_THUMBNAIL;

    private readonly ItemSlot _slot;
    private readonly DownloadItemIcon m_downloadItemIcon;
    private readonly Label m_reinforceLevel;
    private readonly Sprite m_skillMark, m_appearanceOff;
    private bool m_bNewBadgeFlag, m_isDressUpAppearanceMode;

    public EquipThumbnail(Flow flow, int size)
    {
        _slot = flow.Slot("Thumbnail", size);
        m_downloadItemIcon = DownloadItemIcon.On(_slot);
        // With a size of 80 the edge lies at 34 from the middle. The marks take the depth of the
        // letters, so they share one layer with them.
        int edge = size / 2 - Inset, over = _slot.Letters.Depth;
        m_reinforceLevel = _slot.Node.Text("Level", "", TextStyle.Tiny with { Weight = 900 }, Tones.OnInk.Main, edge + Inset / 2, size / 2, Pivot.TopRight, over).Outlined();
        _slot.New.LocalPosition = new(size / 2 + 2, size / 2 + 2, 0); // beside the level
        m_skillMark = _slot.Node.Add("SkillMark").Sprite("glyph_star-four-points", over).At(edge, 0, SkillMarkSize, SkillMarkSize);
        m_skillMark.Colour = Tones.OnInk.Title;
        m_appearanceOff = _slot.Node.Add("AppearanceOff").Sprite("glyph_eye-off", over).At(0, 0, size / 2, size / 2);
        // Nothing is shown yet, so both marks wait for the first Show.
        m_skillMark.Node.Active = m_appearanceOff.Node.Active = false;
    }

    public Node Node => _slot.Node;

    /// <summary>Stays on for all items that follow.</summary>
    public bool enableNewBadge
    {
        // Acts at once and is also remembered for Show. Switching it off hides the badge even of
        // an item that is new by itself, until that item is shown again; an empty slot has no
        // badge either way.
        set => _slot.New.Active = m_bNewBadgeFlag = value;
    }

    /// <summary>The mark for worn then means: chosen as a look in the present set of clothes.</summary>
    public bool isDressUpAppearanceMode
    {
        // Only stored; the worn mark follows at the next Show.
        set => m_isDressUpAppearanceMode = value;
    }

    /// <param name="thumbnailDownload">Shows the picture from the server, whatever the option says.</param>
    public void setIcon(ItemDataSet? item, bool isDressUp, bool thumbnailDownload) =>
        Show(item, isDressUp, Game.m_myStatus.GetSexBit(), isForced: false, thumbnailDownload);

    /// <param name="sexBit">1 or 2: on whose body the picture shows it.</param>
    public void setIconWithSex(ItemDataSet? item, bool isDressUp, int sexBit, bool thumbnailDownload) =>
        Show(item, isDressUp, sexBit, isForced: true, thumbnailDownload);

    /// <summary>Something of which no more than its kind is known.</summary>
    public void setIcon(int itemSrcId, int iconNo, bool isDressUp, string ugcResourceName)
    {
        m_downloadItemIcon.SetItemSrcId(itemSrcId, Game.m_myStatus.GetSexBit(), limitSexBit: 0, iconNo, ugcResourceName);
        HideReinforceLevel();
        SetRaritySprite(ItemDataSet.RareNameId.None);
    }

    public void setReinforceLevel(ItemDataSet? item)
    {
        // Null leaves the level as it was; Show hides it by itself for an empty slot.
        if (item is null)
        {
            return;
        }

        // An item with id 0 has no level to show, nor has anything that is not equipment.
        m_reinforceLevel.Node.Active = item.lItemId != 0 && item.isCategoryEquip();
        m_reinforceLevel.Text = $"Lv {(item.isDressUpFlag() ? item.nDressUpReinforceLv : item.nReinforceLv)}";
    }

    public void setItemQuantity(int num) => _slot.Count.Text = $"x{num}";

    /// <param name="f">False shows the sign for "add one".</param>
    public void SetAddItemIcon(bool f)
    {
        if (!f)
        {
            HideMark();
        }

        // Passing true does not bring back the ring hidden above; that happens when an item or a
        // rarity is next shown.
        m_downloadItemIcon.SetAddItemMode(f);
    }

    /// <summary>Hides the frame of the rarity.</summary>
    public void HideMark() => _slot.Ring.Node.Active = false;

    public void HideReinforceLevel() => m_reinforceLevel.Node.Active = false;

    /// <summary>Its letters.</summary>
    public void SetRaritySprite(ItemDataSet.RareNameId rare) => ShowLetters(_slot, rare);

    /// <summary>Frame and letters of a rarity on any slot.</summary>
    internal static void ShowRarity(ItemSlot slot, ItemDataSet.RareNameId rare)
    {
        Rarity look = LookOf(rare);
        // Relies on N being the lowest value of Rarity: Normal and unknown rarities get no ring,
        // Rare and above do.
        slot.Ring.Node.Active = look > Rarity.N;
        slot.Ring.Colour = look.Tone();
        ShowLetters(slot, rare);
    }

    internal static Rarity LookOf(ItemDataSet.RareNameId rare) => rare switch
    {
        ItemDataSet.RareNameId.Rare => Rarity.R,
        ItemDataSet.RareNameId.SuperRare => Rarity.SR,
        ItemDataSet.RareNameId.LegendRare => Rarity.E,
        _ => Rarity.N,
    };

    private static void ShowLetters(ItemSlot slot, ItemDataSet.RareNameId rare)
    {
        // Normal and None share the look N and so its colour; only the letters tell them apart.
        slot.Letters.Text = rare switch
        {
            ItemDataSet.RareNameId.Normal => "N",
            ItemDataSet.RareNameId.Rare => "R",
            ItemDataSet.RareNameId.SuperRare => "SR",
            ItemDataSet.RareNameId.LegendRare => "LR",
            _ => "",
        };
        slot.Letters.Colour = LookOf(rare).Tone();
    }

    private void Show(ItemDataSet? item, bool isDressUp, int sexBit, bool isForced, bool thumbnailDownload)
    {
        // An empty slot has to switch off each mark by hand, or those of the item before would
        // remain.
        if (item is null)
        {
            _slot.Show("");
            m_downloadItemIcon.Hide();
            HideReinforceLevel();
            _slot.Worn.Active = _slot.New.Active = m_skillMark.Node.Active = m_appearanceOff.Node.Active = false;
            return;
        }

        bool isThumbnail = Options.isThumbnail();
        int iconNo = DrawItemUtility.getItemIconNo(Game, item, !isDressUp, isThumbnail);
        // The item source of the look is used only if the icon number itself asks for a thumbnail.
        // The choice is made before thumbnailDownload replaces that number below, so a forced
        // download keeps nItemSrcId.
        int source = iconNo == Thumbnail && item.nDressUpItemSrcId != 0 ? item.nDressUpItemSrcId : item.nItemSrcId;
        // Items that are not equipment are drawn for the first sex whoever is playing, unless the
        // caller has asked for a certain sex.
        m_downloadItemIcon.SetItemSrcId(source, isForced || item.isCategoryEquip() ? sexBit : FirstSex, item.nEquipLimitSexBit,
            thumbnailDownload ? Thumbnail : iconNo, item.getUgcResourceName());

        (_slot.Ring.SpriteName, _slot.Ring.Colour) = (DrawItemUtility.getRareSpriteName(item.nRareId), Tones.AsDrawn);
        // Needs both a sprite for the rarity and a real id; the id -1 of a switched-off look
        // passes.
        _slot.Ring.Node.Active = _slot.Ring.SpriteName.Length > 0 && item.lItemId != 0;
        SetRaritySprite(item.rareNameId);
        m_appearanceOff.Node.Active = item.lItemId == AppearanceOffItem;
        // In look mode the item must be the look of the linked set in use; otherwise it must be
        // worn by the present class. An id of 0 is never marked.
        _slot.Worn.Active = item.lItemId != 0 && (m_isDressUpAppearanceMode
            ? Game.getLinkSetItemType(item, Game.m_myStatus.GetLinkSetId()) == GameDataSet.LinkSetItemType.Appearance
            : item.isEquipedClass(Game.m_myStatus.GetClassBit()));
        setReinforceLevel(item);
        m_skillMark.Node.Active = item.nSpecialSkillId != 0;
        // Either source is enough: the lasting flag of the thumbnail or the item's own.
        _slot.New.Active = m_bNewBadgeFlag || item.bNewBadgeFlag;
    }
}
