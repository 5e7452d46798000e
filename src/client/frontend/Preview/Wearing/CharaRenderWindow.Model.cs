/*
 * Decides what the character in the frame wears, and builds and advances its model. Each
 * setViewModel first fills or clears m_tempEquipInfo, then Show applies that list to the model and
 * attaches it to _renderer. makeEquipInfo builds the list for a class: a whole outfit takes the
 * place of all single pieces, otherwise ShownPieces chooses between look and worn piece for each
 * slot. Frame then advances the model until release destroys it.
 */
using static orv3DEngine.ORVPlayerCharacter;
using static yxMobile.GameDataSet;

namespace yxMobile;

/// <summary>The model, and the list of what it wears.</summary>
public sealed partial class CharaRenderWindow
{
    /// <summary>In place of an item's id: nothing shows, or the equipment without its dress-up.</summary>
    private const int AllOffItem = -1, DressUpOffItem = -2;
    /// <summary>
    /// Slots are indexed by equip point with the outfit's as the last, hence the + 1. The two
    /// limits cap the loading time of a step in milliseconds, with more for the first.
    /// </summary>
    private const int SlotCount = ITEM_EQUIP_SLOT_SETUP + 1, FirstFrameSpeed = 65536, FirstFrameLimit = 500, FrameLimit = 100;

    private ORVPlayerCharacter? m_playerCharacter;
    /// <summary>
    /// Null means that Show sets no parts.
    /// </summary>
    private EquipInfo? m_tempEquipInfo;

    /// <summary>Destroys the model, and hides the frame that would be empty.</summary>
    public void release()
    {
        // The renderer must let go of the model before it is destroyed.
        _renderer.DetachModel();
        m_playerCharacter?.destroy(fromCreate: false);
        m_playerCharacter = null;
        // The frame's node may already be gone when this runs, and then there is nothing to hide.
        if (this.Live())
        {
            dispEnable = false;
        }
    }

    /// <summary>The own character with the item put on; with anything but equipment, bare.</summary>
    public void setViewModel(ItemDataSet? item)
    {
        makeTempEquipInfoList(item);
        Show(Game.m_myStatus);
    }

    public void setViewModel(PlayerDataSet status)
    {
        // The own character is dressed from the item list with its dress-ups merged in, another
        // player from the equipment in its status.
        bool mine = status.GetCharacterID() == Game.m_myStatus.GetCharacterID();
        m_tempEquipInfo = new();
        Game.makeAttachEquipInfo(m_tempEquipInfo, mine ? Game.mergeDressUpLinkItemDataSet(Game.m_itemList) : status.itemEquip, status,
            checkDisableAttachId: !mine, useEquipBit: false, checkCategory: mine);
        Show(status);
    }

    /// <summary>The own character as one of its classes would look with the item.</summary>
    /// <param name="removeFlag">Without the item instead.</param>
    public void setViewModel(int jobId, ItemDataSet? item, bool removeFlag, bool isAppearanceMode)
    {
        m_tempEquipInfo = new();
        makeEquipInfo(m_tempEquipInfo, jobId, removeFlag ? null : item, checkDisableAttachId: false, checkCategory: true, isAppearanceMode,
            removed: removeFlag ? item : null);
        Show(Game.m_myStatus);
    }

    public bool makeTempEquipInfoList(ItemDataSet? item)
    {
        // Cleared first, so that a null item or one that is not equipment leaves no older list
        // behind.
        clearTempEquipInfoList();
        if (item?.isCategoryEquip() != true)
        {
            return false;
        }

        m_tempEquipInfo = new();
        Game.makeEquipInfo(m_tempEquipInfo, Game.makeDispEquipInfoItemList(Game.m_itemList, item, checkDisableAttachId: false), item, Game.m_myStatus,
            checkDisableAttachId: false, useEquipBit: true, checkCategory: true);
        return true;
    }

    /// <returns>There was a list.</returns>
    public bool clearTempEquipInfoList()
    {
        bool had = m_tempEquipInfo is not null;
        m_tempEquipInfo = null;
        return had;
    }

    /// <returns>The number of entries.</returns>
    public static int makeEquipInfo(EquipInfo result, int jobId, ItemDataSet? changeItem, bool checkDisableAttachId, bool checkCategory,
        bool isAppearanceMode, ItemDataSet? removed = null)
    {
        var parts = new AttachList(result, checkDisableAttachId, isPreview: true);
        int set = Game.m_myStatus.GetLinkSetId(jobId);
        var looks = new ItemDataSet?[SlotCount];
        Game.getAppearanceLinkSetItemEquipItems(looks, set, withNormalEquip: false, checkDisableAttachId: false);
        // A single piece is tried over the saved looks only in appearance mode, and an outfit
        // never counts as one.
        bool triesOutfit = changeItem?.isEquipSetupItem() == true, triesPiece = changeItem is not null && isAppearanceMode && !triesOutfit;
        if (triesPiece || removed is not null)
        {
            // While a piece is tried, outfits leave the looks, as they would cover it; the removed
            // item leaves them in either case.
            looks = [.. looks.Select(item => triesPiece && item?.isEquipSetupItem() == true || removed is not null && item?.lItemId == removed.lItemId
                ? null
                : item)];
        }

        List<ItemDataSet> own = [.. Game.mergeDressUpLinkItemDataSet(Game.m_itemList).OfType<ItemDataSet>()
            .Where(item => (!checkCategory || item.isCategoryEquip()) && item.lItemId != removed?.lItemId)];
        // The tried item's own outfit comes first. The outfit worn is used only if no single piece
        // is tried, since it would hide that piece.
        EquipSetupDispInfo? outfit = changeItem?.m_equipSetupDispInfo ?? (triesPiece ? null : Game.MyOutfit(own, set));
        // If an outfit is tried, its id decides: -2 turns dress-ups off, -1 everything, any other
        // id nothing. Otherwise the mode saved for the class's set counts.
        AppearanceOffMode off = !triesOutfit ? Game.getAppearanceOffMode(set, ITEM_EQUIP_SLOT_SETUP) : changeItem!.lItemId switch
        {
            DressUpOffItem => AppearanceOffMode.DR_OFF,
            AllOffItem => AppearanceOffMode.ALL_OFF,
            _ => AppearanceOffMode.NONE,
        };
        outfit ??= triesOutfit ? own.Find(item => item.lItemId == changeItem!.lItemId)?.m_equipSetupDispInfo : null;
        if (off == AppearanceOffMode.NONE && outfit is not null)
        {
            // The outfit stands alone: neither slots nor additional dress-ups are added after it.
            parts.AddOutfit(outfit);
            return result.m_itemInfoCount = parts.Count;
        }

        if (off != AppearanceOffMode.ALL_OFF)
        {
            parts.AddSlots(ShownPieces(looks, own, jobId, changeItem, checkDisableAttachId, off));
        }

        // Additional dress-ups are laid on only for the class the character has now, and not at
        // the attach point of the tried item.
        if (jobId == Game.m_myStatus.GetClassID())
        {
            parts.LayAdditionalDressUpOver(Game.m_myStatus, exceptAt: changeItem?.nAttachId);
        }

        return result.m_itemInfoCount = parts.Count;
    }

