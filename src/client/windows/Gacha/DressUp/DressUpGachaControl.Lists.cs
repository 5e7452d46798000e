/*
 * Fills the lists of the window from the data of the gachas, and gives single banners their
 * pictures. The OnEnable methods take the banner, list or page to fill as their argument, while
 * InitGetItemList and SetCollection get their data handed in as well. The lists are emptied before
 * rows are added, so filling one twice does not double it. Missing data leads to an early return
 * or an empty list, not to an exception.
 */
using System.Collections;
using static yxMobile.ItemGachaDataSet;
using static yxMobile.ItemGachaDataSet.PrizeItemType;
using static yxMobile.ItemGachaManager;

namespace yxMobile;

/// <summary>What was won, what can be collected, and the other gachas.</summary>
public sealed partial class DressUpGachaControl
{
    /// <summary>From this rarity on, a prize is heard.</summary>
    private const int RARE_SE_LEVEL = 9;

    /// <summary>Seconds until then.</summary>
    private const double SoundDelay = 0.1;

    /// <summary>
    /// A price of exactly 100 does not count as above; AddOther uses this for a badge only.
    /// </summary>
    private const int PremiumAbove = 100;

    public void OnEnableGachaBannerControl(GachaBannerControl banner)
    {
        // The pattern also covers a gacha whose data is not there yet; the banner then keeps the
        // picture it has.
        if (!IsOn || Gacha is not { } gacha) // not while the window is being built
        {
            return;
        }
        string small = gacha.getSmallBannerImagePath(banner.m_gachaId);
        switch (banner.m_typeName)
        {
            case "SmallBanner" when small.Length > 0:
                banner.SetImagePath(small);
                break;
            // A small banner without a small picture falls through to here and gets the main one;
            // any other type name leaves the banner untouched.
            case "SmallBanner" or "MainBanner":
                banner.SetImagePath(gacha.getMainBannerImagePath(banner.m_gachaId));
                break;
        }
    }

    public void OnEnablePopupBannerList(GachaPopupBannerList list)
    {
        list.Strip.Clear();
        int index = 0, models = 0;
        foreach (AppExtData entry in Gacha?.m_appExtDataList ?? [])
        {
            // Entries without a picture are counted too, so the index stays the place in the data.
            // With three entries, the first a model and the second without a picture, the calls
            // get (1, 0) and (3, 1).
            index++;
            if (entry.m_imagePath.Length > 0)
            {
                GachaBannerElement.Create(list, index, models).Banner.SetImagePath(entry.m_imagePath);
                models += entry.isModel() ? 1 : 0;
            }
        }
    }

    public void OnEnableDressUpGachaOtherGachaListControl(DressUpGachaOtherGachaListControl page)
    {
        // Returns before the list is cleared, so without data the old rows stay.
        if (Gachas.getItemGachaDataSet(GachaType.DRESSUP) is not { m_otherGachaInfoList: { } others })
        {
            return;
        }
        GachaInfoBannerList list = page.GetGachaInfoBannerList;
        list.ClearBannerList();
        int price = page.GetPriceFilter(), count = 0;
        foreach (GachaListInfoData other in others)
        {
            // A filter of 0 or less lets any price through, while 100 keeps only gachas that cost
            // exactly 100. Special gachas are left out whatever the filter says.
            if (other.m_gachaType != GachaType.SPECIAL && (price <= 0 || other.m_price == price))
            {
                AddOther(list, other, ++count);
            }
        }
        if (count == 0)
        {
            list.Rows.Text("Nothing", Texts.GACHA_NO_OTHERS, tone: Tone.Second);
        }
        ZQUIKeyNavigation.SetFocusFindChild(list.Rows.Node);
        page.SetTabFocus();
    }

    private void AddOther(GachaInfoBannerList list, GachaListInfoData other, int number)
    {
        GachaInfoElement row = GachaInfoElement.Create(list.Rows, $"Item {number:D3}", this);
        (row.m_type, row.m_gachaId) = (other.m_gachaType, other.m_gachaId);
        // An empty date stays empty, so that no expiry text is built around nothing.
        string end = other.getExpireDateText();
        row.Init(other.m_gachaName, end.Length > 0 ? makeExpireDateText(end) : "", byRandomBanner: false);
        row.SetBadgeType(badge: true, other.m_price > PremiumAbove, Game.m_gachaBadgeInfo.m_freePlayGachaId == other.m_gachaId, other.m_generalTicketIdList);
        row.SetGachaStar(other.m_canGachaBonus || other.m_sliverStarNum > 0 || other.m_canBonusExchange > 0, other.m_sliverStarNum, other.m_canBonusExchange > 0);
        row.Banner.m_gachaId = other.m_gachaId;
        row.Banner.SetImagePath(other.getSmallImagePath());
    }

    private void InitGetItemList(GachaGetItemList list, GetItemData[] won)
    {
        list.Clear();
        // Filtered first, because the places, isAlone and the sound all go by what is shown: two
        // prizes of which one is filtered out give a single, lone element.
        GetItemData[] shown = Array.FindAll(won, static item => item.getItemType() is NORMAL or COMPLETE or STAR_REL);
        foreach ((int place, GetItemData item) in shown.Index())
        {
            GachaGetItemElement.Create(list, place, isAlone: shown.Length == 1, this)
                .Init(item.m_name, item.m_description, item.m_prizeData!.m_description, item.m_prizeData.m_payItemId, LookOf(item.m_prizeData));
        }
        // DefaultIfEmpty puts in a 0 when nothing is shown; Max would throw on an empty sequence.
        // The normal sound is then played.
        Run(PlaySoundOf(shown.Select(static item => item.getRareLevel()).DefaultIfEmpty().Max()));
    }

    private static IEnumerator PlaySoundOf(int rareLevel)
    {
        yield return Wait.Seconds(SoundDelay);
        Sounds.PlaySE(rareLevel >= RARE_SE_LEVEL ? PlaySE_ID.GachaGetRare : PlaySE_ID.GachaGetNormal);
    }

    private void SetCollection(GachaCollectionControl collection, ItemGachaDataSet gacha)
    {
        collection.ClearCollectionList();
        int count = 0;
        // One pass for each type puts the normal prizes before the STAR_REL ones, whatever their
        // order in the lineup. The number runs on across both passes, and prizes of other types
        // are left out.
        foreach (PrizeItemType type in (ReadOnlySpan<PrizeItemType>)[NORMAL, STAR_REL])
        {
            foreach (PrizeData prize in (gacha.m_lineupItemList ?? []).Where(prize => prize.m_type == type))
            {
                GachaCollectionElement.Create(collection, $"Collection {++count:D3}", this).Init(prize.m_name, prize.m_description, prize.m_payItemId,
                    LookOf(prize), isCollected: gacha.m_userData?.isCollected(prize.m_gachaItemId) == true);
            }
        }
    }
}