    protected override void Frame()
    {
        if (m_playerCharacter is not { } model)
        {
            return;
        }

        Advance(model, Game.m_oneFlameSpeed, FrameLimit);
        // OnClickZoom already steps over level 1; this catches the case that the condition becomes
        // true while level 1 is showing.
        if (m_zoomLevel == 1 && SkipsMiddleLevel)
        {
            zoomLevel = ZoomLevelMax;
        }
    }

    /// <returns>By equip point.</returns>
    private static ItemDataSet?[] ShownPieces(ItemDataSet?[] looks, List<ItemDataSet> own, int jobId, ItemDataSet? tried,
        bool checkAttachId, AppearanceOffMode off)
    {
        // Slot 0 collects pieces whose attach id is not usable; the final Skip(1) drops them, so
        // the first element of the result is equip point 1.
        int SlotOf(ItemDataSet item) => checkAttachId && !AttachList.IsUsable(item.nAttachId) ? 0
            : ItemDataSet.convertEquipPoint(item.getEquipPointBitList().FirstOrDefault());

        var worn = new ItemDataSet?[SlotCount];
        // The class test is a bit mask: job 3 asks for 1 << 3 = 8. If two pieces share a slot, the
        // later one in the list wins.
        foreach (ItemDataSet item in own.Where(item => !item.isDressUpFlagComp() && item.isEquipedClass(1 << jobId)))
        {
            worn[SlotOf(item)] = item;
        }

        if (tried is not null)
        {
            int slot = SlotOf(tried);
            bool isGarment = tried.isDressUpFlagComp();
            // A tried garment always becomes the look. An ordinary piece does so only if no
            // garment is there: a helmet tried under a dress-up hat goes to worn, and the hat
            // stays on top.
            looks[slot] = isGarment || looks[slot]?.isDressUpFlagComp() != true ? tried : looks[slot];
            worn[slot] = isGarment ? worn[slot] : tried;
        }

        // The look goes before the worn piece. The all-off id empties the slot; with dress-ups off
        // the worn piece shows, or nothing if there is none.
        return [.. looks.Zip(worn, (look, piece) => (look ?? piece) switch
        {
            null or { lItemId: AllOffItem } => null,
            { } item => off == AppearanceOffMode.DR_OFF || item.lItemId == DressUpOffItem ? piece : item,
        }).Skip(1)];
    }

    private static void Advance(ORVPlayerCharacter model, float speed, int timeLimit)
    {
        CharaChangeMotion.TakeStance(model);
        model.proceed(speed, timeLimit, JavaSystem.currentTimeMillisStatic(), loadModel: true);
    }

    private void Show(PlayerDataSet who)
    {
        // Off while the model is rebuilt, so that it is not shown half dressed; it is turned on
        // again as the last step.
        _renderer.Enabled = false;
        // The same object is rebuilt for each character until release drops it.
        ORVPlayerCharacter model = m_playerCharacter ??= new() { m_saveCache = true };
        PreviewModels.Rebuild(model, PreviewModels.BodyOf(who.GetSexIndex()), who.GetSkinBaseColor(), who.GetSkinShadowColor(), nameof(CItemSimpleWindow));
        PreviewModels.Shape(model, who.GetClassID(), who.GetFace(), who.GetHairType(), who.GetHairColor());
        if (m_tempEquipInfo is { } list)
        {
            // Comes after Rebuild, so the list's skin colours replace those of the status.
            model.setSkinColor(list.m_skinBaseColor, list.m_skinShadowColor, force: false);
            foreach (EquipItemInfo part in list.m_itemInfoTable.Where(static part => part is { m_attachId: not ATTACH_ID_NONE }))
            {
                model.setAttachItem(part.m_attachId, part.m_modelId, part.m_headFlag, part.m_texId, part.m_weaponType, part.m_equipType, part.m_label,
                    part.m_ugcResourceName);
            }
        }

        // A first step with the longer loading limit, taken before the renderer gets the model.
        Advance(model, FirstFrameSpeed, FirstFrameLimit);
        model.findLinkModel()?.attachParticle(model.getScale() / 100f);
        _renderer.AttachModel(model);
        _renderer.Enabled = true;
    }
}
